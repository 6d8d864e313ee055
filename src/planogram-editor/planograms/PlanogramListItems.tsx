import { useTranslation } from 'react-i18next';
import type { PlanogramRecord } from '../../core/records/planogramDocuments';
import { RowList } from '../layout/cards';
import { EmptyListNotice, LoadFailureNotice } from '../layout/listNotices';
import { PlaceholderBar, PlaceholderRows } from '../layout/PlaceholderRows';
import { PlanogramListItem } from './PlanogramListItem';
import type { PlanogramList } from './usePlanogramList';

interface PlanogramListItemsProps {
  list: PlanogramList;
  /** The planograms of the list to show; undefined while they load. */
  planograms?: PlanogramRecord[];
  hideCustomer?: boolean;
}

/** The rows of a planogram list, or a notice why there are none. */
export function PlanogramListItems({ list, planograms, hideCustomer }: PlanogramListItemsProps) {
  const { t } = useTranslation();
  if (list.failure) return <LoadFailureNotice retry={list.retry} />;
  if (!planograms) return <BriselListSkeleton />;
  if (planograms.length === 0) return <EmptyListNotice label={t('PLANOGRAM:no-planogram')} />;
  return (
    <RowList>
      {planograms.map((planogram) => (
        <PlanogramListItem
          key={planogram['id-resource']}
          planogram={planogram}
          types={list.types.answer}
          onDelete={list.remove}
          hideCustomer={hideCustomer}
        />
      ))}
    </RowList>
  );
}

const BriselListSkeleton = () => (
  <PlaceholderRows count={10}>
    <div style={{ display: 'flex', justifyContent: 'space-between', alignItems: 'center' }}>
      <div style={{ width: '40%' }}>
        <PlaceholderBar style={{ width: '80%', height: 30 }} />
        <PlaceholderBar style={{ width: '35%', height: 25 }} />
        <PlaceholderBar style={{ width: '25%', height: 20 }} />
      </div>
      <PlaceholderBar style={{ width: '25%', height: 20 }} />
    </div>
  </PlaceholderRows>
);
