import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StatusFilterChip } from '../../../controls/filters/StatusFilterChip';
import { StickyFilterBar } from '../../../controls/filters/StickyFilterBar';
import type { ActivityFilter, ActivityKind } from '../activityKind';
import { ActivityPeriodChip } from '../pages/ActivityFilterBar';

/** The filters of a kind's full list: one chip for all its groups, and one for the period. */
export function CompactFilterChips({ kind, ...filter }: ActivityFilter & { kind: ActivityKind }) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const { groups } = kind;
  return (
    <StickyFilterBar style={{ background: '#fff' }}>
      {groups && (
        <StatusFilterChip<string | 0>
          value={filter.group ?? 0}
          options={[
            { value: 0, label: t(groups.all) },
            ...groups.choices.map(({ text }) => ({ value: text, label: t(text) })),
          ]}
          changed={(group) => filter.setGroup(group || undefined)}
          showAdvancedResearch={isOpen}
          setShowAdvancedResearch={setIsOpen}
          noMarginBottom
        />
      )}
      <ActivityPeriodChip kind={kind} {...filter} />
    </StickyFilterBar>
  );
}
