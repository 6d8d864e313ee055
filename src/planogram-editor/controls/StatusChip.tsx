import Box from '@mui/material/Box';

interface StatusChipProps {
  text?: string;
  color?: string;
  textColor?: string;
  $maxWidth?: string;
  borderRadius?: string;
  style?: React.CSSProperties;
  children?: React.ReactNode;
}

/** Shows a status as a coloured pill, on one line. */
export function StatusChip(props: StatusChipProps) {
  const { text, color = '#000AFF', textColor = 'white', $maxWidth = '100%', borderRadius = '15px' } = props;
  return (
    <Box
      // Inline, because in the style sheet a colour from the server's settings could end its rule and begin others.
      style={{ backgroundColor: color, color: textColor, ...props.style }}
      sx={{
        width: 'fit-content',
        maxWidth: $maxWidth,
        padding: '0.2rem 0.75rem',
        borderRadius,
        fontSize: '0.875rem',
        overflow: 'hidden',
        textOverflow: 'ellipsis',
        whiteSpace: 'nowrap',
      }}
    >
      {text}
      {props.children}
    </Box>
  );
}
