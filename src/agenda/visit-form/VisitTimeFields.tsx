import { useTranslation } from 'react-i18next';
import { FieldPair, TimeField } from '../events/eventFields';
import type { VisitTimes } from '../time/useVisitTimes';
import { DurationField } from './DurationField';

/** Start, end and length of a visit. */
export function VisitTimeFields({ times }: { times: VisitTimes }) {
  const { t } = useTranslation();
  return (
    <>
      <FieldPair>
        <TimeField label={t('beginning')} value={times.start} changed={times.setStart} />
        <TimeField label={t('end')} value={times.end} changed={times.setEnd} />
      </FieldPair>
      <DurationField duration={times.duration} setDuration={times.setDuration} />
    </>
  );
}
