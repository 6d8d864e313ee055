import Box from '@mui/material/Box';
import CircularProgress from '@mui/material/CircularProgress';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../controls/buttons/AppButton';
import { dismissToast } from '../core/page/notify';
import { apiClient } from '../core/server/apiClient';
import { isStrayAnswer } from '../core/server/failureKinds';
import { Screen } from './screen/Screen';
import { useGoBack } from './screen/useGoBack';

/** The page that opens when the server answers 503. Its button leads back as soon as the server answers again. */
export function ServiceUnavailableScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const [isWaiting, setWaiting] = useState(false);

  const retry = async () => {
    setWaiting(true);
    const answer = await apiClient.apiGet('', true);
    setWaiting(false);
    // The service is back even if it answers with a web page: the root of the API may be one.
    if (answer.status !== 200 && !isStrayAnswer(answer)) return;
    // The notice says that the service is down, and may lie over the button that the user wants to press again.
    dismissToast();
    goBack();
  };

  return (
    <Screen title={t('service-unavailable')} hideBackButton hideBottomMenu hideSettings noBreadcrumbs>
      <Box
        sx={{
          display: 'flex',
          flexDirection: 'column',
          alignItems: 'center',
          justifyContent: 'center',
          width: 'calc(100vw - 32px)',
          maxWidth: '100%',
          height: 'calc(100dvh - 60px)',
          textAlign: 'center',
        }}
      >
        <Typography variant="h1" component="h2" sx={{ mb: '1.5rem' }}>
          {t('service-is-currently-unavailable')}
        </Typography>
        {isWaiting ? (
          <>
            <Typography variant="h3" component="p" role="status" sx={{ mb: '1rem' }}>
              {t('service-unavailable-redirection')}
            </Typography>
            <CircularProgress aria-hidden sx={{ color: '#ccc' }} />
          </>
        ) : (
          <AppButton onClick={retry}>{t('retry')}</AppButton>
        )}
      </Box>
    </Screen>
  );
}
