/*
 * Puts the time of the last synchronisation above its outcome, both read from the store.
 */
import { useTranslation } from 'react-i18next';
import { useAppSelector } from '../../core/store/appStore';
import { formatLongDate } from '../../core/values/dates';
import { selectSyncError, selectSyncState, selectSyncTimeStamp } from './run/syncSelectors';

/** Shows when the tablet's database was last synchronised with the server, and how that ended. */
export function LastSynchronisation() {
  const { t, i18n } = useTranslation();
  const { status, success } = useAppSelector(selectSyncState());
  const error = useAppSelector(selectSyncError());
  const timeStamp = useAppSelector(selectSyncTimeStamp());
  // Without a time there is no run to tell about, so the outcome is left out too.
  if (!timeStamp) return t('no-synchro');
  return (
    <>
      {formatLongDate(timeStamp, i18n.language)}
      <br />
      {status === 'stopped' && (success ? t('db-synchro-success') : error || t('db-synchro-error'))}
    </>
  );
}
