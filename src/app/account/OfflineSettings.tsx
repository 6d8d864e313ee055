import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Switch from '@mui/material/Switch';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { fetchVariableValue } from '../../core/config/serverVariables';
import type { ConnectionMode } from '../../core/connection/serverUrls';
import { useConnectionManager, useConnectionMode } from '../../core/connection/useConnection';
import { useRead } from '../../core/reading/useRead';
import { useAppSelector } from '../../core/store/appStore';
import { LastSynchronisation } from '../../shell/replication/LastSynchronisation';
import { SyncUrlPopover, storedSyncUrl } from './AddressPopovers';
import { SettingsMenuRow, SettingsText } from './layout/SettingsPieces';

/** The number of the database on this tablet; undefined when the server has none. */
function useLocalDatabaseId(isWanted: boolean): number | undefined {
  const id = Number.parseInt(useRead(isWanted && 'MyDatabase.DtbId', fetchVariableValue).answer ?? '', 10);
  return Number.isNaN(id) ? undefined : id;
}

/** Chooses whether a tablet works with the server or with its own database. Cannot be changed while signed in. */
export function OfflineSettings() {
  const { t } = useTranslation();
  const manager = useConnectionManager();
  const mode = useConnectionMode();
  const isOffline = mode === 'offline';
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.token));
  const databaseId = useLocalDatabaseId(isOffline && isSignedIn);
  const [anchor, setAnchor] = useState<Element | null>(null);

  const modeLabel = (labelled: ConnectionMode) => (
    <ButtonBase
      disabled={isSignedIn}
      aria-pressed={mode === labelled}
      onClick={() => void manager?.setMode(labelled)}
      sx={{ minHeight: 44, px: '0.5rem', font: 'inherit', fontWeight: mode === labelled ? 'bold' : undefined }}
    >
      {t(`${labelled}-mode`)}
    </ButtonBase>
  );

  return (
    <>
      <Box sx={{ display: 'flex', alignItems: 'center', m: '0.5rem 0 0 -0.5rem' }}>
        {modeLabel('online')}
        <Switch
          checked={isOffline}
          disabled={isSignedIn}
          onChange={(_, isOn) => void manager?.setMode(isOn ? 'offline' : 'online')}
          slotProps={{ input: { 'aria-label': t('offline-mode') } }}
        />
        {modeLabel('offline')}
      </Box>
      {isOffline && (
        <SettingsMenuRow
          title={t('orlatek-synchro-url')}
          subtitle={storedSyncUrl(manager)}
          disabled={isSignedIn}
          click={(event) => setAnchor(event.currentTarget)}
          testId="synchro-url-button"
        />
      )}
      {databaseId !== undefined && <SettingsText title={t('dtb-id-local')} text={databaseId} />}
      {isOffline && isSignedIn && <SettingsText title={t('last-synchronization')} text={<LastSynchronisation />} />}
      <SyncUrlPopover anchor={anchor} close={() => setAnchor(null)} />
    </>
  );
}
