import { useState } from 'react';
import { Pagination } from '../../controls/lists/Pagination';
import type { Identified } from '../../core/lists/recordLists';
import { useAppSelector } from '../../core/store/appStore';
import { activityPage, chosenActivities } from '../../shell/activityFilter';
import { ActivityFilterBar } from './ActivityFilterBar';
import { ActivityRecords } from './ActivityRecords';
import { AddActivityButton } from './AddActivityButton';
import type { ActivityFilter, ActivityKind, ActivityProps, ActivityView } from './activityKind';
import type { ActivityList } from './useActivities';

interface ActivityPageProps {
  kind: ActivityKind;
  state: ActivityList;
  screen: ActivityProps<Identified>;
  retry: () => unknown;
  view: ActivityView;
  changeView: (change: Partial<ActivityView>) => void;
  /** Id of the element that a new page brings into view. */
  topId: string;
}

/** All records of one kind: filters, the list page by page, and the way to a new one. */
export function ActivityPage({ kind, state, screen, retry, view, changeView, topId }: ActivityPageProps) {
  const latestCount = useAppSelector((store) => store.user.config.global['number-element-last-activities']);
  const [isEditing, setIsEditing] = useState(false);
  const { isInPeriod, groups } = kind;
  const { period } = view;
  const filter: ActivityFilter = {
    period,
    setPeriod: (period) => changeView({ period, page: 0 }),
    group: view.groups[kind.name],
    setGroup: (group) => changeView({ groups: { ...view.groups, [kind.name]: group }, page: 0 }),
  };
  const all = screen.list.resource;
  const group = groups?.choices.find(({ text }) => text === filter.group);
  const shown = isInPeriod
    ? activityPage(chosenActivities(all, { period, isInPeriod, group, latestCount }), view.page)
    : { records: all, page: 0, pageCount: 1 };

  return (
    <>
      {isInPeriod && <ActivityFilterBar kind={kind} {...filter} />}
      <div style={{ padding: kind.Page ? 0 : '0.5rem', borderRadius: 5, background: '#fff' }}>
        <ActivityRecords kind={kind} state={state} retry={retry} count={shown.records.length}>
          {kind.Page ? (
            <kind.Page
              {...screen}
              {...filter}
              records={shown.records}
              selected={view.selected}
              setIsEditing={setIsEditing}
            />
          ) : (
            <kind.Cards {...screen} records={shown.records} />
          )}
        </ActivityRecords>
      </div>
      <Pagination
        curPage={shown.page}
        totalPageNb={shown.pageCount}
        handlePageChange={(page) => changeView({ page })}
        scrollToTopCustomId={topId}
        paginationHeight="6rem"
      />
      {kind.creation && !isEditing && <AddActivityButton creation={kind.creation} screen={screen} isFloating />}
    </>
  );
}
