import { useTranslation } from 'react-i18next';
import { isOrderedDateRange, type Period } from '../../core/values/periodPresets';
import { AppButton } from '../buttons/AppButton';
import { FormInput } from '../forms/FormInput';
import { DividedListRow } from '../lists/ListRows';

/** A period while it is typed: a cleared date is null. */
export type PeriodDraft = { [Side in keyof Period]: Date | null };

interface CustomPeriodProps {
  draft: PeriodDraft;
  changed: (draft: PeriodDraft) => void;
  search: (period: Period) => void;
  disableFuture?: boolean;
}

/** Two dates to choose a period by. */
export function CustomPeriod({ draft, changed, search, disableFuture }: CustomPeriodProps) {
  const { t } = useTranslation();
  const dateInput = (side: keyof Period, label: string, noFuture?: boolean) => (
    <DividedListRow role="group" aria-label={label}>
      {label}
      <div style={{ width: '9rem' }}>
        <FormInput
          inputType="date"
          variant="standard"
          customMargin="0"
          value={draft[side]}
          changed={(date: Date | null) => changed({ ...draft, [side]: date })}
          disableFuture={noFuture}
        />
      </div>
    </DividedListRow>
  );
  return (
    <>
      {dateInput('startDate', t('start-date'))}
      {dateInput('endDate', t('end-date'), disableFuture)}
      <div style={{ display: 'flex', justifyContent: 'center', marginTop: '0.5rem' }}>
        <AppButton
          disabled={!isOrderedDateRange(draft.startDate, draft.endDate)}
          onClick={() => search(draft as Period)}
        >
          {t('search')}
        </AppButton>
      </div>
    </>
  );
}
