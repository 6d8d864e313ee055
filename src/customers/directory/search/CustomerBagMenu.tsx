import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FilterSheetChip } from '../../../controls/filters/FilterChips';
import { ChoiceList } from '../../../controls/lists/ChoiceList';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { SheetTitleBar } from '../../../controls/sheets/SheetTitleBars';
import type { CustomerBagRecord } from '../../bags/customerBagRecord';

interface CustomerBagMenuProps {
  listBag: CustomerBagRecord[];
  /** The lists are on their way. */
  loading: boolean;
  /** `id-resource` of the chosen list. */
  customerBag: string | undefined;
  setCustomerBag: (id: string | undefined) => void;
  zIndex?: number;
}

/** A chip that narrows the customers to one of the user's own lists. */
export function CustomerBagMenu({ listBag, loading, customerBag, setCustomerBag, zIndex }: CustomerBagMenuProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const choose = (id: string | undefined) => {
    setIsOpen(false);
    if (id !== customerBag) setCustomerBag(id);
  };
  const options = listBag.map((bag) => ({ value: bag['id-resource'], label: bag.name }));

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
      {loading ? (
        <ListSkeleton count={5} />
      ) : options.length > 0 ? (
        <ChoiceList options={options} value={customerBag} choose={choose} />
      ) : (
        <EmptyState label={t('no-list')} icone={ResourceKind.List} />
      )}
    </FilterSheetChip>
  );
}
