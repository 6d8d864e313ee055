import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { logError } from '../../core/server/envelope';
import { connexionManager } from '../connection/connexionManager';
import { BriselFormInput } from '../controls/BriselFormInput';
import { briselNotify } from '../controls/BriselToast';
import { BriselConfirmDialog } from '../dialogs/BriselConfirmDialog';
import { useBriselSelector } from '../store/briselStore';
import { selectLoading, selectPlanogramLoaded } from '../store/selectors';
import { LoginErrorText } from './LoginErrorText';
import { connectUser, signInFailureText } from './signIn';
import { useAttempt } from './useAttempt';

/**
 * Asks for the password above the open planogram, whenever a save has ended without a token. A refused token cannot be
 * renewed after a reload, or once the password was changed; the login screen or a new session would close the editor,
 * and the plan would be lost.
 */
export function PasswordAgainDialog() {
  const isAtRest = useBriselSelector((state) => selectPlanogramLoaded(state) && !selectLoading(state));
  const [isAsking, setAsking] = useState(false);

  useEffect(() => setAsking(isAtRest && connexionManager.withUserAuth && !connexionManager.connected), [isAtRest]);

  return isAsking && <PasswordForm close={() => setAsking(false)} />;
}

function PasswordForm({ close }: { close: () => void }) {
  const { t } = useTranslation();
  const [password, setPassword] = useState('');
  const [errorText, setErrorText] = useState<string>();
  const [isBusy, setBusy] = useState(false);
  const user = connexionManager.login ?? '';
  const attempt = useAttempt(() => connexionManager.disconnect());

  async function connect() {
    setBusy(true);
    setErrorText(undefined);
    try {
      await attempt(() => connectUser(user, password));
      briselNotify('success', t('session:connexion-success'));
      close();
    } catch (failure) {
      logError(failure);
      setErrorText(signInFailureText(failure));
      setBusy(false);
    }
  }

  return (
    <BriselConfirmDialog
      title={t('session:session-expired')}
      text={t('session:password-again', { user })}
      confirmBtnText={t('session:login')}
      confirmAction={() => void connect()}
      disableConfirm={isBusy || !password}
      close={close}
    >
      <BriselFormInput
        inputType="password"
        label={t('session:password')}
        autoComplete="current-password"
        value={password}
        changed={setPassword}
      />
      {errorText && <LoginErrorText>{errorText}</LoginErrorText>}
    </BriselConfirmDialog>
  );
}
