import ErrorIcon from '@mui/icons-material/Error';
import HelpIcon from '@mui/icons-material/Help';
import InfoIcon from '@mui/icons-material/Info';
import WarningIcon from '@mui/icons-material/Warning';
import { useTranslation } from 'react-i18next';
import { OrderConfirmDialog } from './OrderConfirmDialog';
import type { PromptAnswer } from './state/entryState';
import { leaveWithoutSaving } from './state/orderSaving';
import { useEntry, useEntryState } from './state/useOrderEntry';

const promptIcons = {
  Error: <ErrorIcon sx={{ fontSize: '2rem', color: '#B60000' }} />,
  Warning: <WarningIcon sx={{ fontSize: '2rem', color: '#E2B203' }} />,
  Information: <InfoIcon sx={{ fontSize: '2rem', color: '#035EDE' }} />,
  Question: <HelpIcon sx={{ fontSize: '2rem', color: 'var(--text-color)' }} />,
};

/** Shows the server's prompt: what it asks, or wants read, before it saves or validates the order. */
export function ServerPromptDialog() {
  const { t } = useTranslation();
  const prompt = useEntryState((state) => state.prompt);
  if (!prompt) return null;
  const { type, prompt: text } = prompt.record;
  const icon = type && promptIcons[type];
  const button = (label: string, word: PromptAnswer) => ({ label: t(label), click: () => prompt.answer(word) });
  return (
    <OrderConfirmDialog
      title={t(icon ? `dialog-${type}` : 'info')}
      icon={icon}
      text={text}
      back={type === 'Question' ? button('no', 'No') : undefined}
      confirm={type === 'Question' ? button('yes', 'Yes') : button('ok', 'Ok')}
      onClose={() => prompt.answer(undefined)}
    />
  );
}

/** Asks whether to leave without saving, when the save on leaving has failed. */
export function ExitDialog() {
  const { t } = useTranslation();
  const entry = useEntry();
  const isOpen = useEntryState((state) => state.isExitDialogOpen);
  const isUnanswered = useEntryState((state) => state.isSaveUnanswered);
  if (!isOpen) return null;
  const kept = isUnanswered && entry.draft.read() ? `\n\n${t('order-changes-are-kept')}` : '';
  return (
    <OrderConfirmDialog
      title={t('attention')}
      text={t('leave-no-save-message') + kept}
      back={{ label: t('cancel') }}
      confirm={{ label: t('leave-no-save'), click: () => leaveWithoutSaving(entry) }}
      onClose={() => entry.set({ isExitDialogOpen: false })}
    />
  );
}

export function SameDateDialog() {
  const { t } = useTranslation();
  const entry = useEntry();
  const isOpen = useEntryState((state) => state.isSameDateDialogOpen);
  if (!isOpen) return null;
  return (
    <OrderConfirmDialog
      title={t('attention')}
      text={t('error-order-same-date')}
      confirm={{ label: t('ok') }}
      onClose={() => entry.set({ isSameDateDialogOpen: false })}
    />
  );
}
