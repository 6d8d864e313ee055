import ChevronRight from '@mui/icons-material/ChevronRight';
import { keyframes, styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatDayMonthYear } from '../../core/values/dates';
import {
  type ActivityDateFilter,
  activityPresets,
  type MediaDateFilter,
  mediaPresets,
  type Period,
  type PeriodPreset,
} from '../../core/values/periodPresets';
import { ChoiceRow, MenuRow } from '../lists/ListRows';
import { SheetEntries } from '../sheets/SheetList';
import { SheetBackTitleBar, SheetTitleBar } from '../sheets/SheetTitleBars';
import { CustomPeriod, type PeriodDraft } from './CustomPeriod';
import { DateFilterChipWrapper, FilterSheetChip, type FilterSheetState } from './FilterChips';

interface PeriodChipProps<Filter> extends FilterSheetState {
  advancedFilter: Filter;
  /** The chip's label, such as the chosen period. */
  chipText: string;
  setChipText?: (text: string) => void;
  chipActive: boolean;
  setChipActive?: (active: boolean) => void;
  noMarginBottom?: boolean;
  /** Refuses an end date after today. */
  disableFuture?: boolean;
}

interface PeriodFilterChipProps<Filter> extends PeriodChipProps<Filter> {
  presets: PeriodPreset<Filter>[];
  /** Stores the new filter in the screen and loads its list. */
  submit: (filter: Filter) => void;
}

const fadeIn = keyframes({ from: { opacity: 0 }, to: { opacity: 1 } });
const Step = styled('div')({ animation: `${fadeIn} 0.1s ease-out` });

function PeriodFilterChip<Filter extends Period>({
  advancedFilter,
  presets,
  submit,
  chipText,
  setChipText,
  chipActive,
  setChipActive,
  noMarginBottom,
  disableFuture,
  ...sheet
}: PeriodFilterChipProps<Filter>) {
  const { t } = useTranslation();
  const [isCustomStep, setIsCustomStep] = useState(false);
  const isCustom = !Object.values(advancedFilter).includes(true);
  const { startDate, endDate } = advancedFilter;
  // A typed period stays until the screen's filter changes.
  const filterId = `${isCustom} ${Number(startDate)} ${Number(endDate)}`;
  const [typed, setTyped] = useState<{ filterId: string; draft: PeriodDraft }>();
  const today = new Date(new Date().setHours(0, 0, 0, 0));
  const untouched = isCustom ? { startDate, endDate } : { startDate: today, endDate: today };
  const rangeText = ({ startDate, endDate }: Period) =>
    `${formatDayMonthYear(startDate)} ${t('to')} ${formatDayMonthYear(endDate)}`;

  function choose(filter: Period, text: string) {
    submit(filter as Filter);
    sheet.setShowAdvancedResearch(false);
    setChipText?.(text);
    setChipActive?.(true);
  }

  function choosePreset({ flag, text, period }: PeriodPreset<Filter>) {
    const [startDate, endDate] = period(new Date());
    choose({ [flag]: true, startDate, endDate } as Period, t(text));
  }

  const latest = presets.find(({ flag }) => flag === 'lastActivities');
  return (
    <FilterSheetChip
      {...sheet}
      label={chipText}
      active={chipActive}
      noMarginBottom={noMarginBottom}
      Wrapper={DateFilterChipWrapper}
    >
      {isCustomStep ? (
        <Step key="dates">
          <SheetBackTitleBar title={t('filter-by-date')} back={() => setIsCustomStep(false)} />
          <CustomPeriod
            draft={typed?.filterId === filterId ? typed.draft : untouched}
            changed={(draft) => setTyped({ filterId, draft })}
            disableFuture={disableFuture}
            search={(period) => choose(period, rangeText(period))}
          />
        </Step>
      ) : (
        <Step key="presets">
          <SheetTitleBar
            title={t('filter-by-date')}
            clearData={() => latest && choosePreset(latest)}
            close={() => sheet.setShowAdvancedResearch(false)}
          />
          <SheetEntries>
            {presets.map((preset) => (
              <ChoiceRow
                key={preset.text}
                label={t(preset.text)}
                chosen={Boolean(advancedFilter[preset.flag])}
                onClick={() => choosePreset(preset)}
                $divider
                $dividerHeight={preset.endsGroup ? '2px' : '1px'}
              />
            ))}
            <MenuRow onClick={() => setIsCustomStep(true)}>
              <span style={{ fontWeight: isCustom ? 600 : 400 }}>{t('dates')}</span>
              <span style={{ flex: 1, textAlign: 'end', color: 'var(--text-tertiary)' }}>
                {isCustom && rangeText(advancedFilter)}
              </span>
              <ChevronRight sx={{ fontSize: 18 }} />
            </MenuRow>
          </SheetEntries>
        </Step>
      )}
    </FilterSheetChip>
  );
}

interface MediaDateFilterChipProps extends PeriodChipProps<MediaDateFilter> {
  setAdvancedFilter: (filter: MediaDateFilter) => void;
  applyAdvancedFilter?: (filter: MediaDateFilter, page: number) => void;
}

/** Narrows pictures to a period. */
export function MediaDateFilterChip({ setAdvancedFilter, applyAdvancedFilter, ...chip }: MediaDateFilterChipProps) {
  const submit = (filter: MediaDateFilter) => {
    setAdvancedFilter(filter);
    applyAdvancedFilter?.(filter, 0);
  };
  return <PeriodFilterChip {...chip} presets={mediaPresets} submit={submit} />;
}

interface ActivityDateFilterChipProps extends PeriodChipProps<ActivityDateFilter> {
  advancedFilterAll: (filter: ActivityDateFilter, none: null) => void;
  applyAdvancedFilter?: (filter: ActivityDateFilter) => void;
  /** Offers the coming year as a period. */
  showToCome?: boolean;
}

/** Narrows a customer's or visit's activities to a period. */
export function ActivityDateFilterChip({
  advancedFilterAll,
  applyAdvancedFilter,
  showToCome,
  ...chip
}: ActivityDateFilterChipProps) {
  const submit = (filter: ActivityDateFilter) => {
    advancedFilterAll(filter, null);
    applyAdvancedFilter?.(filter);
  };
  const presets = activityPresets.filter(({ flag }) => flag !== 'toCome' || showToCome);
  return <PeriodFilterChip {...chip} presets={presets} submit={submit} />;
}
