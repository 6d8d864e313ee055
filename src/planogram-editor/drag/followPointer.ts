interface PointerFollower {
  moved: (event: PointerEvent) => void;
  /** Without event: the gesture was taken away, and must leave nothing behind. */
  ended: (released?: PointerEvent) => void;
}

/**
 * Follows a finger or the mouse from its press to its end, wherever it goes. Nothing captures the pointer, since that
 * would steal the clicks of what lies under it.
 */
export function followPointer(pointerId: number, { moved, ended }: PointerFollower): () => void {
  const listening = new AbortController();
  const listen = (type: 'pointermove' | 'pointerup' | 'pointercancel', react: (event: PointerEvent) => void) =>
    window.addEventListener(type, (event) => event.pointerId === pointerId && react(event), listening);
  const end = (released?: PointerEvent) => {
    listening.abort();
    ended(released);
  };

  // A mouse that comes back without its button was let go outside the page.
  listen('pointermove', (event) => (event.buttons === 0 ? end() : moved(event)));
  listen('pointerup', end);
  listen('pointercancel', () => end());
  window.addEventListener('blur', () => end(), listening);
  // Else the browser takes a quick drag for a swipe, and swallows the taps of the next second.
  window.addEventListener('touchmove', (event) => event.preventDefault(), { signal: listening.signal, passive: false });
  // A finger that rests before it drags opens no menu.
  window.addEventListener('contextmenu', (event) => event.preventDefault(), listening);
  return () => end();
}
