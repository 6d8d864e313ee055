import { kindSquare } from '../../controls/pictures/RecordKindIcon';
import { eventKindStyles } from './eventKindStyles';

/** The glyph of a visit or a task, in white on its colour. */
export function EventKindIcon({ kind }: { kind: keyof typeof eventKindStyles }) {
  const { Icon, color } = eventKindStyles[kind];
  return <Icon style={{ ...kindSquare, boxSizing: 'border-box', flex: 'none', color: '#fff', background: color }} />;
}
