import FilterListIcon from '@mui/icons-material/FilterList';
import ButtonBase from '@mui/material/ButtonBase';
import Chip from '@mui/material/Chip';
import Switch from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { ListFilterChipRow } from '../../controls/filters/FilterChips';
import { DividedListRow } from '../../controls/lists/ListRows';
import { AnchoredSheet, dimmedSheet } from '../../controls/sheets/BottomSheet';
import { SheetTitleBar } from '../../controls/sheets/SheetTitleBars';
import { type LineFlag, withFlag } from '../collections/lines/lineFilters';

/** The filters on offer. Their names are their text keys. */
const switches: LineFlag[] = ['isReferenced', 'isMandatory', 'isStrategy', 'isPreOrder', 'isMessing', 'isShortage'];

interface FiltersProps {
  /** The filters that are on. */
  flags: readonly LineFlag[];
  setFlags: (flags: LineFlag[]) => void;
}

const FilterButton = styled(ButtonBase)({
  gap: '0.25rem',
  minHeight: 44,
  padding: '0 0.5rem',
  borderRadius: 8,
  color: 'var(--text-primary)',
  fontFamily: 'inherit',
  fontSize: '0.875rem',
});

const Count = styled('span')({
  width: 20,
  borderRadius: '50%',
  background: 'var(--action)',
  color: '#fff',
  fontSize: '0.75rem',
  lineHeight: '20px',
});

/** The button of the header, and its sheet of switches. */
export function CollectionFilters({ flags, setFlags }: FiltersProps) {
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<Element | null>(null);
  const close = () => setAnchor(null);
  const isActive = flags.length > 0;
  return (
    <>
      <FilterButton
        aria-haspopup="dialog"
        onClick={(event) => setAnchor(event.currentTarget)}
        style={{ background: isActive ? 'var(--blue-selection)' : '#fff' }}
      >
        <FilterListIcon fontSize="small" />
        {t('filtres')} {isActive && <Count data-testid="total-filter">{flags.length}</Count>}
      </FilterButton>
      {anchor && (
        <AnchoredSheet {...dimmedSheet(400)} anchorRef={anchor} modalClosed={close}>
          <SheetTitleBar title={t('filtres')} close={close} clearData={() => setFlags([])} />
          {switches.map((flag) => (
            <DividedListRow key={flag} as="label" $divider>
              {t(flag)}
              <Switch checked={flags.includes(flag)} onChange={(_, isOn) => setFlags(withFlag(flags, flag, isOn))} />
            </DividedListRow>
          ))}
          <div style={{ paddingTop: '1rem', textAlign: 'right' }}>
            <AppButton disabled={!isActive} onClick={close}>
              {t('display-results')}
            </AppButton>
          </div>
        </AnchoredSheet>
      )}
    </>
  );
}

/** The filters that are on, each as a chip that removes it. */
export function CollectionFilterChips({ flags, setFlags }: FiltersProps) {
  const { t } = useTranslation();
  if (flags.length === 0) return null;
  return (
    <ListFilterChipRow $paddingBottom="0.5rem" style={{ paddingInline: '0.75rem' }}>
      {switches
        .filter((flag) => flags.includes(flag))
        .map((flag) => (
          <li key={flag}>
            <Chip
              size="small"
              variant="outlined"
              label={t(flag)}
              onDelete={() => setFlags(withFlag(flags, flag, false))}
            />
          </li>
        ))}
    </ListFilterChipRow>
  );
}
