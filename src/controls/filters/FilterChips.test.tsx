import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import '../../core/translator';
import type { ActivityDateFilter } from '../../core/values/periodPresets';
import { ActivityDateFilterChip } from './DateFilterChips';
import { StatusFilterChip } from './StatusFilterChip';

const apply = vi.fn();
const entry = (name: string) => screen.getByRole(/^Dates/.test(name) ? 'menuitem' : 'menuitemradio', { name });

function PeriodOfList() {
  const [filter, setFilter] = useState<ActivityDateFilter>({
    startDate: new Date(2026, 2, 1),
    endDate: new Date(2026, 2, 31),
  });
  const [open, setOpen] = useState(true);
  const [text, setText] = useState('');
  return (
    <ActivityDateFilterChip
      advancedFilter={filter}
      advancedFilterAll={setFilter}
      applyAdvancedFilter={apply}
      chipText={text}
      setChipText={setText}
      chipActive
      setChipActive={() => {}}
      showAdvancedResearch={open}
      setShowAdvancedResearch={setOpen}
    />
  );
}

test('a typed period is shown, and a preset takes its place on the chip and in the list', () => {
  render(<PeriodOfList />);
  expect(entry('Dates 01/03/2026 au 31/03/2026')).toBeTruthy();
  expect(screen.queryByText('À venir')).toBeNull();

  fireEvent.click(entry('Année n-1'));
  expect(apply).toHaveBeenLastCalledWith(expect.objectContaining({ lastYear: true }));
  expect(screen.getByRole('button', { name: 'Année n-1', hidden: true })).toBeTruthy();

  fireEvent.click(screen.getByText('Effacer'));
  expect(apply).toHaveBeenLastCalledWith(expect.objectContaining({ lastActivities: true }));
});

test.each([
  [0, 'Statut'],
  [2, 'Notes des visites'],
  [7, 'Statut'],
])('the status %i is called "%s"', (value, label) => {
  const options = [
    { value: 0, label: 'Toutes les notes' },
    { value: 2, label: 'Notes des visites' },
  ];
  render(
    <StatusFilterChip
      value={value}
      options={options}
      changed={() => {}}
      showAdvancedResearch={false}
      setShowAdvancedResearch={() => {}}
    />,
  );
  expect(screen.getByRole('button', { name: label })).toBeTruthy();
});
