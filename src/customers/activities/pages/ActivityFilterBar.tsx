import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SelectableChip } from '../../../controls/buttons/SelectableChip';
import { ActivityDateFilterChip } from '../../../controls/filters/DateFilterChips';
import { StickyFilterBar } from '../../../controls/filters/StickyFilterBar';
import { periodText } from '../activityFilter';
import type { ActivityFilter, ActivityKind } from '../activityKind';

/**
 * A row of chips that scrolls sideways on a phone. The padding makes room for their touch areas, which are higher than
 * they look.
 */
const Chips = styled('div')({
  display: 'flex',
  gap: '0.5rem',
  margin: '-9px 0',
  padding: '9px 0',
  overflowX: 'auto',
  scrollbarWidth: 'none',
  '& > *': { flexShrink: 0 },
});

interface ActivityFilterBarProps extends ActivityFilter {
  kind: ActivityKind;
}

/** The filters above a kind's full list: a chip for each group, and one for the period. */
export function ActivityFilterBar({ kind, period, setPeriod, group, setGroup }: ActivityFilterBarProps) {
  const { t } = useTranslation();
  return (
    <StickyFilterBar>
      {kind.groups && (
        <Chips>
          <SelectableChip
            noMarginRight
            text={t(kind.groups.all)}
            selected={!group}
            onClick={() => setGroup(undefined)}
          />
          {kind.groups.choices.map(({ text }) => (
            <SelectableChip
              key={text}
              noMarginRight
              text={t(text)}
              selected={group === text}
              onClick={() => setGroup(group === text ? undefined : text)}
            />
          ))}
        </Chips>
      )}
      <ActivityPeriodChip kind={kind} period={period} setPeriod={setPeriod} />
    </StickyFilterBar>
  );
}

/** The chip that chooses the period. Stands at the end of its bar. */
export function ActivityPeriodChip({ kind, period, setPeriod }: Omit<ActivityFilterBarProps, 'setGroup'>) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <div style={{ marginLeft: 'auto' }}>
      <ActivityDateFilterChip
        advancedFilter={period}
        advancedFilterAll={setPeriod}
        chipText={periodText(period)}
        chipActive
        showAdvancedResearch={isOpen}
        setShowAdvancedResearch={setIsOpen}
        showToCome={kind.hasFuture}
        noMarginBottom
      />
    </div>
  );
}
