import { SelectableChip } from './SelectableChip';

interface ChipPairProps<Value> {
  choices: readonly [{ value: Value; text: string }, { value: Value; text: string }];
  chosen: Value;
  choose: (value: Value) => void;
}

/** A choice between two ways to look at something, as two chips that touch. */
export function ChipPair<Value>({ choices, chosen, choose }: ChipPairProps<Value>) {
  return (
    <div style={{ display: 'flex', flexShrink: 0 }}>
      {choices.map(({ value, text }, place) => (
        <SelectableChip
          key={text}
          text={text}
          selected={value === chosen}
          onClick={() => choose(value)}
          customBorderRadius={place === 0 ? '3px 0 0 3px' : '0 3px 3px 0'}
          noMarginRight
        />
      ))}
    </div>
  );
}
