import ChevronRightIcon from '@mui/icons-material/ChevronRight';
import FilterListIcon from '@mui/icons-material/FilterList';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { DateFilterChipWrapper, FilterSheetChip } from '../../controls/filters/FilterChips';
import { ChoiceList } from '../../controls/lists/ChoiceList';
import { EmptyState } from '../../controls/lists/EmptyState';
import { tintUnderMouse } from '../../controls/lists/underMouse';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { SheetTitleBar } from '../../controls/sheets/SheetTitleBars';
import { pathPart } from '../../core/server/urls';
import { useAppSelector } from '../../core/store/appStore';
import { type TimeLineFilter, timeLineChoiceOf, timeLineChoices } from './catalogTimeLine';

/** The filter of the catalogues, which the account screen keeps for when the user comes back. */
export interface TimeLineProps {
  advancedFilterTimeLine?: TimeLineFilter;
  setAdvancedFilterTimeLine: (filter: TimeLineFilter) => void;
}

const CatalogRow = styled(Link)({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  minHeight: 56,
  padding: '0 0.5rem',
  borderBottom: '1px solid #d3d3d3',
  fontWeight: 700,
  color: 'var(--text-primary)',
  textDecoration: 'none',
  ...tintUnderMouse,
});

/** The catalogues in progress, past, to come, or all of them. */
export function CatalogList(props: TimeLineProps) {
  const all = useAppSelector(({ user }) => user.prdCatTree);
  const catalogs = Object.values(all).filter(timeLineChoiceOf(props.advancedFilterTimeLine).holds);
  return (
    <div style={{ width: '100%', maxWidth: '50rem', margin: '0 auto' }}>
      <CatalogStatusFilter {...props} />
      {catalogs.length === 0 && <EmptyState icone={ResourceKind.Catalog} />}
      {catalogs.map(({ 'prdcg-uid': uid, name }) => (
        <CatalogRow key={uid} to={`/products/catalog/${pathPart(uid)}`}>
          {name}
          <ChevronRightIcon sx={{ color: 'var(--text-tertiary)' }} />
        </CatalogRow>
      ))}
    </div>
  );
}

function CatalogStatusFilter({ advancedFilterTimeLine, setAdvancedFilterTimeLine }: TimeLineProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const chosen = timeLineChoiceOf(advancedFilterTimeLine);
  return (
    <FilterSheetChip
      label={t(chosen.text)}
      active
      Icon={FilterListIcon}
      Wrapper={DateFilterChipWrapper}
      showAdvancedResearch={isOpen}
      setShowAdvancedResearch={setIsOpen}
    >
      <SheetTitleBar title={t('filter')} close={() => setIsOpen(false)} hideDeleteBtn />
      <ChoiceList
        options={timeLineChoices.map(({ name, text }) => ({ value: name, label: t(text) }))}
        value={chosen.name}
        choose={(name) => {
          setAdvancedFilterTimeLine({ [name]: true });
          setIsOpen(false);
        }}
      />
    </FilterSheetChip>
  );
}
