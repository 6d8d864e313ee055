import QrCodeIcon from '@mui/icons-material/QrCode2';
import Typography from '@mui/material/Typography';
import { type FormEvent, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { AppButton } from '../../controls/buttons/AppButton';
import { FormInput } from '../../controls/forms/FormInput';
import { dimmedSheet, SettingsPopover } from '../../controls/sheets/BottomSheet';
import { editionTexts } from '../../core/config/edition';
import type { ConnectionManager } from '../../core/connection/connectionManager';
import { useConnectionManager, useConnectionMode } from '../../core/connection/useConnection';
import { useAppSelector } from '../../core/store/appStore';
import { ServerUrlQrScanOverlay } from '../../shell/scanners/ScanOverlays';
import { PopoverTitle } from './PopoverTitle';
import { updateServerUrl, updateSyncUrl } from './settingsActions';

export interface SettingPopoverProps {
  /** The row that opened the popover; null while the popover is closed. */
  anchor: Element | null;
  close: () => void;
}

interface AddressPopoverProps extends SettingPopoverProps {
  title: string;
  explanation: string;
  label: string;
  typed: string;
  setTyped: (address: string) => void;
  isUnusable: boolean;
  canScan: boolean;
  submit: (address: string) => Promise<void>;
  testId: string;
}

function AddressPopover({ anchor, close, typed, setTyped, ...props }: AddressPopoverProps) {
  const { t } = useTranslation();
  const [isScanning, setIsScanning] = useState(false);
  const send = (event: FormEvent) => {
    event.preventDefault();
    close();
    void props.submit(typed.toLowerCase());
  };
  const scan = () => {
    close();
    setIsScanning(true);
  };

  return (
    <>
      <SettingsPopover {...dimmedSheet()} anchorRef={anchor} modalClosed={close}>
        <PopoverTitle>{props.title}</PopoverTitle>
        <Typography>{props.explanation}</Typography>
        <form onSubmit={send} style={{ width: '100%', textAlign: 'center' }}>
          <FormInput
            inputType="text"
            inputMode="url"
            label={props.label}
            value={typed}
            changed={setTyped}
            testId={props.testId.replace('submit-button', 'input')}
          />
          <AppButton variant="outlined" startIcon={<QrCodeIcon />} disabled={!props.canScan} onClick={scan}>
            {t('scan-qr')}
          </AppButton>
          <Typography sx={{ margin: '0.5rem', color: 'var(--text-tertiary)' }}>{t('or')}</Typography>
          <AppButton type="submit" disabled={props.isUnusable} testId={props.testId}>
            {t('submit-url')}
          </AppButton>
        </form>
      </SettingsPopover>
      <ServerUrlQrScanOverlay
        show={isScanning}
        setShow={setIsScanning}
        setValue={(address) => void props.submit(address)}
        subtitle={t(editionTexts.qrCodeScreenSubtitleStr)}
      />
    </>
  );
}

/** The popover that changes the address of the app's server. The user must then sign in again. */
export function ServerUrlPopover(props: SettingPopoverProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const manager = useConnectionManager();
  const isOffline = useConnectionMode() === 'offline';
  const current = manager?.serverUrl ?? '';
  const [typed, setTyped] = useState('');
  const isOpen = props.anchor !== null;

  useEffect(() => {
    if (isOpen) setTyped(current);
  }, [isOpen, current]);

  return (
    <AddressPopover
      {...props}
      title={t('server-url')}
      explanation={t('change-url-title')}
      label={t('orlatek server url')}
      typed={typed}
      setTyped={setTyped}
      isUnusable={!typed.trim() || typed === current}
      canScan={!isOffline}
      submit={async (address) => {
        if (manager && (await updateServerUrl(manager, address))) await navigate('/');
      }}
      testId="server-url-submit-button"
    />
  );
}

/** The address of the synchronisation service, as the tablet knows it or, failing that, as it was typed here. */
export const storedSyncUrl = (manager?: ConnectionManager) =>
  manager?.syncUrl || localStorage.getItem('tcp-address') || '';

/** The popover that changes or clears the address of the service that fills the tablet's own database. */
export function SyncUrlPopover(props: SettingPopoverProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const manager = useConnectionManager();
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.token));
  const current = storedSyncUrl(manager);
  /** The typed address, which is kept while the popover is closed. */
  const [edited, setEdited] = useState<string>();
  const typed = edited ?? current;

  return (
    <AddressPopover
      {...props}
      title={t('synchro-url')}
      explanation={t('change-synchro-url')}
      label={t('orlatek-synchro-url')}
      typed={typed}
      setTyped={setEdited}
      isUnusable={typed === current}
      canScan={!isSignedIn}
      submit={async (address) => {
        if (!manager) return;
        await updateSyncUrl(manager, address);
        await navigate('/');
      }}
      testId="synchro-url-submit-button"
    />
  );
}
