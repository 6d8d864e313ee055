import Box from '@mui/material/Box';
import { type ReactNode, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { CancelButton } from '../../../controls/buttons/CancelButton';
import { StickyButtonRow } from '../../../controls/forms/ButtonRow';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { runWithOverlay } from '../../../core/page/overlay';

interface WritingFrameProps {
  /** The reading of those to whom it can go. */
  users: { failure?: Error; retry: () => void };
  canSend?: boolean;
  /** Runs under the overlay, which tells its failure. */
  send: () => Promise<void>;
  cancel: () => void;
  children: ReactNode;
}

/** What the dialogs of a mail and of a news item have around their fields. */
export function WritingFrame({ users, canSend = true, send, cancel, children }: WritingFrameProps) {
  const { t } = useTranslation();
  const isSending = useRef(false);

  async function sendOnce() {
    if (isSending.current) return;
    isSending.current = true;
    await runWithOverlay(send, true);
    isSending.current = false;
  }

  return (
    <>
      {users.failure && <LoadFailure failure={new Error(t('recipients-unreadable'))} retry={users.retry} />}
      <Box sx={{ isolation: 'isolate', px: 2, pb: 2 }}>{children}</Box>
      <StickyButtonRow>
        <CancelButton onClick={cancel} />
        <AppButton disabled={!canSend} onClick={sendOnce}>
          {t('send')}
        </AppButton>
      </StickyButtonRow>
    </>
  );
}
