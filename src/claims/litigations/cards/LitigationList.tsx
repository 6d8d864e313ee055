import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { CardRows } from '../../../controls/cards/CardRows';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { ExpandableSection } from '../../../controls/sections/ExpandableSection';
import type { ActivityCardsProps } from '../../../customers/activities/activityKind';
import { type LitigationRecord, litigationStatusGroups, statusOf } from '../litigationRecord';
import { LitigationCard } from './LitigationCard';
import { LitigationSummaryCard } from './LitigationSummaryCard';

interface ListProps {
  litigationList: readonly LitigationRecord[];
  /** The customer in the addresses that the cards open. */
  cmr_uid?: number | string;
  groupByStatus?: boolean;
  marginBottom?: string | number;
}

/** The frame of both claim lists: shows an empty list as such, and groups the claims by status. */
function ListFrame(props: ListProps & { children: (records: readonly LitigationRecord[]) => ReactNode }) {
  const { litigationList, groupByStatus, marginBottom = 0, children: cardsOf } = props;
  const { t } = useTranslation();
  if (litigationList.length === 0) return <EmptyState icone={ResourceKind.Litigation} />;
  if (!groupByStatus) return <div style={{ marginBottom }}>{cardsOf(litigationList)}</div>;
  return (
    <div style={{ marginBottom }}>
      {Object.entries(litigationStatusGroups).map(([group, statuses]) => {
        const records = litigationList.filter((litigation) => statuses.includes(statusOf(litigation)));
        if (records.length === 0) return null;
        return (
          <ExpandableSection key={group} title={`${t(`${group}-litigations`)} (${records.length})`} expandedByDefault>
            {cardsOf(records)}
          </ExpandableSection>
        );
      })}
    </div>
  );
}

const LitigationGroupGrid = styled('div')<{ $inPairs?: boolean }>(({ theme, $inPairs }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  ...($inPairs && { [theme.breakpoints.up('sm')]: { gridTemplateColumns: 'repeat(2, minmax(0, 1fr))' } }),
}));

export const LitigationList = (props: ListProps) => (
  <ListFrame {...props}>
    {(records) => (
      <LitigationGroupGrid $inPairs={props.groupByStatus}>
        <CardRows records={records}>
          {(litigation, place) => (
            <LitigationCard
              key={litigation['id-resource']}
              litigation={litigation}
              cmrUid={props.cmr_uid}
              marginTop="0.25rem"
              $divider={props.groupByStatus || place < records.length - 1}
            />
          )}
        </CardRows>
      </LitigationGroupGrid>
    )}
  </ListFrame>
);

export const LitigationSummaryList = (props: ListProps & { hideUserName?: boolean }) => (
  <ListFrame {...props}>
    {(records) =>
      records.map((litigation, place) => (
        <LitigationSummaryCard
          key={litigation['id-resource']}
          litigation={litigation}
          cmrUid={props.cmr_uid}
          hideUserName={props.hideUserName}
          $divider={place < records.length - 1}
        />
      ))
    }
  </ListFrame>
);

type CardsProps = ActivityCardsProps<LitigationRecord>;

/** A customer's claims, listed among his other activities. In a visit's overview there is no room for users' names. */
export const LitigationSummaryCards = ({ records, displayCount, host }: CardsProps) => (
  <LitigationSummaryList
    litigationList={records.slice(0, displayCount)}
    cmr_uid={host.cmrUid}
    hideUserName={host.visit !== undefined && displayCount !== undefined}
  />
);

export const LitigationCards = ({ records, displayCount, host }: CardsProps) => (
  <LitigationList litigationList={records.slice(0, displayCount)} cmr_uid={host.cmrUid} />
);
