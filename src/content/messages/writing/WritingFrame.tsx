import Box from '@mui/material/Box';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { CancelButton } from '../../../controls/buttons/CancelButton';
import { StickyButtonRow } from '../../../controls/forms/ButtonRow';
import { LoadFailure } from '../../../controls/lists/LoadFailure';

interface WritingFrameProps {
  /** The request for the possible recipients: when it fails, the frame offers to repeat it. */
  users: { failure?: Error; retry: () => void };
  canSend?: boolean;
  send: () => void;
  cancel: () => void;
  children: ReactNode;
}

/** The frame around the fields of a new mail or news item, with "cancel" and "send". */
export function WritingFrame({ users, canSend = true, ...props }: WritingFrameProps) {
  const { t } = useTranslation();
  return (
    <>
      {users.failure && <LoadFailure failure={new Error(t('recipients-unreadable'))} retry={users.retry} />}
      <Box sx={{ isolation: 'isolate', px: 2, pb: 2 }}>{props.children}</Box>
      <StickyButtonRow>
        <CancelButton onClick={props.cancel} />
        <AppButton disabled={!canSend} onClick={props.send}>
          {t('send')}
        </AppButton>
      </StickyButtonRow>
    </>
  );
}
