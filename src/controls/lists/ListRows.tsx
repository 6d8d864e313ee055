import Check from '@mui/icons-material/Check';
import MenuItem from '@mui/material/MenuItem';
import { styled } from '@mui/material/styles';
import { ownProps } from '../../core/style/ownProps';
import { oneLine } from '../oneLine';

interface DividedListRowProps {
  $divider?: boolean;
  $dividerHeight?: string;
}

const rowLook = ({ $divider, $dividerHeight = '1px' }: DividedListRowProps) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  boxSizing: 'border-box' as const,
  width: '100%',
  minHeight: 62,
  borderBottom: $divider ? `${$dividerHeight} solid var(--divider)` : undefined,
});

/** One row of a sheet: its items at both ends, a line under it. */
export const DividedListRow = styled('div')<DividedListRowProps>(rowLook);

/** A row of a sheet that is an entry of its menu, so arrow keys reach it. */
export const MenuRow = styled(
  MenuItem,
  ownProps,
)<DividedListRowProps>(({ theme, ...divider }) => ({
  ...rowLook(divider),
  [theme.breakpoints.up('sm')]: { minHeight: 62 },
  padding: 0,
  whiteSpace: 'normal',
  '&.Mui-selected, &.Mui-selected:hover': { background: 'none' },
}));

const ChoiceDetail = styled('small')({ display: 'block', color: 'var(--text-tertiary)', fontWeight: 400 });

interface ChoiceRowProps extends DividedListRowProps {
  label: string;
  /** A second line that explains the choice. */
  detail?: string;
  chosen: boolean;
  onClick: () => void;
}

/** One choice of a sheet; the chosen one is bold and carries a check mark. */
export function ChoiceRow({ label, detail, chosen, onClick, ...divider }: ChoiceRowProps) {
  return (
    <MenuRow
      {...divider}
      role="menuitemradio"
      aria-checked={chosen}
      selected={chosen}
      onClick={onClick}
      style={{ fontWeight: chosen ? 600 : 400 }}
    >
      <span>
        {label}
        {detail && <ChoiceDetail>{detail}</ChoiceDetail>}
      </span>
      {chosen && <Check />}
    </MenuRow>
  );
}

/** One line of text, cut when it is too long. */
export const EllipsisText = styled('div')({
  ...oneLine,
  marginBottom: '0.1rem',
  textAlign: 'start',
  fontWeight: 400,
  color: 'var(--dark-light)',
});

/** Leaves room under a long list, so that nothing floating covers its end. */
export const BottomSpacedBlock = styled('div')<{ $bigMarginBottom?: boolean }>(({ $bigMarginBottom }) => ({
  marginBottom: $bigMarginBottom ? 75 : 10,
}));
