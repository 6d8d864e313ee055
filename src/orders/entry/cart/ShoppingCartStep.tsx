import AddIcon from '@mui/icons-material/Add';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { memo, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { AppButton } from '../../../controls/buttons/AppButton';
import { LongList } from '../../../controls/cards/CardRows';
import { TextTabs } from '../../../controls/sections/TextTabs';
import { ComputePriceButton } from '../ComputePriceButton';
import { Step } from '../state/entryState';
import { saveOrder } from '../state/orderSaving';
import { useEntry, useEntryState, useHeaderField, useSelectedDelivery } from '../state/useOrderEntry';
import { CartLines, RecapSections } from './CartLines';
import { DeliveryDateControl } from './DeliveryDateControl';
import { DeliveryDateTabs } from './DeliveryDateTabs';
import { DeliveryUpdates } from './DeliveryUpdates';
import { OrderFooter } from './OrderFooter';
import { OrderGeneralInfo } from './OrderGeneralInfo';
import { OrderRecapStep } from './OrderRecapStep';
import { ValidateButton } from './ValidateButton';

/** The status from which the back office has the order, and may know of its deliveries. */
const transmitted = 2;

const tabs = [
  { value: 'recap', label: 'recap' },
  { value: 'delivery', label: 'delivery-updates' },
] as const;

/** One column that scrolls on a phone; on a tablet lines and side column each scroll by themselves. */
const Page = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  gap: '0.5rem',
  minHeight: 0,
  padding: '0.5rem',
  overflowY: 'auto',
  [theme.breakpoints.up('sm')]: { padding: '0.5rem 1rem 1rem' },
}));

const Row = styled('div')({ display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: '0.5rem' });

const Columns = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: '0.75rem',
  [theme.breakpoints.up('sm')]: {
    flex: 1,
    gridTemplate: 'minmax(0, 1fr) / minmax(0, 7fr) minmax(15rem, 3fr)',
    minHeight: '18rem',
  },
}));

const Panel = styled('div')({ display: 'flex', flexDirection: 'column', borderRadius: 8, background: '#fff' });

const Scrolling = styled('div')({ flex: 1, padding: '0.5rem 0.75rem', overflowY: 'auto' });

const Bottom = styled('div')(({ theme }) => ({
  display: 'grid',
  gap: '0.5rem',
  padding: '0.5rem 0.75rem',
  borderTop: '1px solid var(--divider)',
  [theme.breakpoints.down('sm')]: { background: '#F1F1FF' },
}));

/** The order's lines, and beside them all else that is settled before it is validated. */
export const ShoppingCartStep = memo(function ShoppingCartStep({ dateMin }: { dateMin: Date }) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const canEdit = useEntryState((state) => state.canEdit);
  const hasTabs = (useHeaderField('status') ?? 0) >= transmitted;
  const [tab, setTab] = useState<'recap' | 'delivery'>('recap');
  const [displayOrderTotal, setDisplayOrderTotal] = useState(false);
  const isRecap = displayOrderTotal || !canEdit;
  const scroller = useRef<HTMLDivElement>(null);
  const area = useMemo(() => ({ scroller }), []);

  const bottom = (
    <Bottom>
      <OrderFooter />
      {canEdit && <ValidateButton isRecap={isRecap} showRecap={() => setDisplayOrderTotal(true)} />}
    </Bottom>
  );

  return (
    <>
      {hasTabs && (
        <div id="recap-delivery-switch">
          <TextTabs tabs={tabs} value={tab} setValue={setTab} />
        </div>
      )}
      {tab === 'delivery' ? (
        <Page>
          <DeliveryUpdates />
        </Page>
      ) : (
        <>
          <Page key={String(isRecap)} ref={isTablet ? undefined : scroller}>
            {!hasTabs && (
              <Row>
                <Typography variant="subtitle1" component="h2" sx={{ fontWeight: 700 }}>
                  {t(isRecap ? 'recap' : 'shopping-cart')}
                </Typography>
                {!isRecap && <DeliveryDateControl dateMin={dateMin} />}
                {isRecap && canEdit && (
                  <AppButton variant="outlined" onClick={() => setDisplayOrderTotal(false)}>
                    {t('go-to-shopping-cart')}
                  </AppButton>
                )}
              </Row>
            )}
            {!isRecap && <DeliveryDateTabs />}
            <Columns>
              <Panel>
                {!isRecap && <CartActions />}
                <Scrolling ref={isTablet ? scroller : undefined}>
                  <LongList value={area}>{isRecap ? <RecapSections /> : <CartLines key={String(isTablet)} />}</LongList>
                </Scrolling>
              </Panel>
              <Panel>
                <Scrolling>
                  <OrderGeneralInfo />
                  <OrderRecapStep />
                </Scrolling>
                {isTablet && bottom}
              </Panel>
            </Columns>
          </Page>
          {!isTablet && bottom}
        </>
      )}
    </>
  );
});

function CartActions() {
  const { t } = useTranslation();
  const entry = useEntry();
  const { selectedSubOrderId } = useSelectedDelivery();
  const addProducts = async () => {
    if (await saveOrder(entry)) entry.set({ stepValue: Step.selection });
  };
  return (
    <Row style={{ padding: '0.5rem 0.75rem 0' }}>
      <AppButton variant="text" noPadding startIcon={<AddIcon />} disabled={!selectedSubOrderId} onClick={addProducts}>
        {t('add-products')}
      </AppButton>
      <ComputePriceButton />
    </Row>
  );
}
