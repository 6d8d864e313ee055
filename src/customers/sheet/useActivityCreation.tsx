import { type ReactNode, Suspense, useState } from 'react';
import { useNavigate } from 'react-router';
import type { Identified } from '../../core/lists/recordLists';
import type { ActivityKind, ActivityProps } from './activityKind';

interface Creation {
  /** Key of what its button says. */
  text: string;
  isAllowed: boolean;
  start: () => unknown;
  dialog: ReactNode;
}

/** How a record of that kind is added, where one can be. */
export function useActivityCreation(
  { creation }: ActivityKind,
  screen: ActivityProps<Identified>,
): Creation | undefined {
  const navigate = useNavigate();
  const [isOpen, setIsOpen] = useState(false);
  if (!creation) return undefined;

  const { text, Dialog, create } = creation;
  return {
    text,
    isAllowed: creation.isAllowed(screen.host),
    start: () => (create ? create({ ...screen, navigate }) : setIsOpen(true)),
    dialog: Dialog && isOpen && (
      <Suspense>
        <Dialog {...screen} close={() => setIsOpen(false)} />
      </Suspense>
    ),
  };
}
