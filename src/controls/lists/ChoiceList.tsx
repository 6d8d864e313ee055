import { SheetEntries } from '../sheets/SheetList';
import { ChoiceRow } from './ListRows';

interface ChoiceListProps {
  options: readonly { value: string; label: string; detail?: string }[];
  value: string | undefined;
  choose: (value: string) => void;
}

/** A long list of choices in a sheet: it takes half of the screen and scrolls, and the current one is ticked. */
export const ChoiceList = ({ options, value, choose }: ChoiceListProps) => (
  <SheetEntries style={{ maxHeight: '50vh', overflowY: 'auto' }}>
    {options.map((option, place) => (
      <ChoiceRow
        key={option.value}
        label={option.label}
        detail={option.detail}
        chosen={option.value === value}
        onClick={() => choose(option.value)}
        $divider={place < options.length - 1}
      />
    ))}
  </SheetEntries>
);
