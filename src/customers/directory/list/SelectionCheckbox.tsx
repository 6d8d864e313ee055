import { styled } from '@mui/material/styles';

interface SelectionCheckboxProps {
  /** The name of the checkbox for screen readers. */
  label: string;
  checked: boolean;
  /** Set when only some of the entries are selected. */
  indeterminate?: boolean;
  disabled?: boolean;
  changed: (checked: boolean) => void;
}

/** Makes the touch target larger than the checkbox. */
const Target = styled('label')({
  display: 'grid',
  placeItems: 'center',
  flexShrink: 0,
  width: 44,
  height: 44,
  cursor: 'pointer',
  '& input': { width: 19, height: 19, margin: 0, cursor: 'inherit', accentColor: 'var(--text-primary)' },
});

/** A checkbox to select entries of a list. Uses the browser's own, because a page has many. */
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
