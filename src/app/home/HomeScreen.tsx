import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Suspense, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyComponent } from '../../controls/lazyComponent';
import { useAppDispatch, useAppSelector } from '../../core/store/appStore';
import { addBreadcrumbs, resetBreadcrumbs } from '../../core/store/historySlice';
import { setBottomMenuValue, showBottomMenu } from '../../core/store/uiSlice';
import { browserStep } from '../../shell/screen/screenEntries';
import { HomeLogo } from '../../shell/top-bar/HomeLogo';
import { TopBar } from '../../shell/top-bar/TopBar';
import { fetchEverydayScreensWhenIdle } from '../everydayScreens';
import { HomeNews } from './HomeNews';

const SendMessageButton = lazyComponent(
  async () => (await import('../../content/messages/writing/SendMessageButton')).SendMessageButton,
);

/** Where the day starts, and where the screen history starts anew. */
export function HomeScreen() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { messaging, newsfeed } = useAppSelector((state) => state.user.config);

  // biome-ignore lint/correctness/useExhaustiveDependencies: at each display, not at each change of language
  useEffect(() => {
    dispatch(resetBreadcrumbs());
    dispatch(addBreadcrumbs({ title: t('home'), path: '/', step: browserStep() }));
    dispatch(setBottomMenuValue(t('home')));
    dispatch(showBottomMenu(true));
  }, []);

  useEffect(fetchEverydayScreensWhenIdle, []);

  return (
    <div data-testid="home-screen">
      <TopBar
        hideBackButton
        settingsAvatar
        showSynchronisation={localStorage.getItem('app-mode') === 'offline'}
        customLeftArea={<HomeLogo />}
      />
      <HomeGreeting />
      <Suspense>{messaging.showModule && <SendMessageButton />}</Suspense>
      {newsfeed.showModule && <HomeNews />}
    </div>
  );
}

function HomeGreeting() {
  const { t } = useTranslation();
  const firstName = useAppSelector((state) => state.user.user?.['first-name']);
  return (
    <Box sx={{ p: '2rem 1.5rem', color: '#fff', background: 'linear-gradient(110deg, var(--primary), var(--info))' }}>
      <Typography variant="h1" sx={{ color: 'inherit' }}>
        {t('home-greeting', { name: firstName ?? '' })}
      </Typography>
      <Typography sx={{ mt: '0.5rem', color: 'inherit' }}>{t('home-tagline')}</Typography>
    </Box>
  );
}
