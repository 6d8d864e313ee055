import PriorityHigh from '@mui/icons-material/PriorityHigh';
import { useEnumText } from '../../core/enums/enumHooks';

/** The sign of an important note, with the name that the installation gives such notes. */
export function ImportantMark() {
  const label = useEnumText('CmrshntType', 1);
  return (
    <span style={{ display: 'inline-flex', alignItems: 'center', color: 'var(--action)' }}>
      <PriorityHigh style={{ fontSize: '1.25rem' }} />
      {label}
    </span>
  );
}
