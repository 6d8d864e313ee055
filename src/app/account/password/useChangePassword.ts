import { isAxiosError } from 'axios';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { notify } from '../../../core/page/notify';
import { apiClient } from '../../../core/server/apiClient';
import { logError } from '../../../core/server/envelope';
import { failureStatus } from '../../../core/server/failureKinds';
import { pathPart } from '../../../core/server/urls';
import { renewToken } from '../../../core/session/signInAgain';
import { useAppSelector } from '../../../core/store/appStore';
import { type PasswordField, passwordFaults, type TypedPasswords } from './passwordRules';

interface Refusal {
  resource?: { prompt?: string };
}

/**
 * Sends the passwords. Resolves even with a failure, because the form shows it: the API client then does nothing about
 * it, not even about an ended token, which is renewed here.
 */
async function sendPasswords(userId: string | number, { old, new: chosen }: TypedPasswords) {
  const resource = { uid: userId, 's-old-password': old, 's-usr-password': chosen };
  const path = `user/${pathPart(userId)}/change-password?format=json`;
  const send = () => apiClient.apiPost(path, { resource }, true, false, { statusSuffices: true });
  const answer = await send();
  if (failureStatus(answer) !== 401) return answer;
  const token = await renewToken().catch(logError);
  return token ? send() : answer;
}

/** Changes the password of the signed-in user, who then signs in again with the new one. */
export function useChangePassword() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const userId = useAppSelector((state) => state.user.user?.['usr-uid']);
  const [typed, setTyped] = useState<TypedPasswords>({ old: '', new: '', confirmation: '' });
  const [empty, setEmpty] = useState<PasswordField[]>([]);
  const [message, setMessage] = useState('');
  const [isSending, setSending] = useState(false);

  const submit = async () => {
    const faults = passwordFaults(typed);
    setEmpty(faults.empty);
    setMessage(faults.message ? t(faults.message) : '');
    if (faults.empty.length > 0 || faults.message || userId === undefined) return;

    setSending(true);
    const answer = await sendPasswords(userId, typed);
    setSending(false);
    if (!isAxiosError<Refusal>(answer)) {
      notify('success', t('password-changed-successfully'));
      await navigate('/logout');
      return;
    }
    const refusal = answer.response;
    if (refusal?.data && refusal.status >= 400 && refusal.status < 500) {
      setMessage(refusal.data.resource?.prompt ?? answer.message);
    } else {
      notify('error', answer.message);
    }
  };

  return {
    typed,
    type: (field: PasswordField, text: string) => setTyped((before) => ({ ...before, [field]: text })),
    empty,
    /** The message about the passwords. It waits until no field is empty, because empty fields are marked first. */
    message: empty.length > 0 ? '' : message,
    isSending,
    submit,
  };
}
