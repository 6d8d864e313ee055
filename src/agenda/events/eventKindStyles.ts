import TaskIcon from '@mui/icons-material/AssignmentTurnedInOutlined';
import { lookOf, ResourceKind } from '../../controls/pictures/recordKinds';

/** How the two kinds of event look at the head of the agenda's dialogs. */
export const eventKindStyles = {
  task: { Icon: TaskIcon, color: 'var(--tasks-color)' },
  visit: { Icon: lookOf(ResourceKind.Visit).Glyph, color: lookOf(ResourceKind.Visit).color },
};
