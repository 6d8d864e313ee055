import Typography from '@mui/material/Typography';

/** A text in the place of a PDF's page, such as "loading". */
export function PdfNotice({ text }: { text: string }) {
  return (
    <Typography role="status" sx={{ margin: 'auto', color: 'var(--text-tertiary)' }}>
      {text}
    </Typography>
  );
}
