import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FilterSheetChip } from '../../../controls/filters/FilterChips';
import { ChoiceList } from '../../../controls/lists/ChoiceList';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { SheetTitleBar } from '../../../controls/sheets/SheetTitleBars';
import type { CustomerBags } from '../../bags/useCustomerBags';

interface CustomerBagMenuProps {
  lists: CustomerBags;
  /** The `id-resource` of the chosen list. */
  customerBag: string | undefined;
  setCustomerBag: (id: string | undefined) => void;
  zIndex?: number;
}

/** The chip that filters customers by one of the user's own lists. */
export function CustomerBagMenu({ lists, customerBag, setCustomerBag, zIndex }: CustomerBagMenuProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const choose = (id: string | undefined) => {
    setIsOpen(false);
    if (id !== customerBag) setCustomerBag(id);
  };
  const options = lists.bags.map((bag) => ({ value: bag['id-resource'], label: bag.name }));

  return (
    <FilterSheetChip
      label={options.find(({ value }) => value === customerBag)?.label ?? t('my-lists')}
      active={customerBag !== undefined}
      noMarginBottom
      zIndex={zIndex}
      showAdvancedResearch={isOpen}
      setShowAdvancedResearch={setIsOpen}
    >
      <SheetTitleBar
        title={t('my-lists')}
        close={() => setIsOpen(false)}
        clearData={() => choose(undefined)}
        disableDeleteBtn={options.length === 0}
      />
      {lists.failure && <LoadFailure failure={lists.failure} retry={lists.load} />}
      {lists.isLoading && <ListSkeleton count={5} />}
      {options.length > 0 && <ChoiceList options={options} value={customerBag} choose={choose} />}
      {!lists.failure && !lists.isLoading && options.length === 0 && (
        <EmptyState label={t('no-list')} icone={ResourceKind.List} />
      )}
    </FilterSheetChip>
  );
}
