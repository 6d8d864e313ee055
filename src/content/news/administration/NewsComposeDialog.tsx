import { useTranslation } from 'react-i18next';
import { Modal } from '../../../controls/dialogs/Modal';
import { FormInput } from '../../../controls/forms/FormInput';
import { notify } from '../../../core/page/notify';
import { useSending } from '../../../core/page/useSending';
import { useRead } from '../../../core/reading/useRead';
import { draftNamed, useDraft } from '../../../core/store/drafts';
import { fetchAllUsers } from '../../../core/users/userRequests';
import { createNews } from '../../messages/messageRequests';
import { WritingFrame } from '../../messages/writing/WritingFrame';
import { outgoingHtml } from '../../rich-text/outgoingHtml';
import { RichTextEditor } from '../../rich-text/RichTextEditor';
import type { RichText } from '../../rich-text/richText';
import { NEWS_OPTIONS } from '../../rich-text/toolbarOptions';

interface NewsComposeDialogProps {
  close: () => void;
  onSent: () => void;
}

/** Writes a news item to all users. Render it only while it is open. `close` keeps the draft. */
export function NewsComposeDialog({ close, onSent }: NewsComposeDialogProps) {
  const { t } = useTranslation();
  const users = useRead('all users', fetchAllUsers);
  const title = useDraft('news item/title', '');
  const textDraft = draftNamed<RichText>('news item/text');
  const to = users.answer?.map((user) => user['usr-uid']) ?? [];

  const form = useSending<true>('news item', {
    end: (isSent) => {
      close();
      if (isSent) onSent();
    },
    isNew: true,
  });

  const send = () =>
    form.send(async () => {
      const text = textDraft.read();
      await createNews({ to, subject: title.draft, text: text ? await outgoingHtml(text) : '' });
      notify('success', t('newsfeed-sent'));
      return true;
    });

  return (
    <Modal $show modalClosed={close} title={t('news-creation')} $width="60rem" $maxWidth="60rem" $maxHeight="90%">
      <WritingFrame users={users} canSend={to.length > 0 && title.draft.trim() !== ''} send={send} cancel={form.cancel}>
        <FormInput
          inputType="text"
          label={t('title')}
          required
          value={title.draft}
          changed={(typed) => title.change(() => typed)}
        />
        <RichTextEditor
          initialText={textDraft.read()}
          onChange={(text) => (text ? textDraft.write(text) : textDraft.forget())}
          options={NEWS_OPTIONS}
        />
      </WritingFrame>
    </Modal>
  );
}
