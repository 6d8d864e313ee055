import Alert from '@mui/material/Alert';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { fetchCustomer } from '../../core/customers/customers';
import { useRead } from '../../core/reading/useRead';
import { Screen } from '../../shell/screen/Screen';
import { earliestDelivery } from '../editing/earliestDelivery';
import { ShoppingCartStep } from './cart/ShoppingCartStep';
import { ExitDialog, SameDateDialog, ServerPromptDialog } from './OrderDialogs';
import { OrderHeader, orderHeaderHeight } from './OrderHeader';
import { ProductLinePanel } from './selection/ProductLinePanel';
import { ProductSelectionStep } from './selection/ProductSelectionStep';
import { useProductSelection } from './selection/useProductSelection';
import { Step } from './state/entryState';
import { loadModel } from './state/orderReading';
import { OrderEntryContext, useEntry, useEntryState, useHeaderField, useOrderEntry } from './state/useOrderEntry';

/** Fills the screen under the header; each step scrolls its own lists. */
const StepArea = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  height: `calc(100dvh - ${orderHeaderHeight})`,
});

/** The screen of one order. Keeps nothing in the history: each display reads the order anew. */
export function OrderScreen() {
  const { idOrder = '' } = useParams();
  const entry = useOrderEntry(idOrder);
  return (
    entry && (
      <OrderEntryContext value={entry}>
        <OrderSteps />
      </OrderEntryContext>
    )
  );
}

function OrderSteps() {
  const { t } = useTranslation();
  const stepValue = useEntryState((state) => state.stepValue);
  const selection = useProductSelection();
  const customer = useRead(useHeaderField('customer')?.['cmr-uid'], fetchCustomer).answer;
  const dateMin = useMemo(() => earliestDelivery(customer), [customer]);
  return (
    <Screen
      title={t('order')}
      customTopHeader={<OrderHeader selection={selection} />}
      hideBottomMenu
      greyBg
      fullWidth
      disablePaddingLeftRight
    >
      <StepArea>
        <ModelFailure />
        {stepValue === Step.selection && <ProductSelectionStep selection={selection} />}
        {stepValue === Step.cart && <ShoppingCartStep dateMin={dateMin} />}
      </StepArea>
      <ProductLinePanel prdCaseList={selection.browsing.records} />
      <SameDateDialog />
      <ExitDialog />
      <ServerPromptDialog />
    </Screen>
  );
}

function ModelFailure() {
  const { t } = useTranslation();
  const entry = useEntry();
  const failure = useEntryState((state) => state.modelFailure);
  if (!failure) return null;
  const retry = () => void entry.run(() => loadModel(entry, entry.header?.['orfmd-uid'] ?? 0));
  return (
    <Alert
      severity="warning"
      action={
        <Button color="inherit" onClick={retry} sx={{ minHeight: 44, textTransform: 'none' }}>
          {t('retry')}
        </Button>
      }
    >
      {t('order-model-unread')} {failure}
    </Alert>
  );
}
