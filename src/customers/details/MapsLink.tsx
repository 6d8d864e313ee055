import Typography from '@mui/material/Typography';
import { EmptyText } from '../../controls/EmptyText';
import { directionsUrl } from '../../core/customers/directions';

interface MapsLinkProps {
  lines: readonly (string | undefined)[];
  destination: string;
}

/** An address with a link to the outside maps service. */
export function MapsLink({ lines, destination }: MapsLinkProps) {
  const filled = lines.filter((line) => line?.trim());
  if (filled.length === 0) return <EmptyText />;
  return (
    <a
      href={directionsUrl(destination)}
      style={{ display: 'block', color: 'var(--text-link)', textDecoration: 'none' }}
    >
      {filled.map((line) => (
        <Typography key={line} noWrap sx={{ color: 'inherit' }}>
          {line}
        </Typography>
      ))}
    </a>
  );
}
