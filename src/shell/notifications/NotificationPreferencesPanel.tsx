import ChatIcon from '@mui/icons-material/ChatOutlined';
import InboxIcon from '@mui/icons-material/InboxOutlined';
import MailIcon from '@mui/icons-material/MailOutlined';
import BellIcon from '@mui/icons-material/NotificationsNoneOutlined';
import PhoneIcon from '@mui/icons-material/SmartphoneOutlined';
import SmsIcon from '@mui/icons-material/SmsOutlined';
import Skeleton from '@mui/material/Skeleton';
import Switch from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import { type ReactNode, useState } from 'react';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { notify } from '../../core/page/notify';
import { useRead } from '../../core/reading/useRead';
import { logError } from '../../core/server/envelope';
import type { Inbox } from './inboxClient';
import { notificationStyle } from './notificationStyle';
import { useNotificationTexts } from './notificationTexts';
import { useInbox } from './useInbox';

const ICON_BOX = 28;

const channelIcons: Record<string, typeof BellIcon> = {
  in_app: InboxIcon,
  inApp: InboxIcon,
  push: PhoneIcon,
  email: MailIcon,
  sms: SmsIcon,
  chat: ChatIcon,
};

const Row = styled('label')({
  display: 'grid',
  gridTemplateColumns: `${ICON_BOX}px 1fr auto`,
  alignItems: 'center',
  gap: '0.75rem',
  minHeight: 52,
  borderBottom: notificationStyle.separator,
  fontWeight: 200,
  cursor: 'pointer',
  '& > svg': { justifySelf: 'center', fontSize: notificationStyle.icon, color: 'var(--text-secondary)' },
});

/** The switches for the channels that notify the user, below `heading`. Empty when the installation has no inbox. */
export function NotificationPreferencesPanel({ heading }: { heading: ReactNode }) {
  const { inbox, mend } = useInbox();
  if (!inbox) return null;
  return (
    <>
      {heading}
      <NotificationPreferences inbox={inbox} mend={mend} />
    </>
  );
}

function NotificationPreferences({ inbox, mend }: { inbox: Inbox; mend: () => void }) {
  const { texts } = useNotificationTexts();
  const { answer: channels = {}, failure, isLoading, retry } = useRead('channels', inbox.channels);

  if (isLoading) return <NotificationPreferencesSkeleton />;
  if (failure) {
    const tryAgain = () => {
      mend();
      retry();
    };
    return <LoadFailure failure={new Error(texts.error)} retry={tryAgain} />;
  }
  const save = (channel: string, isOn: boolean) =>
    inbox.switchChannel(channel, isOn).catch((refusal) => {
      // Without a new session, one that has run out would refuse every further try.
      mend();
      throw refusal;
    });
  return Object.entries(channels).map(
    ([channel, isOn]) =>
      typeof isOn === 'boolean' && (
        <ChannelSwitch key={channel} channel={channel} wasOn={isOn} save={(on) => save(channel, on)} />
      ),
  );
}

interface ChannelSwitchProps {
  channel: string;
  wasOn: boolean;
  save: (isOn: boolean) => Promise<void>;
}

function ChannelSwitch({ channel, wasOn, save }: ChannelSwitchProps) {
  const { texts } = useNotificationTexts();
  const [saved, setSaved] = useState(wasOn);
  const [wished, setWished] = useState<boolean>();
  const Icon = channelIcons[channel] ?? BellIcon;

  const change = async (isOn: boolean) => {
    // A second change could overtake the first.
    if (wished !== undefined) return;
    setWished(isOn);
    try {
      await save(isOn);
      setSaved(isOn);
    } catch (failure) {
      logError(failure);
      notify('error', texts.actionFailed);
    }
    setWished(undefined);
  };

  return (
    <Row>
      <Icon />
      {texts.channels[channel] ?? channel}
      <Switch checked={wished ?? saved} onChange={(_, isOn) => void change(isOn)} />
    </Row>
  );
}

const NotificationPreferencesSkeleton = () =>
  [0, 1].map((row) => (
    <Row key={row} as="div">
      <Skeleton variant="circular" width={ICON_BOX} height={ICON_BOX} />
      <Skeleton width="40%" />
      <Skeleton variant="rounded" width={58} height={38} />
    </Row>
  ));
