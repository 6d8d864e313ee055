import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { useIsTablet } from '../../controls/breakpoints';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { BarcodeScanOverlay } from '../../shell/scanners/ScanOverlays';
import { Screen } from '../../shell/screen/Screen';
import { BrowsingToolbar } from '../products/browsing/BrowsingToolbar';
import { ProductCaseList } from '../products/browsing/ProductCaseList';
import type { Browsing, DisplayMode } from '../products/browsing/useBrowsing';
import { FamilyDrawer, FamilySelectorButton } from '../products/families/FamilyDrawer';
import { FamilyPathBar } from '../products/families/FamilyPathBar';
import { FamilySelector } from '../products/families/FamilySelector';
import { productCodeOfCase } from '../products/productCases';
import { ProductSheetOverlay } from '../products/sheet/ProductSheetOverlay';
import { CatalogProductList } from './CatalogProductList';
import { useCatalogProducts } from './useCatalogProducts';

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.25rem',
  height: 'var(--below-header)',
});

const PathLine = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.75rem', paddingTop: '0.75rem' });

/** Reaches a little beyond the column, so that the shadows of the cards are not cut off. */
const ProductArea = styled('div')({ flex: 1, margin: '0 -4px', padding: '4px 4px 1rem', overflowY: 'auto' });

/** A catalogue outside any order: families, their products or cases, and the sheet of each. */
export function CatalogScreen() {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const { choice, isByCase, cases, products, isOpen, failure, retry } = useCatalogProducts(useParams().catalogId);
  const browsing: Browsing<unknown> = isByCase ? cases : products;
  const [displayMode, setDisplayMode] = useState<DisplayMode>('card');
  const [isChoosing, setIsChoosing] = useState(false);
  const [isScanning, setIsScanning] = useState(false);
  const [opened, setOpened] = useState<{ prdCode: string; prdcsCode?: string }>();
  const isSelectorAlone = isChoosing && !isTablet;

  const selector = (
    <FamilySelector
      {...choice}
      title={t('catalog')}
      setClose={setIsChoosing}
      xTotalCount={browsing.totalCount}
      loadingProducts={browsing.isLoading}
    />
  );
  const selectorButton = <FamilySelectorButton title={t('catalog')} onClick={() => setIsChoosing(true)} />;

  const content = (
    <Column>
      <PathLine>
        {!isTablet && selectorButton}
        {isOpen && <FamilyPathBar choice={choice} />}
      </PathLine>
      <BrowsingToolbar
        browsing={browsing}
        displayMode={displayMode}
        setDisplayMode={setDisplayMode}
        searchPlaceholder={t('search-product')}
        openScanner={() => setIsScanning(true)}
        before={isTablet && selectorButton}
      />
      <ProductArea style={{ visibility: isScanning ? 'hidden' : undefined }}>
        {isByCase ? (
          <ProductCaseList
            browsing={cases}
            displayMode={displayMode}
            selectedPrdCaseCode={opened?.prdcsCode}
            onSelect={(prdCase) => setOpened({ prdCode: productCodeOfCase(prdCase), prdcsCode: prdCase['prdcs-code'] })}
          />
        ) : (
          <CatalogProductList
            browsing={products}
            displayMode={displayMode}
            selectedPrdCode={opened?.prdCode}
            onSelect={(prdCode) => setOpened({ prdCode })}
          />
        )}
      </ProductArea>
    </Column>
  );

  return (
    <Screen
      title={t('catalog-products')}
      hideBottomMenu
      settingsAvatar
      greyBg={!isSelectorAlone}
      hideBackButton={isSelectorAlone}
      disablePaddingLeftRight={isSelectorAlone}
    >
      {failure ? <LoadFailure failure={failure} retry={retry} /> : isSelectorAlone ? selector : content}
      <FamilyDrawer title={t('catalog')} open={isChoosing && isTablet} close={() => setIsChoosing(false)}>
        {selector}
      </FamilyDrawer>
      <BarcodeScanOverlay show={isScanning} setShow={setIsScanning} setValue={browsing.setSearch} />
      {opened && <ProductSheetOverlay prdCode={opened.prdCode} setShowDetail={() => setOpened(undefined)} />}
    </Screen>
  );
}
