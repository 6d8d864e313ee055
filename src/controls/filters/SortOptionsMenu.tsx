import SwapVertIcon from '@mui/icons-material/SwapVert';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ChoiceList } from '../lists/ChoiceList';
import { SheetTitleBar } from '../sheets/SheetTitleBars';
import { FilterSheetChip } from './FilterChips';

export interface SortOption {
  /** Fields as the server sorts by them, with "," between them and "-" before a descending one. */
  value: string;
  label: string;
  detail?: string;
}

interface SortOptionsMenuProps {
  sortOptions: SortOption[];
  value: string;
  changed: (value: string) => void;
  zIndex?: number;
}

const SortIcon = styled(SwapVertIcon)({ fontSize: 18 });

/** A chip with the order of a list, and the sheet with the other ones. */
export function SortOptionsMenu({ sortOptions, value, changed, zIndex }: SortOptionsMenuProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <FilterSheetChip
      label={sortOptions.find((option) => option.value === value)?.label ?? ''}
      active={false}
      noMarginBottom
      Icon={SortIcon}
      zIndex={zIndex}
      showAdvancedResearch={isOpen}
      setShowAdvancedResearch={setIsOpen}
    >
      <SheetTitleBar title={t('sort-by')} close={close} hideDeleteBtn />
      <ChoiceList
        options={sortOptions}
        value={value}
        choose={(chosen) => {
          changed(chosen);
          close();
        }}
      />
    </FilterSheetChip>
  );
}
