import { type AgendaEvent, eventKey, isTask } from '../events/agendaEvent';
import type { EventPopoverProps } from './PopoverFrame';
import { TaskPopover } from './TaskPopover';
import { VisitPopover, type VisitPopoverLook } from './VisitPopover';

/** The pop-up of a visit or a task. */
export const EventPopover = ({ event, ...popover }: EventPopoverProps<AgendaEvent> & VisitPopoverLook) =>
  isTask(event) ? (
    <TaskPopover key={eventKey(event)} {...popover} event={event} />
  ) : (
    <VisitPopover key={eventKey(event)} {...popover} event={event} />
  );
