import { useTranslation } from 'react-i18next';
import { AddLinkButton } from '../../controls/AddLinkButton';
import { RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import { SectionBox, SectionDivider } from '../../controls/sections/SectionBox';
import { SectionHeader } from '../../controls/sections/SectionHeader';
import type { Identified } from '../../core/lists/recordLists';
import { ActivityRecords } from './ActivityRecords';
import type { ActivityKind, ActivityProps } from './activityKind';
import type { ActivityList } from './useActivities';
import { useActivityCreation } from './useActivityCreation';

interface ActivitySectionProps {
  kind: ActivityKind;
  state: ActivityList;
  screen: ActivityProps<Identified>;
  retry: () => unknown;
  showAll: () => void;
}

export const sectionIcon = { width: '2rem', height: '2rem', padding: '0.25rem', borderRadius: 5 };

/** The newest records of one kind on an overview, with the way to all of them and to a new one. */
export function ActivitySection({ kind, state, screen, retry, showAll }: ActivitySectionProps) {
  const { t } = useTranslation();
  const creation = useActivityCreation(kind, screen);
  const records = state.list?.resource ?? [];
  return (
    <SectionBox>
      <SectionHeader
        title={t(kind.texts.title)}
        icon={<RecordKindIcon kind={kind.kind} style={sectionIcon} />}
        message={t(kind.texts.caption)}
        showMoreText={t('show-all')}
        onClickShowMore={showAll}
      />
      <SectionDivider />
      <ActivityRecords kind={kind} state={state} retry={retry} count={records.length} isOnOverview>
        <kind.Cards {...screen} records={records} displayCount={2} />
      </ActivityRecords>
      {creation && (
        <>
          <AddLinkButton
            title={t(creation.text)}
            disabled={!creation.isAllowed}
            onClick={creation.start}
            noMargin
            style={{ marginTop: '0.5rem', border: '1px solid var(--btn-border-color)', borderRadius: 22 }}
          />
          {creation.dialog}
        </>
      )}
    </SectionBox>
  );
}
