import { keyframes, styled } from '@mui/material/styles';
import { useSyncExternalStore } from 'react';
import { useTranslation } from 'react-i18next';
import { Listeners } from '../../core/store/Listeners';

let awaited = 0;
const listeners = new Listeners();

function count(change: 1 | -1) {
  awaited += change;
  listeners.tell();
}

/** Shows the bar until the download has arrived or failed. */
export async function showDownload<Result>(download: Promise<Result>): Promise<Result> {
  // Downloads start while React renders, when no other component may be told to re-render.
  await Promise.resolve();
  count(1);
  try {
    return await download;
  } finally {
    count(-1);
  }
}

const appear = keyframes({ from: { opacity: 0 }, to: { opacity: 1 } });
const run = keyframes({ from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(350%)' } });

const Bar = styled('div')({
  position: 'fixed',
  inset: '0 0 auto',
  zIndex: 2000,
  height: 3,
  overflow: 'hidden',
  // Appears after a moment, because on a good connection the download is over by then.
  animation: `${appear} 0.2s 0.3s both`,
  '&::before': {
    content: '""',
    display: 'block',
    width: '30%',
    height: '100%',
    background: 'var(--action)',
    animation: `${run} 1.2s infinite linear`,
  },
});

/** Shows that the next screen is being downloaded. Until it comes, the former one stays and can be used. */
export function DownloadBar() {
  const { t } = useTranslation();
  const isAwaited = useSyncExternalStore(listeners.subscribe, () => awaited > 0);
  return isAwaited && <Bar role="progressbar" aria-label={t('loading')} />;
}
