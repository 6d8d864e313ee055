import ArrowDropDown from '@mui/icons-material/ArrowDropDown';
import Chip, { chipClasses } from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import { type ComponentType, type PropsWithChildren, useState } from 'react';
import { ownProps } from '../../core/style/ownProps';
import { AnchoredSheet, dimmedSheet } from '../sheets/BottomSheet';

/** An outlined chip whose icon stands after its label. */
export const FilterChipButton = styled(Chip)({
  flexDirection: 'row-reverse',
  gap: '0.1rem',
  minWidth: 'fit-content',
  // Looks low, but takes taps over the height of a finger.
  '&::after': { content: '""', position: 'absolute', inset: '-9px 0' },
  [`& .${chipClasses.label}`]: { paddingRight: 0 },
  [`& .${chipClasses.icon}`]: { margin: '0 5px 0 0' },
});

/** An outlined chip that cuts off a long label. */
export const EllipsisFilterChipButton = styled(FilterChipButton)({
  gap: '0.25rem',
  [`& .${chipClasses.label}`]: { maxWidth: '40vw' },
});

interface WrapperProps {
  $active?: boolean;
  $noMarginBottom?: boolean;
}

/** Gives the chip inside the colours of its state. */
export const FilterChipWrapper = styled('div')<WrapperProps>(({ $active, $noMarginBottom }) => {
  const color = $active ? '#fff' : 'var(--dark-light)';
  const background = $active ? 'var(--text-secondary)' : '#fff';
  return {
    marginBottom: $noMarginBottom ? 0 : '0.5rem',
    [`& .${chipClasses.root}, & .${chipClasses.root}.${chipClasses.focusVisible}`]: {
      color,
      background,
      border: $active ? 0 : '0.8px solid',
    },
    // As specific as the kit's own rule for a chip that can be pressed.
    [`&& .${chipClasses.root}:hover`]: { background: $active ? background : '#f7f7f7' },
    [`&& .${chipClasses.icon}`]: { color },
  };
});

/** Colours the chip of a period by its state, and puts it at the right end. */
export const DateFilterChipWrapper = styled(
  FilterChipWrapper,
  ownProps,
)({ display: 'flex', justifyContent: 'flex-end' });

/** The active filters of a list, each as a chip that the user can remove. */
export const ListFilterChipRow = styled('ul')<{ $paddingTop?: string; $paddingBottom?: string }>(
  ({ $paddingTop = '0.5rem', $paddingBottom = 0 }) => ({
    display: 'flex',
    flexWrap: 'wrap',
    // Enough room between the lines for a finger to hit the right cross.
    rowGap: 14,
    margin: 0,
    padding: `${$paddingTop} 0 ${$paddingBottom}`,
    listStyle: 'none',
    '& li': { boxSizing: 'border-box', maxWidth: '100%', padding: '0.2rem' },
    [`& .${chipClasses.root}`]: { border: 0 },
    [`& .${chipClasses.outlined}`]: { color: '#fff', background: 'var(--text-secondary)' },
    [`& .${chipClasses.outlined} svg`]: { color: '#fff' },
    [`&& .${chipClasses.deleteIcon}`]: {
      position: 'relative',
      boxSizing: 'content-box',
      padding: 14,
      margin: '-14px -10px -14px -18px',
    },
  }),
);

export interface FilterSheetState {
  showAdvancedResearch: boolean;
  setShowAdvancedResearch: (open: boolean) => void;
}

interface FilterSheetChipProps extends FilterSheetState {
  label: string;
  active: boolean;
  noMarginBottom?: boolean;
  Button?: typeof FilterChipButton;
  Wrapper?: ComponentType<PropsWithChildren<WrapperProps>>;
  Icon?: ComponentType;
  sheetWidth?: number | string;
  zIndex?: number;
}

/** A chip that shows the current choice and opens a sheet with the others. */
export function FilterSheetChip({
  label,
  active,
  noMarginBottom,
  Button = FilterChipButton,
  Wrapper = FilterChipWrapper,
  Icon = ArrowDropDown,
  sheetWidth,
  zIndex,
  showAdvancedResearch,
  setShowAdvancedResearch,
  children,
}: PropsWithChildren<FilterSheetChipProps>) {
  const [chip, setChip] = useState<HTMLElement | null>(null);
  // Renders the sheet only once it has been opened: a list has many sheets, of which few ever are.
  const [wasOpened, setWasOpened] = useState(false);
  if (showAdvancedResearch && !wasOpened) setWasOpened(true);
  return (
    <Wrapper $active={active} $noMarginBottom={noMarginBottom}>
      <Button
        ref={setChip}
        variant="outlined"
        label={label}
        icon={<Icon />}
        aria-haspopup="dialog"
        aria-expanded={showAdvancedResearch}
        onClick={() => setShowAdvancedResearch(!showAdvancedResearch)}
        sx={{ height: 28, fontSize: '0.875rem' }}
      />
      {wasOpened && (
        <AnchoredSheet
          {...dimmedSheet(sheetWidth)}
          anchorRef={showAdvancedResearch ? chip : null}
          modalClosed={() => setShowAdvancedResearch(false)}
          zIndex={zIndex}
        >
          {children}
        </AnchoredSheet>
      )}
    </Wrapper>
  );
}
