import TaskIcon from '@mui/icons-material/AssignmentTurnedInOutlined';
import { ResourceKind, recordKinds } from '../../controls/pictures/recordKinds';

/** How the two kinds of event look at the head of the agenda's dialogs. */
export const eventKindStyles = {
  task: { Icon: TaskIcon, color: 'var(--tasks-color)' },
  visit: { Icon: recordKinds[ResourceKind.Visit].Glyph, color: recordKinds[ResourceKind.Visit].color },
};
