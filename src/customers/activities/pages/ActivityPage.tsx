/*
 * Builds the full view of one kind from the `activities` object that arrives among the frame's
 * props. Records pass from `chosenOf`, which applies period and group, through `cutPage` to the
 * kind's own `Page`, or to its `Cards` when it has none. The user's choices travel back through
 * the setters of `filterOf` and through `changeView` into the shared view, so neither the filter
 * nor the page number is kept here.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pagination } from '../../../controls/lists/Pagination';
import { kindSquare, RecordKindIcon } from '../../../controls/pictures/RecordKindIcon';
import { cutPage } from '../../../core/lists/recordLists';
import { ActivityRecords } from '../ActivityRecords';
import { AddActivityButton } from '../AddActivityButton';
import type { ActivityKind } from '../activityKind';
import { ActivityFilterBar } from './ActivityFilterBar';
import { PageFrame, type PageFrameProps } from './PageFrame';

interface ActivityPageProps extends Omit<PageFrameProps, 'children'> {
  kind: ActivityKind;
}

const PAGE_SIZE = 20;

/** The full page with all records of one kind: filters, the list in pages, and a button to add a record. */
export function ActivityPage({ kind, ...frame }: ActivityPageProps) {
  const { t } = useTranslation();
  const { activities, topId } = frame;
  const { view, changeView, host } = activities;
  // Set by the kind's `Page` through `setIsEditing`. While true, the floating add button is not
  // rendered.
  const [isEditing, setIsEditing] = useState(false);
  const props = activities.propsOf(kind);
  const filter = activities.filterOf(kind);
  const chosen = activities.chosenOf(kind);
  // Without `isInPeriod` there is nothing to filter by: `chosenOf` returns the whole list, the
  // filter bar is left out, and the records stay on a single page. Page numbers start at 0, so
  // that lone page is 0 of 1.
  const { records, page, pageCount } = kind.isInPeriod
    ? cutPage(chosen, view.page, PAGE_SIZE)
    : { records: chosen, page: 0, pageCount: 1 };

  return (
    <PageFrame
      title={t(kind.texts.page ?? kind.texts.title)}
      subtitle={host.customer?.name}
      logo={<RecordKindIcon kind={kind.kind} style={kindSquare} />}
      {...frame}
    >
      {kind.isInPeriod && <ActivityFilterBar kind={kind} {...filter} />}
      <div style={{ padding: kind.Page ? 0 : '0.5rem', borderRadius: 5, background: '#fff' }}>
        <ActivityRecords activities={activities} kind={kind} count={records.length}>
          {kind.Page ? (
            <kind.Page {...props} {...filter} records={records} selected={view.selected} setIsEditing={setIsEditing} />
          ) : (
            <kind.Cards {...props} records={records} />
          )}
        </ActivityRecords>
      </div>
      <Pagination
        curPage={page}
        totalPageNb={pageCount}
        handlePageChange={(page) => changeView({ page })}
        scrollToTopCustomId={topId}
        paginationHeight="6rem"
      />
      {!isEditing && <AddActivityButton activities={activities} kind={kind} isFloating />}
    </PageFrame>
  );
}
