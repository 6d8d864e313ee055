import Paper from '@mui/material/Paper';
import Popper from '@mui/material/Popper';
import { useBriselSelector } from '../store/briselStore';
import { selectSelectedMass, selectShelfById } from '../store/elementSelectors';
import { selectDragging } from '../store/selectors';
import { MassDetails } from './MassDetails';

/** What the selected mass is and how much space it takes, beside its shelf. */
export function MassDetailsPopper({ readOnly = false }: { readOnly?: boolean }) {
  const [, mass] = useBriselSelector(selectSelectedMass);
  const shelf = useBriselSelector(selectShelfById(mass?.shelfId));
  const isDragging = useBriselSelector(selectDragging);
  if (!mass || !shelf || isDragging) return null;

  return (
    <Popper
      // Another shelf is another place.
      key={shelf.uid}
      open
      anchorEl={() => document.getElementById(`merch-zone-${shelf.uid}`) ?? document.body}
      placement="right"
      modifiers={[{ name: 'offset', options: { offset: [0, 20] } }]}
      sx={{ zIndex: 'drawer' }}
    >
      <Paper elevation={12} sx={{ minWidth: '15rem', maxWidth: '20rem', overflow: 'hidden' }}>
        <MassDetails mass={mass} shelf={shelf} readOnly={readOnly} />
      </Paper>
    </Popper>
  );
}
