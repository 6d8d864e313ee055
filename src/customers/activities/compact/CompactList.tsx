import { useContext, useEffect, useRef } from 'react';
import { LongList } from '../../../controls/cards/CardRows';
import { ActivityRecords } from '../ActivityRecords';
import { AddActivityButton } from '../AddActivityButton';
import type { ActivityKind } from '../activityKind';
import type { Activities } from '../useActivities';
import { CompactColumn } from './CompactColumn';
import { CompactFilterChips } from './CompactFilterChips';

/** Does nothing: no record is edited within a compact list, so the button that adds one need never hide. */
const keepButton = () => {};

/** All records of one kind in one long list, with filters and a button to add one. Shown on a full page or a tab. */
export function CompactList({ activities, kind }: { activities: Activities; kind: ActivityKind }) {
  const filter = activities.filterOf(kind);
  const records = activities.chosenOf(kind);
  const props = { ...activities.propsOf(kind), records };
  useTopAfterChange(JSON.stringify([filter.period, filter.group]));

  return (
    <CompactColumn data-testid={`${kind.texts.page}-page`}>
      {kind.isInPeriod && <CompactFilterChips kind={kind} {...filter} />}
      <ActivityRecords activities={activities} kind={kind} count={records.length}>
        {kind.Page ? <kind.Page {...props} {...filter} setIsEditing={keepButton} /> : <kind.Cards {...props} />}
      </ActivityRecords>
      <AddActivityButton activities={activities} kind={kind} isFloating />
    </CompactColumn>
  );
}

/** Scrolls to the top when the filters change. */
function useTopAfterChange(choice: string) {
  const scroller = useContext(LongList)?.scroller;
  const shown = useRef(choice);
  useEffect(() => {
    if (shown.current !== choice) scroller?.current?.scrollTo(0, 0);
    shown.current = choice;
  }, [choice, scroller]);
}
