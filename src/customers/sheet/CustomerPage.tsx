import { Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyComponent } from '../../controls/lazyComponent';
import { kindSquare, RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { SurfaceBox } from '../../controls/SurfaceBox';
import { nameAndCode } from '../../core/customers/customerDisplay';
import type { CustomerRecord, CustomerTypeRecord } from '../../core/records/customer';
import { findByRel } from '../../core/server/envelope';
import { AnalysisSkeleton } from '../analyses/AnalysisStates';
import { ChainLogo } from '../cards/ChainLogo';
import { DetailsPage } from './DetailsPage';
import { PerfectStoreDetailPanel } from './perfect-store/PerfectStoreDetailPanel';
import { CustomerReview } from './review/CustomerReview';
import { SheetPage } from './SheetPage';
import { sheetTabs } from './sheetTabs';
import { CustomerStrata } from './strata/CustomerStrataPanel';
import type { CustomerSheet } from './useCustomerSheet';

const SalesAnalysisTable = lazyComponent(
  async () => (await import('../analyses/sales/SalesAnalysisTable')).SalesAnalysisTable,
);

/** A page of the sheet about the customer himself, not about one kind of activity. */
export function CustomerPage({ sheet, customer }: { sheet: CustomerSheet; customer: CustomerRecord }) {
  const { t } = useTranslation();
  const { name = '', code } = customer;
  const customerTitle = {
    title: name,
    subtitle: [code, findByRel<CustomerTypeRecord>(customer, 'cmr-type')?.name].filter(Boolean).join(' - '),
    logo: <ChainLogo customer={customer} />,
  };
  switch (sheet.tab) {
    case sheetTabs.details:
      return <DetailsPage sheet={sheet} customer={customer} />;
    case sheetTabs.perfectStore:
      return (
        <SheetPage
          sheet={sheet}
          title={t('perfectstore-detail')}
          subtitle={nameAndCode(customer)}
          logo={<RecordKindIcon kind={ResourceKind.PerfectStore} style={kindSquare} />}
        >
          <PerfectStoreDetailPanel scores={sheet.scores} />
        </SheetPage>
      );
    case sheetTabs.review:
      return (
        <SheetPage sheet={sheet} {...customerTitle} style={{ padding: 0 }}>
          <CustomerReview customer={customer} />
        </SheetPage>
      );
    case sheetTabs.sales:
      return (
        <SheetPage sheet={sheet} {...customerTitle} style={{ padding: '0.5rem' }}>
          <Suspense fallback={<AnalysisSkeleton />}>
            <SalesAnalysisTable cmrUid={customer['cmr-uid']} />
          </Suspense>
        </SheetPage>
      );
    case sheetTabs.strata:
      return (
        <SheetPage
          sheet={sheet}
          title={t('strata-list')}
          subtitle={name}
          logo={<RecordKindIcon kind={ResourceKind.CustomerCategory} style={kindSquare} />}
        >
          <SurfaceBox sx={{ padding: '0.5rem' }}>
            <CustomerStrata cmrUid={customer['cmr-uid']} />
          </SurfaceBox>
        </SheetPage>
      );
    default:
      return null;
  }
}
