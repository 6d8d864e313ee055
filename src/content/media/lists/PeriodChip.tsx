import { useState } from 'react';
import { ActivityDateFilterChip } from '../../../controls/filters/DateFilterChips';
import type { ActivityDateFilter } from '../../../core/values/periodPresets';
import { periodText } from '../../../customers/activities/activityFilter';

interface PeriodChipProps {
  period: ActivityDateFilter;
  setPeriod: (period: ActivityDateFilter) => void;
}

/** The date chip above the pictures of a customer or a visit; no picture lies in the future. */
export function PeriodChip({ period, setPeriod }: PeriodChipProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <ActivityDateFilterChip
      disableFuture
      noMarginBottom
      chipActive
      chipText={periodText(period)}
      advancedFilter={period}
      advancedFilterAll={setPeriod}
      showAdvancedResearch={isOpen}
      setShowAdvancedResearch={setIsOpen}
    />
  );
}
