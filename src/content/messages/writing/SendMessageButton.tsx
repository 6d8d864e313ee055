import SendIcon from '@mui/icons-material/Send';
import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { lazyComponent } from '../../../controls/lazyComponent';
import { useMessageRecipients } from '../recipients';
import { NEW_MAIL } from './mailPrefill';

const MessageCreationModal = lazyComponent(async () => (await import('./MessageComposeDialog')).MessageComposeDialog);

/** Writes a mail from the home screen, with the same draft as "new mail" in the mail box. `className` places it. */
export function SendMessageButton({ className }: { className?: string }) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const users = useMessageRecipients(isOpen);
  return (
    <>
      <div className={className}>
        <AppButton bgColor="--create-message-button" endIcon={<SendIcon />} onClick={() => setIsOpen(true)}>
          {t('send-message')}
        </AppButton>
      </div>
      <Suspense>
        {isOpen && <MessageCreationModal prefill={NEW_MAIL} users={users} closeModal={() => setIsOpen(false)} />}
      </Suspense>
    </>
  );
}
