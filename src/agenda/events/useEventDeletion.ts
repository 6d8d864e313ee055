import { useQuestion } from '../../controls/dialogs/useQuestion';
import { runWithOverlay } from '../../core/page/overlay';
import { useMoveOn } from '../../shell/screen/useMoveOn';
import type { AgendaEvent } from './agendaEvent';
import { deleteAgendaEvent } from './eventChanges';

/** Asks whether to delete the visit or task that a screen shows, deletes it and leaves the screen. */
export function useEventDeletion(event: AgendaEvent | undefined) {
  const moveOn = useMoveOn();
  return useQuestion(
    () =>
      event &&
      runWithOverlay(async () => {
        await deleteAgendaEvent(event);
        moveOn();
      }),
  );
}
