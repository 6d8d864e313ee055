import { SheetEntries } from '../sheets/SheetList';
import { ChoiceRow } from './ListRows';

interface ChoiceListProps<Value> {
  options: readonly { value: Value; label: string; detail?: string }[];
  value: unknown;
  choose: (value: Value) => void;
}

/** The choices of a sheet: a long list takes half of the screen and scrolls, and the current one is ticked. */
export const ChoiceList = <Value,>({ options, value, choose }: ChoiceListProps<Value>) => (
  <SheetEntries style={{ maxHeight: '50vh', overflowY: 'auto' }}>
    {options.map((option, place) => (
      <ChoiceRow
        key={String(option.value)}
        label={option.label}
        detail={option.detail}
        chosen={option.value === value}
        onClick={() => choose(option.value)}
        $divider={place < options.length - 1}
      />
    ))}
  </SheetEntries>
);
