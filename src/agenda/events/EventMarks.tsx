import AppointmentIcon from '@mui/icons-material/EventAvailable';
import ImportantIcon from '@mui/icons-material/PriorityHigh';
import { translator } from '../../core/translator';
import type { AgendaEvent } from './agendaEvent';
import { isTask } from './agendaEvent';

/** The two marks that a visit may have: important, and by appointment. */
export const visitMarks = [
  { field: 'cll-important', text: 'important-visit', Icon: ImportantIcon, color: 'var(--action)' },
  { field: 'cll-with-rdv', text: 'visit-with-appointement', Icon: AppointmentIcon, color: 'var(--text-primary)' },
] as const;

export const marksOf = (event: AgendaEvent) =>
  isTask(event) ? [] : visitMarks.filter(({ field }) => Number(event[field]));

/** The icons of a visit's marks, as cards show them. */
export function EventMarks({ event }: { event: AgendaEvent }) {
  const marks = marksOf(event);
  if (marks.length === 0) return null;
  return (
    <span className="marks" style={{ display: 'inline-flex', flex: 'none' }}>
      {marks.toReversed().map(({ field, text, Icon, color }) => (
        <Icon key={field} titleAccess={translator.t(text)} style={{ color, fontSize: '1.15em' }} />
      ))}
    </span>
  );
}
