import ExpandMoreIcon from '@mui/icons-material/ExpandMore';
import CartIcon from '@mui/icons-material/ShoppingCartOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../controls/breakpoints';
import { oneLine } from '../../controls/oneLine';
import { kindSquare, OrdersTabIcon } from '../../controls/pictures/RecordKindIcon';
import { nameAndCode } from '../../core/customers/customerDisplay';
import { formatCurrency } from '../../core/values/amounts';
import { BackButton } from '../../shell/screen/BackButton';
import { orderCode } from '../editing/orderRecord';
import { useOrderState } from '../editing/orderSlice';
import { ProductFamilyRow } from '../products/families/ProductFamilyRow';
import type { ProductSelection } from './selection/useProductSelection';
import { Step } from './state/entryState';
import { leaveOrder, saveOrder } from './state/orderSaving';
import { useEntry, useEntryState, useHeaderField } from './state/useOrderEntry';

export const orderHeaderHeight = '4rem';

const Bar = styled('header')(({ theme }) => ({
  position: 'sticky',
  top: 0,
  zIndex: 3,
  display: 'grid',
  gridTemplateColumns: 'auto minmax(0, 1fr) auto',
  justifyItems: 'start',
  alignItems: 'center',
  flexShrink: 0,
  boxSizing: 'border-box',
  height: orderHeaderHeight,
  borderBottom: '1px solid var(--divider)',
  background: '#fff',
  [theme.breakpoints.up('sm')]: { gridTemplateColumns: '9rem minmax(0, 1fr) 9rem', paddingLeft: '0.75rem' },
}));

const Title = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.75rem',
  maxWidth: '100%',
  [theme.breakpoints.up('sm')]: { justifySelf: 'center' },
}));

const BarButton = styled(ButtonBase)({ alignSelf: 'stretch', gap: '0.5rem', padding: '0 0.75rem', font: 'inherit' });

export function useOrderCode(): string {
  const { idOrder } = useEntry();
  return useOrderState(({ orders }) => (orders[idOrder] ? orderCode(orders[idOrder]) : ''));
}

/** Replaces the top bar. Holds the back button, which saves, and while products are chosen the button to the cart. */
export function OrderHeader({ selection }: { selection: ProductSelection }) {
  const entry = useEntry();
  const isTablet = useIsTablet();
  const isSelecting = useEntryState((state) => state.stepValue === Step.selection);
  return (
    <>
      <div id="top" />
      <Bar>
        <BackButton customClick={() => void leaveOrder(entry)} />
        {isSelecting && !isTablet ? <SelectorOpener selection={selection} /> : <OrderTitle />}
        {isSelecting && <CartButton />}
      </Bar>
    </>
  );
}

function OrderTitle() {
  const { t } = useTranslation();
  const code = useOrderCode();
  const customer = useHeaderField('customer');
  return (
    <Title>
      <OrdersTabIcon style={{ ...kindSquare, width: '2rem', height: '2rem' }} />
      <div style={{ minWidth: 0 }}>
        <h1 style={{ ...oneLine, margin: 0, fontSize: '1rem', color: 'var(--text-primary)' }}>
          {t('order')} {code}
        </h1>
        <div style={{ ...oneLine, fontSize: '0.8125rem', color: 'var(--text-tertiary)' }}>{nameAndCode(customer)}</div>
      </div>
    </Title>
  );
}

/** Names the family or group on offer, and opens the selector. Only on phones. */
function SelectorOpener({ selection }: { selection: ProductSelection }) {
  const entry = useEntry();
  const open = () => {
    void saveOrder(entry);
    selection.setIsSelectorOpen(true);
  };
  if (!selection.selectedULGroup) {
    return <ProductFamilyRow family={selection.choice.family ?? undefined} arrowDirection="down" onClick={open} />;
  }
  return (
    <BarButton onClick={open} style={{ maxWidth: '100%' }}>
      <b style={oneLine}>{selection.selectedULGroup.name}</b>
      <ExpandMoreIcon />
    </BarButton>
  );
}

function CartButton() {
  const { t } = useTranslation();
  const entry = useEntry();
  const price = useHeaderField('price');
  const needComputePrice = useEntryState((state) => state.needComputePrice);
  const open = () => {
    void saveOrder(entry);
    entry.set({ stepValue: Step.cart });
  };
  return (
    <BarButton onClick={open} style={{ justifySelf: 'stretch', color: '#fff', background: 'var(--orders-color)' }}>
      <CartIcon titleAccess={t('shopping-cart')} />
      <span style={{ display: 'grid', minWidth: '3.75rem', whiteSpace: 'nowrap' }}>
        <b>{formatCurrency(price ?? 0)}</b>
        {needComputePrice && <span style={{ fontSize: '0.75rem' }}>{t('provisional')}</span>}
      </span>
    </BarButton>
  );
}
