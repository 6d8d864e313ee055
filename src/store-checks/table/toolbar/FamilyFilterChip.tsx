import FilterListIcon from '@mui/icons-material/FilterList';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { AppButton } from '../../../controls/buttons/AppButton';
import { FilterChipButton, FilterSheetChip } from '../../../controls/filters/FilterChips';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { SheetTitleBar } from '../../../controls/sheets/SheetTitleBars';
import type { ProductFamilyRecord } from '../../../core/records/product';
import { FamilyTreeView } from '../../../orders/products/families/FamilyTreeView';
import { ProductFamilyRow } from '../../../orders/products/families/ProductFamilyRow';
import type { AuditCatalog } from '../../shelf-lengths/LengthsPanel';

interface FamilyFilterChipProps {
  value?: ProductFamilyRecord;
  catalog: AuditCatalog;
  changed: (family?: ProductFamilyRecord) => unknown;
}

const FilterIcon = styled(FilterListIcon)({ fontSize: 18 });

const ChipButton = styled(FilterChipButton)({ gap: '0.25rem', '& .MuiChip-label': { maxWidth: 'min(15rem, 30vw)' } });

/** Narrows the lines to one family, of any level. */
export function FamilyFilterChip({ value, catalog, changed }: FamilyFilterChipProps) {
  const options = catalog.answer?.tree ?? [];
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const [top, setTop] = useState(value);
  const [pending, setPending] = useState(value);
  const [expanded, setExpanded] = useState<string[]>([]);

  const choose = (family?: ProductFamilyRecord) => {
    setIsOpen(false);
    changed(family);
  };
  const openTop = (family?: ProductFamilyRecord) => {
    setTop(family);
    setPending(family);
  };
  const clear = () => {
    openTop(undefined);
    choose(undefined);
  };

  return (
    <FilterSheetChip
      label={value?.name || t('family')}
      active={value !== undefined}
      noMarginBottom
      Button={ChipButton}
      Icon={FilterIcon}
      sheetWidth={useIsTablet() ? '50vw' : '100vw'}
      showAdvancedResearch={isOpen}
      setShowAdvancedResearch={setIsOpen}
    >
      <SheetTitleBar title={t('filter-by-family')} close={() => setIsOpen(false)} clearData={clear} />
      <div style={{ height: 'calc(85dvh - 170px)', overflowY: 'auto' }}>
        {catalog.failure && <LoadFailure failure={catalog.failure} retry={catalog.retry} />}
        {catalog.answer !== undefined && options.length === 0 && (
          <Typography sx={{ fontWeight: 700 }}>{t('no-families')}</Typography>
        )}
        {options.map((family) => {
          const isTop = family['id-resource'] === top?.['id-resource'];
          return (
            <div key={family['id-resource']}>
              <ProductFamilyRow
                family={family}
                selected={isTop}
                arrowDirection={isTop ? 'down' : 'right'}
                onClick={() => openTop(family)}
              />
              {isTop && (
                <FamilyTreeView
                  families={family.children ?? []}
                  {...{ expanded, setExpanded }}
                  selected={pending ? [pending['id-resource']] : []}
                  select={setPending}
                />
              )}
            </div>
          );
        })}
      </div>
      <div style={{ paddingTop: '0.5rem', textAlign: 'right' }}>
        <AppButton disabled={!pending} onClick={() => choose(pending)}>
          {t('select')}
        </AppButton>
      </div>
    </FilterSheetChip>
  );
}
