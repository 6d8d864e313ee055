import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { assertDefined } from '../programmingError';
import type { Dragged } from './dragItems';
import { DragSession, type DropTarget } from './dragSession';

const DragContext = createContext<DragSession | undefined>(undefined);

/** Lets everything inside be dragged and dropped, by finger and mouse alike. */
export function DragKit({ children }: PropsWithChildren) {
  const [session] = useState(() => new DragSession());
  useEffect(() => () => session.cancel(), [session]);
  return <DragContext value={session}>{children}</DragContext>;
}

export function useDragSession() {
  const session = useContext(DragContext);
  assertDefined(session, 'Dragging needs a DragKit around the screen');
  return session;
}

/** Returns the ref for an element on which things can be dropped. */
export function useDropTarget(target: DropTarget) {
  const session = useDragSession();
  const latest = useRef(target);
  useLayoutEffect(() => {
    latest.current = target;
  });
  return useCallback(
    (element: Element | null) => (element ? session.addTarget(element, () => latest.current) : undefined),
    [session],
  );
}

/** Reads a value from the running drag. Re-renders only when that value changes, not at every move. */
export function useDragged<T>(select: (dragged: Dragged | undefined) => T): T {
  const session = useDragSession();
  return useSyncExternalStore(session.subscribe, () => select(session.dragged));
}
