/*
 * Draws the parts of a synchronisation's display: its title, its status and its buttons. They hold
 * no state of the run; all of it comes in as props, and the buttons only call back. `status` is
 * asked before `success`, because the outcome counts only once the status is "stopped". The mode
 * chooses the title and the closing texts from `syncTexts`.
 */
import CheckCircleIcon from '@mui/icons-material/CheckCircle';
import LinearProgress from '@mui/material/LinearProgress';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { CancelButton } from '../../controls/buttons/CancelButton';
import { useHasDrafts } from '../../core/store/drafts';
import { ActionColorText } from '../login/AuthPage';
import { syncTexts } from './run/syncRun';
import type { SyncMode, SyncState } from './run/syncSlice';

export function SyncTitle({ mode }: { mode: SyncMode }) {
  const { t } = useTranslation();
  return (
    <Typography variant="h2" component="h1" sx={{ mt: '0.5rem' }}>
      {t(syncTexts[mode].title)}
    </Typography>
  );
}

type SyncStatusBlockProps = Pick<SyncState, 'mode' | 'status' | 'success' | 'statusMessage' | 'error' | 'progress'>;

/**
 * `running` goes first: a run that has just begun has `success` false, and would otherwise appear
 * in the colour of a failure.
 */
const syncResultColor = (running: boolean, success: boolean) =>
  running ? 'var(--text-primary)' : success ? 'var(--success)' : 'var(--action)';

/** Shows what a synchronisation is doing, or how it ended. */
export function SyncStatusBlock(props: SyncStatusBlockProps) {
  const { mode, status, success, progress } = props;
  const { t } = useTranslation();
  // Used only after a success, but a hook must be called on each render.
  const hasDrafts = useHasDrafts();
  // "aborting" counts as running too: the message stays on display, while the progress bar, which
  // asks for "running", disappears.
  const running = status !== 'stopped';
  const color = syncResultColor(running, success);
  // Without a total above 0 there is no percentage, and the bar just moves without a measure.
  // Position 40 of 100 gives 40; position 120 of 100 would give 120 and is held at 100.
  const percent = progress && progress.total > 0 ? Math.min((progress.pos * 100) / progress.total, 100) : undefined;

  return (
    <div style={{ margin: '1.5rem 0' }}>
      <div role="status">
        <Typography data-testid="sync-status" sx={{ color, minHeight: '1.5rem', overflowWrap: 'anywhere' }}>
          <SyncStatusMessage {...props} running={running} />
        </Typography>
        {!running && success && hasDrafts && <ActionColorText>{t('entries-not-saved-yet')}</ActionColorText>}
      </div>
      {status === 'running' && (
        <LinearProgress
          aria-label={t(syncTexts[mode].title)}
          variant={percent === undefined ? 'indeterminate' : 'determinate'}
          value={percent}
          sx={{ mt: '1rem', height: 6, borderRadius: 3 }}
        />
      )}
      {!running && success && <CheckCircleIcon sx={{ color, mt: '1rem', fontSize: '4rem' }} />}
    </div>
  );
}

type SyncStatusMessageProps = Pick<SyncStatusBlockProps, 'mode' | 'success' | 'statusMessage' | 'error'> & {
  running: boolean;
};

function SyncStatusMessage({ mode, running, success, statusMessage, error }: SyncStatusMessageProps) {
  const { t } = useTranslation();
  // The message may be missing; the line then stays blank, and its minimum height keeps the parts
  // below from jumping.
  if (running) return statusMessage;
  if (success) return t(syncTexts[mode].success);
  // `||` also replaces an empty error by the general text of the mode, so that a failure does not
  // end in silence.
  return error || t(syncTexts[mode].error);
}

/**
 * A display uses only some of these: `onAbort` before the end, `onOk` after a success, `onCancel`
 * and `onRetry` after a failure.
 */
interface SyncActionButtonsProps extends Pick<SyncState, 'status' | 'success'> {
  onOk: () => unknown;
  onCancel: () => unknown;
  onRetry: () => unknown;
  onAbort: () => unknown;
}

/** The button that aborts a synchronisation, or after its end the buttons for its outcome. */
export function SyncActionButtons({ status, success, onOk, onCancel, onRetry, onAbort }: SyncActionButtonsProps) {
  const { t } = useTranslation();
  // While the status is "aborting" the button remains but is disabled, so a second press cannot
  // ask for the abort again.
  if (status !== 'stopped') {
    return (
      <AppButton variant="outlined" disabled={status === 'aborting'} onClick={onAbort}>
        {t('abort')}
      </AppButton>
    );
  }
  if (success) {
    return (
      <AppButton variant="outlined" onClick={onOk}>
        {t('ok')}
      </AppButton>
    );
  }
  // Reached only by a run that has stopped without success, which includes one that the user
  // aborted.
  return (
    <div style={{ display: 'flex', justifyContent: 'space-between', gap: '0.5rem' }}>
      <CancelButton style={narrow} onClick={onCancel} />
      <AppButton style={narrow} onClick={onRetry}>
        {t('retry')}
      </AppButton>
    </div>
  );
}

/** Makes both buttons fit beside each other on a phone. */
const narrow = { flex: '0 1 9rem', padding: '0.5rem' };
