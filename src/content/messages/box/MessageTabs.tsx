import EditIcon from '@mui/icons-material/EditOutlined';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { TextTabs } from '../../../controls/sections/TextTabs';
import type { MailBox } from './useMailBox';

/** Holds the tabs and the button "new mail", which stands above the tabs when there is no room beside them. */
const MessageTabsBar = styled('div')({
  display: 'flex',
  flexWrap: 'wrap-reverse',
  alignItems: 'flex-start',
  borderBottom: '1px solid var(--divider)',
  '& .MuiTabs-root': { borderBottom: 0 },
  '& .MuiTabs-root .MuiTabs-indicator': { backgroundColor: 'var(--red-logo)' },
  '& > button': { margin: '0.5rem 1rem 0.5rem auto' },
});

export function MessageTabs({ box, write }: { box: MailBox; write: () => void }) {
  const { t } = useTranslation();
  const tabs = [
    { value: 'received', label: 'received', count: box.unreadCount },
    { value: 'sent', label: 'sended' },
  ] as const;
  return (
    <MessageTabsBar>
      <TextTabs tabs={tabs} value={box.tab} setValue={box.showTab} />
      <AppButton startIcon={<EditIcon />} onClick={write}>
        {t('new-mail')}
      </AppButton>
    </MessageTabsBar>
  );
}
