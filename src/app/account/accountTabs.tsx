import { type ComponentType, Suspense } from 'react';
import { lazyComponent } from '../../controls/lazyComponent';
import { useAppSelector } from '../../core/store/appStore';
import { CustomerBagSection } from '../../customers/bags/CustomerBagSection';
import { GeneralSettings } from './GeneralSettings';
import { NotificationSettings } from './NotificationSettings';
import { ChangePasswordForm } from './password/ChangePasswordForm';
import { SettingsTab, type SettingsTabProps } from './settingsTab';

const ProductsHomeSection = lazyComponent(
  async () => (await import('../../orders/products-home/ProductsHomeSection')).ProductsHomeSection,
);

export interface AccountTab {
  tab: SettingsTab;
  /** The key of the label's text. */
  label: string;
  testId: string;
  Content: ComponentType<SettingsTabProps>;
  needsSignIn?: boolean;
  /** Shown only while this part of the app is switched on. */
  module?: 'notification';
  /** Shows the section below the caption "my-lists". */
  isList?: boolean;
}

/** The sections of the account, in the order of its menu. */
const accountTabs: AccountTab[] = [
  { tab: SettingsTab.settings, label: 'settings', testId: 'settings-menu-settings', Content: GeneralSettings },
  {
    tab: SettingsTab.password,
    label: 'password',
    testId: 'settings-menu-password',
    Content: ({ showSettings }) => <ChangePasswordForm onCancel={showSettings} />,
    needsSignIn: true,
  },
  {
    tab: SettingsTab.notification,
    label: 'notifications',
    testId: 'settings-menu-notification',
    Content: NotificationSettings,
    module: 'notification',
  },
  {
    tab: SettingsTab.customerLists,
    label: 'customers',
    testId: 'settings-menu-customer-lists',
    Content: CustomerBagSection,
    needsSignIn: true,
    isList: true,
  },
  {
    tab: SettingsTab.products,
    label: 'Products',
    testId: 'settings-menu-products',
    Content: (props) => (
      <Suspense>
        <ProductsHomeSection {...props} />
      </Suspense>
    ),
    needsSignIn: true,
    isList: true,
  },
];

/** The sections of the account that the user may open now. */
export function useAccountTabs(): AccountTab[] {
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.token));
  const config = useAppSelector((state) => state.user.config);
  return accountTabs.filter(
    ({ needsSignIn, module }) => (isSignedIn || !needsSignIn) && (!module || config[module].showModule),
  );
}
