import Typography from '@mui/material/Typography';

/** Stands where the page will be. */
export function PdfNotice({ text }: { text: string }) {
  return (
    <Typography role="status" sx={{ margin: 'auto', color: 'var(--text-tertiary)' }}>
      {text}
    </Typography>
  );
}
