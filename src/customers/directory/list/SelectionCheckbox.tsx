import { styled } from '@mui/material/styles';

interface SelectionCheckboxProps {
  /** Names what is chosen, for screen readers. */
  label: string;
  checked: boolean;
  /** Some of the entries are chosen. */
  indeterminate?: boolean;
  disabled?: boolean;
  changed: (checked: boolean) => void;
}

/** The finger's target is larger than the box. */
const Target = styled('label')({
  display: 'grid',
  placeItems: 'center',
  flexShrink: 0,
  width: 44,
  height: 44,
  cursor: 'pointer',
  '& input': { width: 19, height: 19, margin: 0, cursor: 'inherit', accentColor: 'var(--text-primary)' },
});

/** The checkbox of lists from which several entries are chosen: the browser's own, since a page has many. */
export const SelectionCheckbox = ({ label, indeterminate = false, changed, ...box }: SelectionCheckboxProps) => (
  <Target>
    <input
      type="checkbox"
      aria-label={label}
      {...box}
      ref={(input) => {
        if (input) input.indeterminate = indeterminate;
      }}
      onChange={({ target }) => changed(target.checked)}
    />
  </Target>
);
