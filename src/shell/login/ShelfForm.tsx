import Alert from '@mui/material/Alert';
import Typography from '@mui/material/Typography';
import { type FormEvent, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { CancelButton } from '../../controls/buttons/CancelButton';
import { FormInput } from '../../controls/forms/FormInput';
import type { ShelfRecord } from '../../core/records/user';
import { childrenByRel } from '../../core/server/envelope';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { workingShelfOptions } from '../../core/values/options';
import type { useLogin } from './useLogin';

type ShelfFormProps = Pick<ReturnType<typeof useLogin>, 'user' | 'justConnected' | 'acceptShelf' | 'cancelShelf'>;

const BANNER_MS = 5000;

function ConnectedBanner() {
  const { t } = useTranslation();
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), BANNER_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    isShown && (
      <Alert severity="success" sx={{ mt: '1rem' }}>
        {t('connection-success')}
      </Alert>
    )
  );
}

/** The choice of the shelf, the business division that the user works for: most lists show only its records. */
export function ShelfForm({ user, justConnected, acceptShelf, cancelShelf }: ShelfFormProps) {
  const { t } = useTranslation();
  const current = useSelectedShelfUid();
  const [chosen, setChosen] = useState<number | undefined>();
  const shelves = childrenByRel<ShelfRecord>(user, 'shelf');
  const options = workingShelfOptions(shelves) ?? [];
  const offered = options.map(({ value }) => Number(value));
  const only = shelves.length === 1 ? shelves[0] : undefined;

  const shelfId = only
    ? Number(only['slf-uid'])
    : (chosen ?? offered.find((id) => id === Number(current)) ?? offered[0]);
  const isKnown = shelves.some((shelf) => Number(shelf['slf-uid']) === shelfId);

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (shelfId !== undefined) void acceptShelf(shelfId);
  };

  return (
    <form onSubmit={submit}>
      {justConnected && <ConnectedBanner />}
      {only ? (
        <div style={{ margin: '1.5rem 0' }}>
          <Typography variant="body2">{t('shelf')}</Typography>
          <Typography>{only.name}</Typography>
        </div>
      ) : (
        <FormInput
          inputType="select"
          label={t('choose-a-shelf')}
          options={options}
          value={shelfId}
          changed={(value) => setChosen(Number(value))}
          testId="shelf-select"
        />
      )}
      <div style={{ display: 'flex', justifyContent: 'center', flexWrap: 'wrap', gap: '0.5rem' }}>
        <CancelButton onClick={cancelShelf} />
        <AppButton type="submit" disabled={!isKnown} testId="login-submit-button">
          {t('accept')}
        </AppButton>
      </div>
    </form>
  );
}
