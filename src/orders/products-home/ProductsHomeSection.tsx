import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { kindSquare, RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { isValidNow } from '../../core/products/productCatalogs';
import { useAppSelector } from '../../core/store/appStore';
import { FullScreenOverlayPage } from '../../shell/FullScreenOverlayPage';
import { ScanOrSearchOverlay } from '../../shell/scanners/ScanOverlays';
import { ProductListsPanel } from '../product-lists/ProductListsPanel';
import { ProductSheetOverlay } from '../products/sheet/ProductSheetOverlay';
import { CatalogList, type TimeLineProps } from './CatalogList';
import { EanResults } from './EanResults';
import { ProductsHomeLayout } from './ProductsHomeLayout';
import { useEanSearch } from './useEanSearch';

const page = { displayInPortal: true, customTopId: 'products-page-top', $customPadding: '1rem' };

/** The account's tab of products, with the pages that open over it. */
export function ProductsHomeSection(timeLine: TimeLineProps) {
  const { t } = useTranslation();
  const catalogs = useAppSelector(({ user }) => user.prdCatTree);
  const ean = useEanSearch();
  const [isBrowsing, setIsBrowsing] = useState(false);
  const [prdCode, setPrdCode] = useState<string>();

  return (
    <>
      <ProductsHomeLayout
        catalogCount={Object.values(catalogs).filter(isValidNow).length}
        browse={() => setIsBrowsing(true)}
        ean={ean}
      >
        <ProductListsPanel />
      </ProductsHomeLayout>
      <FullScreenOverlayPage
        {...page}
        $show={isBrowsing}
        setShow={setIsBrowsing}
        title={t('catalog-products')}
        logo={<RecordKindIcon kind={ResourceKind.Catalog} style={{ ...kindSquare, marginRight: '0.5rem' }} />}
        centerRegionFitContent
        centerRegionMargin="0"
      >
        <CatalogList {...timeLine} />
      </FullScreenOverlayPage>
      <ScanOrSearchOverlay
        {...ean.entry}
        show={ean.isScanning}
        setShow={ean.setIsScanning}
        setValue={ean.search}
        detectNewEan={ean.search}
      />
      {ean.found && (
        <FullScreenOverlayPage {...page} $show setShow={ean.leaveResults} title={t('search-product')}>
          <EanResults found={ean.found} open={setPrdCode} />
        </FullScreenOverlayPage>
      )}
      {prdCode && <ProductSheetOverlay prdCode={prdCode} setShowDetail={() => setPrdCode(undefined)} />}
    </>
  );
}
