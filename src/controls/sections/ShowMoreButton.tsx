import ButtonBase from '@mui/material/ButtonBase';
import { useRoundedHoverItemStyles } from '../lists/hoverItemStyles';

interface ShowMoreButtonProps {
  text: string;
  /** The section's title, so that a screen reader tells several of these buttons apart. */
  section: string;
  onClick?: () => void;
}

/** Leads from the first records of a section to all of them. */
export function ShowMoreButton({ text, section, onClick }: ShowMoreButtonProps) {
  const { item } = useRoundedHoverItemStyles();
  return (
    <ButtonBase
      className={item}
      onClick={() => onClick?.()}
      aria-label={`${text}: ${section}`}
      data-testid={`${section}-display-all`}
      sx={{ flexShrink: 0, minHeight: 44, marginLeft: 'auto', font: 'inherit', color: 'var(--text-link)' }}
    >
      {text}
    </ButtonBase>
  );
}
