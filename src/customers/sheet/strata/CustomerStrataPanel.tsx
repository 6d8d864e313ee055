import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { OnceRead } from '../../../controls/lists/OnceRead';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { CustomerStratumRow, StratumColumns } from './CustomerStratumRow';
import type { CustomerCategoryRecord, Strata } from './strataRequests';
import { useCustomerStrata } from './useCustomerStrata';

interface CustomerStrataPanelProps {
  customerCategoryData: Strata;
  modeEdition: boolean;
  keep: (family: string, strata: CustomerCategoryRecord[]) => void;
  updateCustomerCategoryAfterChange: () => unknown;
}

function CustomerStrataHeader() {
  const { t } = useTranslation();
  return (
    <StratumColumns style={{ background: '#f5f5f5', borderRadius: 5 }}>
      <div>{t('stratum')}</div>
      <div>{t('declared')}</div>
      <div>{t('observed')}</div>
    </StratumColumns>
  );
}

/** A table of the strata that a customer declares and of those observed, by product family. */
function CustomerStrataPanel(props: CustomerStrataPanelProps) {
  const { customerCategoryData, keep, ...row } = props;
  const { t } = useTranslation();
  const families = [...customerCategoryData];
  if (families.length === 0) return <EmptyState icone={ResourceKind.CustomerCategory} label={t('no-strata')} />;
  return (
    <div>
      <CustomerStrataHeader />
      {families.map(([family, strata], place) => (
        <CustomerStratumRow
          key={family}
          customerCategoryList={strata}
          keep={(changed) => keep(family, changed)}
          $divider={place < families.length - 1}
          {...row}
        />
      ))}
    </div>
  );
}

/** A customer's strata on the selected shelf, to read and edit. */
export function CustomerStrata({ cmrUid }: { cmrUid: number | string }) {
  const { t } = useTranslation();
  const { read, keep, refresh } = useCustomerStrata(cmrUid);
  const [isEditing, setIsEditing] = useState(false);
  if (read.failure) return <LoadFailure failure={read.failure} retry={read.retry} />;
  return (
    <>
      {read.answer?.size !== 0 && (
        <div style={{ display: 'flex', justifyContent: 'flex-end', margin: '1rem 0 0.5rem' }}>
          <AppButton variant={isEditing ? 'outlined' : 'contained'} onClick={() => setIsEditing(!isEditing)}>
            {t(isEditing ? 'leave-modification' : 'edit')}
          </AppButton>
        </div>
      )}
      <OnceRead read={read} placeholder={<ListSkeleton count={10} />}>
        {(strata) => (
          <CustomerStrataPanel
            customerCategoryData={strata}
            modeEdition={isEditing}
            keep={keep}
            updateCustomerCategoryAfterChange={refresh}
          />
        )}
      </OnceRead>
    </>
  );
}
