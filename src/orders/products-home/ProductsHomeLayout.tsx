import ArrowForwardIcon from '@mui/icons-material/ArrowForward';
import SearchIcon from '@mui/icons-material/Search';
import InputBase from '@mui/material/InputBase';
import { styled } from '@mui/material/styles';
import { type ReactNode, type SyntheticEvent, useId } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { ListsBanner } from '../../controls/private-lists/ListsBanner';
import { useMissingCatalogs } from '../../core/products/productCatalogs';
import { BarcodeIcon } from '../../shell/scanners/BarcodeIcon';
import pictureUrl from './banner-products-lists-crv.png';
import type { EanSearch } from './useEanSearch';

interface ProductsHomeLayoutProps {
  /** How many catalogues are valid now. */
  catalogCount: number;
  browse: () => void;
  ean: EanSearch;
  /** The product lists. */
  children: ReactNode;
}

const Modules = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: '1.5rem',
  marginBottom: '0.5rem',
  [theme.breakpoints.up('md')]: { gridTemplateColumns: 'repeat(2, minmax(0, 1fr))' },
}));

const Title = styled('h2')({ margin: 0, fontSize: 18, fontWeight: 700, color: 'var(--primary)' });

const Subtitle = styled('p')({
  minHeight: '2.5em',
  margin: '0.25rem 0 0.5rem',
  fontSize: 14,
  lineHeight: 1.25,
  color: 'var(--text-tertiary)',
});

const Bar = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  boxSizing: 'border-box',
  minHeight: '3.75rem',
  padding: '0.5rem 0.75rem',
  borderRadius: '0.5rem',
  background: '#fff',
});

const EanField = styled(InputBase)({
  flex: 1,
  gap: '0.4rem',
  height: '2.25rem',
  padding: '0 0.5rem',
  border: '1px solid var(--divider)',
  borderRadius: 8,
  '&.Mui-focused': { borderColor: 'var(--primary)' },
  '&.Mui-error': { borderColor: 'var(--error)' },
});

const smallButton = { flexShrink: 0, padding: '0 1rem', fontSize: 14 };

/** The three ways into the products: catalogues, a barcode, the user's lists. */
export function ProductsHomeLayout({ catalogCount, browse, ean, children }: ProductsHomeLayoutProps) {
  const { t } = useTranslation();
  const missing = useMissingCatalogs();
  return (
    <>
      <ListsBanner
        eyebrow={t('my-product-lists')}
        title={t('products-banner-title')}
        description={t('products-banner-description')}
        image={pictureUrl}
        imagePosition="right top"
        minHeight="13.6rem"
        features={['catalogs', 'search', 'lists'].map((way) => ({
          title: t(`products-banner-${way}-title`),
          description: t(`products-banner-${way}-description`),
        }))}
      />
      <Modules>
        <section>
          <Title>{t('catalogs')}</Title>
          <Subtitle>{t('catalogs-module-subtitle')}</Subtitle>
          {missing ? (
            <LoadFailure {...missing} />
          ) : (
            <Bar>
              <span style={{ fontSize: 12, color: 'var(--text-tertiary)' }}>
                {t('catalogs-count', { count: catalogCount })}
              </span>
              <AppButton variant="outlined" endIcon={<ArrowForwardIcon />} onClick={browse} style={smallButton}>
                {t('browse-catalogs')}
              </AppButton>
            </Bar>
          )}
        </section>
        <section>
          <Title>{t('product-search')}</Title>
          <Subtitle>{t('product-search-module-subtitle')}</Subtitle>
          <EanForm ean={ean} />
        </section>
      </Modules>
      {children}
    </>
  );
}

function EanForm({ ean }: { ean: EanSearch }) {
  const { t } = useTranslation();
  const alertId = useId();
  const { searchEan, onChangeEan, showAlerteEan } = ean.entry;
  const submit = (event: SyntheticEvent) => {
    event.preventDefault();
    ean.search(searchEan);
  };
  return (
    <form onSubmit={submit}>
      <Bar>
        <EanField
          type="search"
          placeholder={t('ean-code')}
          value={searchEan}
          onChange={onChangeEan}
          error={showAlerteEan}
          startAdornment={<SearchIcon sx={{ fontSize: 20, color: 'var(--text-tertiary)' }} />}
          inputProps={{
            'aria-label': t('ean-code'),
            'aria-describedby': showAlerteEan ? alertId : undefined,
            inputMode: 'numeric',
            enterKeyHint: 'search',
          }}
        />
        <AppButton endIcon={<BarcodeIcon />} onClick={() => ean.setIsScanning(true)} style={smallButton}>
          {t('scan')}
        </AppButton>
      </Bar>
      {showAlerteEan && (
        <div id={alertId} role="alert" style={{ marginTop: '0.25rem', fontSize: 12, color: 'var(--error)' }}>
          {t('ean-too-short')}
        </div>
      )}
    </form>
  );
}
