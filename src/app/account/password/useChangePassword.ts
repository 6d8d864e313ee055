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

/** Resolves with its failure too: the form tells it, so the client does nothing about it, not even about an ended token. */
async function sendPasswords(userId: string | number, { old, new: chosen }: TypedPasswords) {
  const resource = { uid: userId, 's-old-password': old, 's-usr-password': chosen };
  const path = `user/${pathPart(userId)}/change-password?format=json`;
  const send = () => apiClient.apiPost(path, { resource }, true, false, { statusSuffices: true });
  const answer = await send();
  if (failureStatus(answer) !== 401) return answer;
  const token = await renewToken().catch(logError);
  return token ? send() : answer;
}

/** A new password for the signed-in user, who signs in again with it. */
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
    /** An empty field is told first. */
    message: empty.length > 0 ? '' : message,
    isSending,
    submit,
  };
}
