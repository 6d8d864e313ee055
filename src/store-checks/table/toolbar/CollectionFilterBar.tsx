import ButtonBase from '@mui/material/ButtonBase';
import Chip from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FilterChipWrapper, FilterSheetChip } from '../../../controls/filters/FilterChips';
import { ChoiceList } from '../../../controls/lists/ChoiceList';
import { SheetTitleBar } from '../../../controls/sheets/SheetTitleBars';
import { type LineFlag, withFlag } from '../../collections/lines/lineFilters';
import { noFilter, type TableViewProps } from '../tableView';
import { SidewaysRow } from './CollectionKpiBar';

/** Text keys of the filters by referencing. At most one of them is on. */
const referencingTexts: Partial<Record<LineFlag, string>> = {
  isReferenced: 'referenceds',
  isMandatory: 'mandatories',
  isOptionale: 'optionals',
  isNotReferenced: 'notReferenceds',
};

/** The filters that can be combined. Their names are their text keys. */
const toggles: LineFlag[] = ['isStrategy', 'isPreOrder', 'isMessing', 'isShortage'];

const ResetLink = styled(ButtonBase)({
  minHeight: 44,
  color: 'var(--text-link)',
  fontFamily: 'inherit',
  fontSize: '0.8125rem',
  textDecoration: 'underline',
  '&:hover': { color: 'var(--primary)' },
});

export const CountText = styled('span')({
  marginLeft: 'auto',
  color: 'var(--text-tertiary)',
  fontSize: '0.8125rem',
  whiteSpace: 'nowrap',
});

/** The chips that narrow a check by product. */
export function CollectionFilterBar({
  view: { flags },
  changeView,
  countText,
}: TableViewProps & { countText: string }) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const referencing = flags.find((flag) => flag in referencingTexts);
  const chooseReferencing = (...chosen: LineFlag[]) => {
    changeView({ flags: [...flags.filter((flag) => flag !== referencing), ...chosen] });
    setIsOpen(false);
  };

  return (
    <SidewaysRow style={{ flexShrink: 0 }}>
      <FilterSheetChip
        label={t((referencing && referencingTexts[referencing]) ?? 'referencing')}
        active={referencing !== undefined}
        noMarginBottom
        sheetWidth={380}
        showAdvancedResearch={isOpen}
        setShowAdvancedResearch={setIsOpen}
      >
        <SheetTitleBar title={t('referencing')} close={() => setIsOpen(false)} clearData={chooseReferencing} />
        <ChoiceList
          options={Object.entries(referencingTexts).map(([value, text]) => ({ value, label: t(text) }))}
          value={referencing}
          choose={(flag) => chooseReferencing(flag as LineFlag)}
        />
      </FilterSheetChip>
      {toggles.map((flag) => {
        const isSet = flags.includes(flag);
        const toggle = () => changeView({ flags: withFlag(flags, flag, !isSet) });
        return (
          <FilterChipWrapper key={flag} $active={isSet} $noMarginBottom>
            <Chip
              variant="outlined"
              label={t(flag)}
              aria-pressed={isSet}
              onClick={toggle}
              onDelete={isSet ? toggle : undefined}
              sx={{ height: 28, fontSize: '0.875rem', fontWeight: isSet ? 600 : 400, '&& svg': { color: '#fff' } }}
            />
          </FilterChipWrapper>
        );
      })}
      <ResetLink onClick={() => changeView(noFilter)}>{t('reset-all')}</ResetLink>
      <CountText>{countText}</CountText>
    </SidewaysRow>
  );
}
