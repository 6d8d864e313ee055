import SendIcon from '@mui/icons-material/Send';
import Box from '@mui/material/Box';
import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { lazyComponent } from '../../../controls/lazyComponent';
import { useMessageRecipients } from '../recipients';
import { NEW_MAIL } from './mailPrefill';

const MessageCreationModal = lazyComponent(async () => (await import('./MessageComposeDialog')).MessageComposeDialog);

const place = {
  display: 'flex',
  justifyContent: 'flex-end',
  whiteSpace: 'nowrap',
  // A phone has no room above which it could float without covering something.
  position: { sm: 'fixed' },
  m: { xs: '1rem 1rem 0', sm: 0 },
  top: '6rem',
  left: 'min(78vw, 100vw - 19rem)',
  zIndex: 9,
};

/** Writes a mail from the home screen. Its draft is that of the mail box's "new mail". */
export function SendMessageButton() {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const users = useMessageRecipients(isOpen);
  return (
    <>
      <Box sx={place}>
        <AppButton bgColor="--create-message-button" endIcon={<SendIcon />} onClick={() => setIsOpen(true)}>
          {t('send-message')}
        </AppButton>
      </Box>
      <Suspense>
        {isOpen && <MessageCreationModal prefill={NEW_MAIL} users={users} closeModal={() => setIsOpen(false)} />}
      </Suspense>
    </>
  );
}
