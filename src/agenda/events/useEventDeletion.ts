import { useQuestion } from '../../controls/dialogs/useQuestion';
import { runWithOverlay } from '../../core/page/overlay';
import { useMoveOn } from '../../shell/screen/useMoveOn';
import type { AgendaEvent } from './agendaEvent';
import { deleteAgendaEvent } from './eventChanges';

/** The deletion of the visit or task that a screen shows, after which the screen is left. */
export function useEventDeletion(event: AgendaEvent | undefined) {
  const moveOn = useMoveOn();
  return useQuestion(
    () =>
      event &&
      runWithOverlay(async () => {
        await deleteAgendaEvent(event);
        moveOn();
      }, true),
  );
}
