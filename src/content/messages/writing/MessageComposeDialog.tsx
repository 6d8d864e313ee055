import { useTranslation } from 'react-i18next';
import { Modal } from '../../../controls/dialogs/Modal';
import { MessageComposeForm, type MessageComposeFormProps } from './MessageComposeForm';

/**
 * Writes a mail. Render it only while it is open, and load it lazily, because it needs the large text editor.
 * `closeModal` keeps the draft.
 */
export function MessageComposeDialog(props: MessageComposeFormProps) {
  const { t } = useTranslation();
  return (
    <Modal
      $show
      modalClosed={props.closeModal}
      title={t('message-creation')}
      $width="60%"
      $minWidth="40rem"
      $maxWidth="60%"
      $maxHeight="80%"
    >
      <MessageComposeForm {...props} />
    </Modal>
  );
}
