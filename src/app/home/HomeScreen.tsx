import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useOnChange } from '../../core/page/useOnChange';
import { useAppDispatch, useAppSelector } from '../../core/store/appStore';
import { addBreadcrumbs, resetBreadcrumbs } from '../../core/store/historySlice';
import { setBottomMenuValue, showBottomMenu } from '../../core/store/uiSlice';
import { browserStep } from '../../shell/screen/screenEntries';
import { HomeLogo } from '../../shell/top-bar/HomeLogo';
import { TopBar } from '../../shell/top-bar/TopBar';
import { fetchEverydayScreensWhenIdle } from '../screens/everydayScreens';
import { HomeDashboard } from './HomeDashboard';

/** The screen on which the day starts. Opening it begins a new screen history. */
export function HomeScreen() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const usrUid = useAppSelector((state) => state.user.usrUid);

  // Runs at each display, but not at each change of language.
  useOnChange([], () => {
    dispatch(resetBreadcrumbs());
    dispatch(addBreadcrumbs({ title: t('home'), path: '/', step: browserStep() }));
    dispatch(setBottomMenuValue(t('home')));
    dispatch(showBottomMenu(true));
  });

  // Runs after the effects of the dashboard, which send its requests and start its downloads.
  useEffect(fetchEverydayScreensWhenIdle, []);

  return (
    <div data-testid="home-screen">
      <TopBar
        hideBackButton
        settingsAvatar
        displayNotifications
        showSynchronisation={localStorage.getItem('app-mode') === 'offline'}
        customLeftArea={<HomeLogo />}
      />
      {usrUid && <HomeDashboard key={usrUid} usrUid={usrUid} />}
    </div>
  );
}
