import CheckIcon from '@mui/icons-material/Check';
import MenuList from '@mui/material/MenuList';
import { useTranslation } from 'react-i18next';
import { MenuRow } from '../../../controls/lists/ListRows';
import { FamilySelector } from '../../products/families/FamilySelector';
import { orderCatalogs, type ProductSelection } from './useProductSelection';

interface SelectorProps {
  selection: ProductSelection;
  title: string;
}

/** Lets the user choose whose products are on offer: those of a family, or of a group of the model. */
export function OrderProductSelector({ selection, title }: SelectorProps) {
  const { choice, browsing, noCatalogMode } = selection;
  if (selection.selectedULGroup) return <SellingUnitGroupList selection={selection} title={title} />;
  return (
    <FamilySelector
      {...choice}
      {...orderCatalogs}
      title={title}
      setClose={selection.setIsSelectorOpen}
      orfModel={selection.orfModel}
      hideCatalogSelector={noCatalogMode}
      forcedFamilyTree={noCatalogMode ? (selection.forcedFamilyTree ?? []) : undefined}
      xTotalCount={browsing.totalCount}
      loadingProducts={browsing.isLoading}
    />
  );
}

function SellingUnitGroupList({ selection, title }: SelectorProps) {
  const { t } = useTranslation();
  const { ULGroups, selectedULGroup } = selection;
  return (
    <div style={{ padding: '0.75rem 1rem', background: '#fff' }}>
      <div style={{ textAlign: 'end', fontSize: '0.875rem', color: 'var(--text-tertiary)' }}>
        {ULGroups.length} {t('groups')}
      </div>
      <MenuList aria-label={title}>
        {ULGroups.map((group, index) => {
          const isSelected = group.id === selectedULGroup?.id;
          return (
            <MenuRow
              key={group.id}
              role="menuitemradio"
              aria-checked={isSelected}
              selected={isSelected}
              $divider={index < ULGroups.length - 1}
              onClick={() => {
                selection.setSelectedULGroup(group);
                selection.setIsSelectorOpen(false);
              }}
            >
              <span style={{ display: 'grid' }}>
                <span style={{ fontWeight: isSelected ? 600 : 400 }}>{group.name}</span>
                <small style={{ color: 'var(--text-tertiary)' }}>{group.note}</small>
              </span>
              {isSelected && <CheckIcon />}
            </MenuRow>
          );
        })}
      </MenuList>
    </div>
  );
}
