import Breadcrumbs from '@mui/material/Breadcrumbs';
import ButtonBase from '@mui/material/ButtonBase';
import { useTranslation } from 'react-i18next';
import type { ProductFamilyRecord } from '../../../core/records/product';
import { useAppSelector } from '../../../core/store/appStore';
import { familyPath } from './familyPath';
import type { FamilyChoice } from './useFamilyChoice';

const link = {
  font: 'inherit',
  color: 'var(--text-link)',
  '&::after': { content: '""', position: 'absolute', inset: '-12px 0' },
} as const;

/** The path from the catalogue down to the family on display. A tap on a family above it leads back there. */
export function FamilyPathBar({ choice }: { choice: FamilyChoice }) {
  const { t } = useTranslation();
  const catalog = useAppSelector(({ user }) => user.selectedPrdCatalog);
  if (!catalog) return null;
  const path = familyPath(catalog.families, choice.family);

  const goUp = (family: ProductFamilyRecord) => {
    choice.setSelected([family['id-resource']]);
    choice.setSelectedSubFamily(family);
  };

  return (
    <Breadcrumbs
      separator="›"
      maxItems={Number.MAX_SAFE_INTEGER}
      aria-label={t('families')}
      sx={{ minWidth: 0, fontSize: '0.875rem !important', color: 'var(--text-secondary)' }}
    >
      <span>{catalog.name}</span>
      {path.map((family) =>
        family === path.at(-1) ? (
          <b key={family['id-resource']} aria-current="location">
            {family.name}
          </b>
        ) : (
          <ButtonBase key={family['id-resource']} onClick={() => goUp(family)} sx={link}>
            {family.name}
          </ButtonBase>
        ),
      )}
    </Breadcrumbs>
  );
}
