import { type PropsWithChildren, useEffect, useState } from 'react';
import { createPortal } from 'react-dom';

/** Draws its content above the whole app, and hands it the keyboard. */
export function MediaViewerPortal({ children }: PropsWithChildren) {
  const [container, setContainer] = useState<HTMLElement>();

  useEffect(() => {
    const element = document.createElement('div');
    element.tabIndex = -1;
    document.getElementById('mediaViewerPortal')?.append(element);
    setContainer(element);
    return () => element.remove();
  }, []);

  useEffect(() => container?.focus(), [container]);

  return container && createPortal(children, container);
}
