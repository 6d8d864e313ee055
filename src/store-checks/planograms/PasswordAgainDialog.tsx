import { type FormEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { CancelButton } from '../../controls/buttons/CancelButton';
import { Modal } from '../../controls/dialogs/Modal';
import { ButtonRow } from '../../controls/forms/ButtonRow';
import { FormInput } from '../../controls/forms/FormInput';
import { readCredentials, signedInAs } from '../../core/session/credentialStore';
import { renewToken, signInAgainWith } from '../../core/session/signInAgain';
import { asError } from '../../core/values/asError';

/** Ends the question for the password: with a token, or without one when the user gives up. */
type EndQuestion = (token?: string) => void;

/**
 * Renews the token. When no password is kept that the server accepts, `endQuestion` is set: render the dialog, which
 * asks for it. The sign-in page would take away the screen, with all that was done there.
 */
export function useTokenRenewal() {
  const [question, setQuestion] = useState<{ end: EndQuestion }>();

  const renew = async () => {
    try {
      return await renewToken();
    } catch (failure) {
      // The password is still kept, so only the connection or the server has failed.
      if (await readCredentials()) throw failure;
      return new Promise<string>((resolve, reject) => {
        const end: EndQuestion = (token) => {
          setQuestion(undefined);
          if (token) resolve(token);
          else reject(failure);
        };
        setQuestion({ end });
      });
    }
  };
  return { renew, endQuestion: question?.end };
}

export function PasswordAgainDialog({ end }: { end: EndQuestion }) {
  const { t } = useTranslation();
  const [password, setPassword] = useState('');
  const [error, setError] = useState<string>();
  const [isSending, setSending] = useState(false);

  const submit = async (event: FormEvent) => {
    event.preventDefault();
    setSending(true);
    try {
      end(await signInAgainWith(password));
    } catch (failure) {
      setError(asError(failure).message);
      setSending(false);
    }
  };

  return (
    <Modal $show modalClosed={() => end()} title={t('session-expired')}>
      <form onSubmit={submit} noValidate style={{ padding: '1rem' }}>
        {t('password-again', { user: signedInAs() })}
        <FormInput
          inputType="password"
          label={t('password')}
          value={password}
          changed={setPassword}
          error={error}
          touched
        />
        <ButtonRow>
          <CancelButton onClick={() => end()} />
          <AppButton type="submit" disabled={isSending || !password}>
            {t('login')}
          </AppButton>
        </ButtonRow>
      </form>
    </Modal>
  );
}
