import ArrowIcon from '@mui/icons-material/ArrowForward';
import Button from '@mui/material/Button';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import type { VisitRecord } from '../../core/records/visit';
import { pathPart } from '../../core/server/urls';
import { formatDayMonthYear } from '../../core/values/dates';
import { useVisitTypeLabel } from '../../customers/activities/visits/visitLabels';
import { authorText, VisitStatus } from '../../customers/activities/visits/visitStatus';
import { eventTimeRange, withEventTimes } from '../events/agendaEvent';
import { marksOf } from '../events/EventMarks';
import { DayField, FormError } from '../events/eventFields';
import { eventTimeText } from '../events/useEventLabels';
import { minutesBetween } from '../time/dayTimes';
import { useTimesOf } from '../time/useVisitTimes';
import { VisitTimeFields } from '../visit-form/VisitTimeFields';
import {
  AuthorSection,
  EditingButtons,
  type EditingProps,
  type EventPopoverProps,
  NoteSection,
  PopoverFrame,
  ReadingButtons,
} from './PopoverFrame';

export interface VisitPopoverLook {
  /** Also shows customer, length and note, for which a calendar's card has no room. */
  isDetailed?: boolean;
  hideVisitFileBtn?: boolean;
}

/** "45 min", "1h", "1h30" */
const shortLength = (minutes: number) =>
  minutes < 60 ? `${minutes} min` : `${Math.floor(minutes / 60)}h${minutes % 60 || ''}`;

/** Shows a visit, with a button that opens its screen. The visit can be moved and deleted here. */
export function VisitPopover(props: EventPopoverProps<VisitRecord> & VisitPopoverLook) {
  const { event: visit, isDetailed, hideVisitFileBtn, onChange, onDelete, anchor, onClose } = props;
  const { t } = useTranslation();
  const [isEditing, setIsEditing] = useState(false);
  const canEdit = Boolean(visit['@can-modify']);
  const save = (changed: VisitRecord) => {
    void onChange(changed);
    onClose();
  };

  return (
    <PopoverFrame kind="visit" anchor={anchor} onClose={onClose}>
      {isDetailed && <strong>{visit.resource?.name}</strong>}
      {isEditing ? (
        <VisitEditing event={visit} onSave={save} onCancel={() => setIsEditing(false)} />
      ) : (
        <>
          {!hideVisitFileBtn && (
            <Button
              component={Link}
              to={`/customer-interaction/${pathPart(visit['id-resource'])}`}
              variant="contained"
              disableElevation
              fullWidth
              endIcon={<ArrowIcon />}
              sx={{ minHeight: 44, marginTop: '0.5rem' }}
            >
              {t('visit-file')}
            </Button>
          )}
          <VisitFacts visit={visit} isDetailed={isDetailed} />
          <ReadingButtons
            event={visit}
            canEdit={canEdit}
            canDelete={
              canEdit && visit['@can-delete'] !== false && Number(visit['cll-status']) !== VisitStatus.Transmitted
            }
            onEdit={() => setIsEditing(true)}
            onDeleted={() => onDelete?.(visit)}
          />
        </>
      )}
    </PopoverFrame>
  );
}

function VisitFacts({ visit, isDetailed }: { visit: VisitRecord; isDetailed?: boolean }) {
  const { t } = useTranslation();
  const typeLabel = useVisitTypeLabel(visit);
  const { start, end } = eventTimeRange(visit);
  const length = minutesBetween(start, end);
  const marks = marksOf(visit);
  return (
    <>
      <section>
        <strong>{formatDayMonthYear(visit['cll-date'])}</strong>
        <div>{eventTimeText(visit)}</div>
        {isDetailed && length > 0 && <div className="label">{`${t('duration')} ${shortLength(length)}`}</div>}
      </section>
      {marks.length > 0 && (
        <section>
          {marks.map(({ field, text, Icon, color }) => (
            <div key={field} style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
              <Icon style={{ color, fontSize: '1.125rem' }} />
              {t(text)}
            </div>
          ))}
        </section>
      )}
      <section style={{ display: 'flex', justifyContent: 'space-between', gap: '1rem' }}>
        <span className="label">{t('type')}</span>
        {typeLabel}
      </section>
      <AuthorSection label={t(authorText(visit['cll-status']))} event={visit} />
      {isDetailed && <NoteSection label={t('note')} note={visit['cll-note']} />}
    </>
  );
}

function VisitEditing({ event: visit, onSave, onCancel }: EditingProps<VisitRecord>) {
  const { t } = useTranslation();
  const times = useTimesOf(visit);
  return (
    <>
      <DayField label={t('date')} value={times.start} changed={times.setDay} />
      <VisitTimeFields times={times} />
      <FormError text={times.error} />
      <EditingButtons
        canSave={!times.error}
        onCancel={onCancel}
        onSave={() => onSave(times.chosen ? withEventTimes(visit, times.chosen) : visit)}
      />
    </>
  );
}
