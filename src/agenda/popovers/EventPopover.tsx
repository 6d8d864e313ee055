import { type AgendaEvent, eventKey, isTask } from '../events/agendaEvent';
import type { PopoverPlace } from './PopoverFrame';
import { TaskPopover } from './TaskPopover';
import { VisitPopover } from './VisitPopover';

interface EventPopoverProps extends PopoverPlace {
  event: AgendaEvent;
  isDetailed?: boolean;
  hideVisitFileBtn?: boolean;
  /** Answers whether the server took the change. */
  onChange: (changed: AgendaEvent) => Promise<boolean>;
  onDelete: (event: AgendaEvent) => void;
}

/** The pop-up of a visit or of a task, whichever was chosen. */
export const EventPopover = ({ event, onChange, onDelete, ...popover }: EventPopoverProps) =>
  isTask(event) ? (
    <TaskPopover key={eventKey(event)} {...popover} task={event} onUpdateTask={onChange} onDeleteTask={onDelete} />
  ) : (
    <VisitPopover key={eventKey(event)} {...popover} visit={event} onUpdateVisit={onChange} onDeleteVisit={onDelete} />
  );
