import CheckIcon from '@mui/icons-material/Check';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { NeedComputeIcon } from './lines/NeedComputeIcon';
import type { OrderEntry } from './state/OrderEntry';
import { orderValuation } from './state/orderSaving';
import { useEntry, useEntryState } from './state/useOrderEntry';

const Button = styled('button')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '0.5rem',
  flexShrink: 0,
  minWidth: '8.5rem',
  height: 44,
  padding: '0 1rem',
  border: '1px solid',
  borderRadius: '3rem',
  font: 'inherit',
  fontWeight: 500,
  color: 'var(--primary)',
  background: '#fff',
  cursor: 'pointer',
  '&[aria-disabled="true"]': { cursor: 'default' },
  '&[data-status="need-compute"][data-flash="true"]': { color: '#fff', background: 'var(--text-primary-light)' },
  // The check mark stays for a moment, then fades.
  '&[data-status="compute-done"]': {
    color: 'var(--success)',
    opacity: 0,
    visibility: 'hidden',
    transition: 'opacity 0.25s 1.5s, visibility 0s 1.75s',
  },
});

const flashTime = 500; // milliseconds

/** True for a moment after each change of a line; further taps in that moment do not re-render. */
function useFlash(entry: OrderEntry): boolean {
  const [isFlashing, setIsFlashing] = useState(false);
  useEffect(() => {
    let flashedFor = entry.state.triggerColorBG;
    let timer: number | undefined;
    const unsubscribe = entry.subscribe(() => {
      if (flashedFor === entry.state.triggerColorBG) return;
      flashedFor = entry.state.triggerColorBG;
      setIsFlashing(true);
      window.clearTimeout(timer);
      timer = window.setTimeout(() => setIsFlashing(false), flashTime);
    });
    return () => {
      unsubscribe();
      window.clearTimeout(timer);
    };
  }, [entry]);
  return isFlashing;
}

/** Shows whether the amounts are the server's. When they are not, a tap has the server price the order. */
export function ComputePriceButton() {
  const { t } = useTranslation();
  const entry = useEntry();
  const status = useEntryState(({ computePriceLoading, needComputePrice }) =>
    computePriceLoading ? 'loading' : needComputePrice ? 'need-compute' : 'compute-done',
  );

  const isFlashing = useFlash(entry);

  const isDue = status === 'need-compute';
  return (
    <Button
      type="button"
      data-status={status}
      data-flash={isFlashing}
      aria-label={t('compute-price')}
      aria-disabled={!isDue}
      onClick={() => isDue && void orderValuation(entry)}
    >
      {status === 'loading' && <CircularProgress size={20} aria-label={t('loading')} />}
      {status === 'compute-done' && <CheckIcon />}
      {isDue && (
        <>
          <NeedComputeIcon />
          {t('compute-price')}
        </>
      )}
    </Button>
  );
}
