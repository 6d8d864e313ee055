import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { asList } from '../../core/lists/recordLists';
import { Screen } from '../../shell/screen/Screen';
import { CustomerBagListPanel } from './CustomerBagListPanel';
import { useCustomerBags } from './useCustomerBags';

/** The user's customer lists on a screen of their own. */
export function CustomerBagListScreen() {
  const { t } = useTranslation();
  const lists = useCustomerBags(false);
  const { bags, load } = lists;
  const title = t('customer-bag-param');
  const entry = useMemo(() => ({ title, customerBagList: asList(bags) }), [title, bags]);
  return (
    <Screen
      title={title}
      hideBottomMenu
      hideSettings
      greyBg
      minHeight="var(--below-header)"
      onFirstLoad={load}
      breadcrumbsState={entry}
      restoreFromBreadcrumb={() => void load()}
    >
      <CustomerBagListPanel lists={lists} />
    </Screen>
  );
}
