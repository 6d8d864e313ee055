import { useEffect, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAppDispatch } from '../../core/store/appStore';
import { showBottomMenu } from '../../core/store/uiSlice';
import type { TimeLineFilter } from '../../orders/products-home/catalogTimeLine';
import { Screen } from '../../shell/screen/Screen';
import { useAccountTabs } from './accountTabs';
import { SettingsLayout } from './layout/SettingsLayout';
import { SettingsTab } from './settingsTab';

/** The screen with the device's connection, the user's shelf, language and password, and his own lists. */
export function MyAccountScreen() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const tabs = useAccountTabs();
  const [activeTab, setActiveTab] = useState(SettingsTab.settings);
  const [advancedFilterTimeLine, setAdvancedFilterTimeLine] = useState<TimeLineFilter>();
  const entry = useMemo(
    () => ({ title: t('my-account'), activeTab, advancedFilterTimeLine }),
    [t, activeTab, advancedFilterTimeLine],
  );
  const shown = tabs.find(({ tab }) => tab === activeTab) ?? tabs[0];

  useEffect(
    () => () => {
      dispatch(showBottomMenu(true));
    },
    [dispatch],
  );

  const restore = (saved: typeof entry) => {
    setActiveTab(saved.activeTab ?? SettingsTab.settings);
    setAdvancedFilterTimeLine(saved.advancedFilterTimeLine);
  };

  return (
    <Screen
      title={t('my-account')}
      hideSettings
      hideBottomMenu
      fullWidth
      greyBg
      disablePaddingLeftRight
      breadcrumbsState={entry}
      restoreFromBreadcrumb={restore}
    >
      <SettingsLayout tabs={tabs} activeTab={shown?.tab} setActiveTab={setActiveTab}>
        {shown && (
          <shown.Content
            showSettings={() => setActiveTab(SettingsTab.settings)}
            advancedFilterTimeLine={advancedFilterTimeLine}
            setAdvancedFilterTimeLine={setAdvancedFilterTimeLine}
          />
        )}
      </SettingsLayout>
    </Screen>
  );
}
