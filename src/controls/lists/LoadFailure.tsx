import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../buttons/AppButton';

interface LoadFailureProps {
  /** The error whose message is shown. */
  failure: Error;
  retry: () => unknown;
}

/** Stands in for a list that could not be loaded. */
export function LoadFailure({ failure, retry }: LoadFailureProps) {
  const { t } = useTranslation();
  return (
    <div role="alert" style={{ padding: '1.5rem 1rem', background: '#fff', textAlign: 'center' }}>
      <Typography sx={{ marginBottom: '1rem' }}>{failure.message}</Typography>
      <AppButton variant="outlined" onClick={retry}>
        {t('retry')}
      </AppButton>
    </div>
  );
}
