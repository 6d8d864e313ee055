import DeliveryIcon from '@mui/icons-material/LocalShippingOutlined';
import { styled } from '@mui/material/styles';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import type { ProductCaseRecord } from '../../../core/records/product';
import { formatDayMonthYear } from '../../../core/values/dates';
import { BarcodeScanOverlay } from '../../../shell/scanners/ScanOverlays';
import { BrowsingToolbar } from '../../products/browsing/BrowsingToolbar';
import { ProductCaseList } from '../../products/browsing/ProductCaseList';
import { FamilyDrawer, FamilySelectorButton } from '../../products/families/FamilyDrawer';
import { FamilyPathBar } from '../../products/families/FamilyPathBar';
import { ComputePriceButton } from '../ComputePriceButton';
import { useEntry, useSelectedDelivery } from '../state/useOrderEntry';
import { OfferedCaseCard, OfferedCaseLine } from './OfferedCases';
import { OrderProductSelector } from './OrderProductSelector';
import type { ProductSelection } from './useProductSelection';

const Top = styled('div')(({ theme }) => ({
  padding: '0.25rem 0.5rem',
  [theme.breakpoints.up('sm')]: { padding: '0.5rem 1rem' },
}));

const Scrolling = styled(Top)({ flex: 1, minHeight: 0, overflowY: 'auto' });

const HeadLine = styled('div')({ display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: '1rem' });

const Band = styled('b')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.4rem',
  padding: '0.25rem 0.4rem',
  borderRadius: 5,
  fontSize: '0.75rem',
  whiteSpace: 'nowrap',
  background: '#fff',
  // Small enough for a phone to show it on one line with the count of products.
  [theme.breakpoints.down('sm')]: { fontSize: '0.6875rem', '& svg': { display: 'none' } },
}));

/** The cases on offer, with their quantities for the selected delivery. */
export function ProductSelectionStep({ selection }: { selection: ProductSelection }) {
  const { browsing, displayMode, isSelectorOpen, setIsSelectorOpen, noCatalogMode, selectedULGroup } = selection;
  const { t } = useTranslation();
  const entry = useEntry();
  const isTablet = useIsTablet();
  const { selectedDate } = useSelectedDelivery();
  const [showCodeBarScanner, setShowCodeBarScanner] = useState(false);
  const openPanel = useCallback(
    (prdCase: ProductCaseRecord) => entry.set({ selectedPrdCaseCode: prdCase['prdcs-code'] }),
    [entry],
  );

  const title = t(noCatalogMode ? 'families' : 'catalog');
  const selector = <OrderProductSelector selection={selection} title={title} />;
  if (isSelectorOpen && !isTablet)
    return <div style={{ flex: 1, overflowY: 'auto', background: '#fff' }}>{selector}</div>;

  return (
    <>
      <FamilyDrawer title={title} open={isSelectorOpen} close={() => setIsSelectorOpen(false)}>
        {selector}
      </FamilyDrawer>
      <Top>
        {isTablet && !noCatalogMode && (
          <HeadLine style={{ marginBottom: '0.25rem' }}>
            {selectedULGroup ? <b>{selectedULGroup.name}</b> : <FamilyPathBar choice={selection.choice} />}
            <ComputePriceButton />
          </HeadLine>
        )}
        <BrowsingToolbar
          browsing={browsing}
          displayMode={displayMode}
          setDisplayMode={selection.setDisplayMode}
          searchPlaceholder={t('search')}
          openScanner={() => setShowCodeBarScanner(true)}
          hideCount={!selectedDate}
          before={isTablet && <FamilySelectorButton title={title} onClick={() => setIsSelectorOpen(true)} />}
          after={selectedDate && <DeliveryBand orderDate={selectedDate} />}
        />
      </Top>
      {selectedDate && (
        <Scrolling>
          <ProductCaseList
            browsing={browsing}
            displayMode={displayMode}
            onSelect={openPanel}
            Card={OfferedCaseCard}
            Line={OfferedCaseLine}
          />
        </Scrolling>
      )}
      {showCodeBarScanner && <BarcodeScanOverlay show setShow={setShowCodeBarScanner} setValue={browsing.setSearch} />}
    </>
  );
}

function DeliveryBand({ orderDate }: { orderDate: string }) {
  const { t } = useTranslation();
  return (
    <Band>
      <DeliveryIcon fontSize="small" />
      {t('delivery-of', { date: formatDayMonthYear(orderDate) })}
    </Band>
  );
}
