import { useState } from 'react';

/**
 * An action that waits for the user's yes: `ask` opens the dialog that is given `question`, as in
 * `<ConfirmDeleteDialog {...deletion.question} />`. The dialog has closed when the action runs.
 */
export function useQuestion(action: () => unknown) {
  const [isAsking, setIsAsking] = useState(false);
  const confirmAction = () => {
    setIsAsking(false);
    return action();
  };
  return { ask: () => setIsAsking(true), question: { $open: isAsking, setOpen: setIsAsking, confirmAction } };
}
