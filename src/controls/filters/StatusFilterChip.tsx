import { useTranslation } from 'react-i18next';
import { ChoiceList } from '../lists/ChoiceList';
import { SheetTitleBar } from '../sheets/SheetTitleBars';
import { FilterSheetChip, type FilterSheetState } from './FilterChips';

interface FilterOption<Value = number> {
  value: Value;
  label: string;
}

interface StatusFilterChipProps<Value> extends FilterSheetState {
  /** 0 means that no status is chosen. */
  value: Value | 0;
  options: FilterOption<Value>[];
  changed: (value: Value | 0) => void;
  noMarginBottom?: boolean;
}

/** Narrows a list to one status. */
export function StatusFilterChip<Value>({ value, options, changed, ...sheet }: StatusFilterChipProps<Value>) {
  const { t } = useTranslation();
  const close = () => sheet.setShowAdvancedResearch(false);
  const choose = (chosen: Value | 0) => {
    changed(chosen);
    close();
  };
  const chosen = options.find((option) => option.value === value);
  return (
    <FilterSheetChip {...sheet} label={(value && chosen?.label) || t('status')} active={Boolean(value)}>
      <SheetTitleBar title={t('filter-by-status')} clearData={() => choose(0)} close={close} />
      <ChoiceList options={options} value={value} choose={choose} />
    </FilterSheetChip>
  );
}
