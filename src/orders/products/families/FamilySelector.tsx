import CloseIcon from '@mui/icons-material/Close';
import CircularProgress from '@mui/material/CircularProgress';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { AppButton } from '../../../controls/buttons/AppButton';
import { FormInput } from '../../../controls/forms/FormInput';
import type { OptionValue } from '../../../controls/inputs/formInputProps';
import { hasHostBridge } from '../../../core/connection/hostBridge';
import { selectProductCatalog } from '../../../core/products/productCatalogs';
import type { ProductFamilyRecord } from '../../../core/records/product';
import { useAppSelector } from '../../../core/store/appStore';
import { type CatalogRules, catalogOptions } from './catalogOptions';
import { ProductFamilyRow } from './ProductFamilyRow';
import { ProductFamilyTree, type ProductFamilyTreeProps } from './ProductFamilyTree';

interface FamilySelectorProps
  extends Omit<ProductFamilyTreeProps, 'families'>,
    Omit<CatalogRules, 'filterCatalogsOnModelCode'> {
  title: string;
  /** Called by the cross on tablets, by the button at the bottom on phones. */
  setClose: (isOpen: false) => void;
  hideCatalogSelector?: boolean;
  /** Top families in place of the selected catalogue's. */
  forcedFamilyTree?: ProductFamilyRecord[];
  selectedFamily: ProductFamilyRecord | null;
  setSelectedFamily: (family: ProductFamilyRecord) => void;
  /** How many products the present choice has. */
  xTotalCount: number;
  loadingProducts?: boolean;
}

const Head = styled('div')({
  top: 0,
  zIndex: 2,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  padding: '0.4rem 0.4rem 0.4rem 1rem',
  background: '#fff',
});

const BottomBar = styled('div')({
  position: 'fixed',
  inset: 'auto 0 0',
  zIndex: 2,
  display: 'grid',
  padding: '0.75rem 1rem',
  borderTop: '1px solid var(--divider)',
  background: '#fff',
});

/** Lets the user choose a catalogue and one of its families. Takes its state from `useFamilyChoice`. */
export function FamilySelector(props: FamilySelectorProps) {
  const { selectedFamily, setSelectedFamily, setClose } = props;
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const catalogTree = useAppSelector(({ user }) => user.selectedPrdCatalog?.tree);
  const tree = props.forcedFamilyTree ?? catalogTree ?? [];

  const open = (family: ProductFamilyRecord) => {
    setSelectedFamily(family);
    props.setSelectedSubFamily(family);
    props.setSelected([]);
  };

  return (
    <div style={{ background: '#fff', ...(isTablet ? { minHeight: '100%' } : { paddingBottom: '5rem' }) }}>
      {isTablet && (
        <Head style={{ position: hasHostBridge ? undefined : 'sticky' }}>
          <Typography variant="subtitle1" component="h2" sx={{ fontWeight: 700 }}>
            {props.title}
          </Typography>
          <IconButton aria-label={t('close')} onClick={() => setClose(false)}>
            <CloseIcon />
          </IconButton>
        </Head>
      )}
      {!props.hideCatalogSelector && <CatalogSelect {...props} />}
      {tree.map((family) => {
        const isOpen = family['id-resource'] === selectedFamily?.['id-resource'];
        return (
          <Fragment key={family['id-resource']}>
            <ProductFamilyRow
              family={family}
              selected={isOpen}
              arrowDirection={isOpen ? 'down' : 'right'}
              onClick={() => open(family)}
            />
            {isOpen && <ProductFamilyTree {...props} families={family.children} />}
          </Fragment>
        );
      })}
      {tree.length === 0 && <Typography sx={{ padding: '1rem', fontWeight: 700 }}>{t('no-families')}</Typography>}
      {!isTablet && (
        <BottomBar>
          <AppButton variant="outlined" disabled={tree.length === 0} onClick={() => setClose(false)}>
            {props.loadingProducts ? (
              <CircularProgress size={20} aria-label={t('loading')} />
            ) : (
              t('see-x-products', { totalProduct: tree.length === 0 ? 0 : props.xTotalCount })
            )}
          </AppButton>
        </BottomBar>
      )}
    </div>
  );
}

function CatalogSelect(props: FamilySelectorProps) {
  const { t } = useTranslation();
  const catalogs = useAppSelector(({ user }) => user.prdCatTree);
  const catalog = useAppSelector(({ user }) => user.selectedPrdCatalog);
  const filterCatalogsOnModelCode = useAppSelector(({ user }) => user.config.order.filterCatalogsOnModelCode);
  const value = catalog ? String(catalog['prdcg-uid']) : '';
  const options = catalogOptions(catalogs, { ...props, filterCatalogsOnModelCode });
  // The select also names the catalogue in use when it does not offer that one.
  const inUse = catalog && !options.some((option) => option.value === value) ? [catalog] : [];

  const choose = (uid: OptionValue) => {
    const chosen = catalogs[String(uid)];
    if (!chosen) return;
    void selectProductCatalog(chosen);
    props.setSelected([]);
    props.setExpanded([]);
  };

  return (
    <div style={{ padding: '0.25rem 1rem' }}>
      <FormInput
        inputType="select"
        name="catalogSelect"
        label={t('catalog-placeholder')}
        options={[...options, ...inUse.map(({ name }) => ({ label: name, value, disabled: true }))]}
        value={value}
        changed={choose}
      />
    </div>
  );
}
