/** Call it when a gesture is released: the click that follows would press whatever lies under the pointer by then. */
export function swallowNextClick(): void {
  const swallowed = new AbortController();
  const options = { capture: true, passive: false, signal: swallowed.signal };
  window.addEventListener('click', (event) => event.stopPropagation(), options);
  // A finger's click comes too late for the listener above. Preventing its "touchend" stops it.
  window.addEventListener('touchend', (event) => event.cancelable && event.preventDefault(), options);
  setTimeout(() => swallowed.abort());
}
