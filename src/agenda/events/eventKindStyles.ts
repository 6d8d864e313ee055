import TaskIcon from '@mui/icons-material/AssignmentTurnedInOutlined';
import { lookOf, ResourceKind } from '../../controls/pictures/recordKinds';

/** The icon and the colour that stand for visits and for tasks. */
export const eventKindStyles = {
  task: { Icon: TaskIcon, color: 'var(--tasks-color)' },
  visit: { Icon: lookOf(ResourceKind.Visit).Glyph, color: lookOf(ResourceKind.Visit).color },
};
