import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { CustomerStratumRow, StratumColumns } from './CustomerStratumRow';
import type { Strata } from './strataRequests';
import { useCustomerStrata } from './useCustomerStrata';

interface CustomerStrataPanelProps {
  customerCategoryData?: Strata;
  loading: boolean;
  modeEdition: boolean;
  updateCustomerCategoryAfterChange: () => unknown;
  marginBottom?: string | number;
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

/** The strata that a shop declares and those observed there, family by family. */
function CustomerStrataPanel(props: CustomerStrataPanelProps) {
  const { customerCategoryData, loading, marginBottom = 0, ...row } = props;
  const { t } = useTranslation();
  if (loading) return <ListSkeleton count={10} />;

  const families = [...(customerCategoryData ?? [])];
  if (families.length === 0) return <EmptyState icone={ResourceKind.CustomerCategory} label={t('no-strata')} />;
  return (
    <div style={{ marginBottom }}>
      <CustomerStrataHeader />
      {families.map(([family, strata], place) => (
        <CustomerStratumRow
          key={family}
          customerCategoryList={strata}
          $divider={place < families.length - 1}
          {...row}
        />
      ))}
    </div>
  );
}

/** A customer's strata on the selected shelf, to read and to change. */
export function CustomerStrata({ cmrUid }: { cmrUid: number | string }) {
  const { t } = useTranslation();
  const { strata, failure, load, refresh } = useCustomerStrata(cmrUid);
  const [isEditing, setIsEditing] = useState(false);
  if (failure) return <LoadFailure failure={failure} retry={load} />;
  return (
    <>
      {strata?.size !== 0 && (
        <div style={{ display: 'flex', justifyContent: 'flex-end', margin: '1rem 0 0.5rem' }}>
          <AppButton variant={isEditing ? 'outlined' : 'contained'} onClick={() => setIsEditing(!isEditing)}>
            {t(isEditing ? 'leave-modification' : 'edit')}
          </AppButton>
        </div>
      )}
      <CustomerStrataPanel
        customerCategoryData={strata}
        loading={!strata}
        modeEdition={isEditing}
        updateCustomerCategoryAfterChange={refresh}
      />
    </>
  );
}
