/**
 * Keeps the place of the keyboard and the screen reader when the focused control goes, as a button with its dialog or a
 * step with its form: focuses what stood around it. Otherwise they would begin anew at the top of the page.
 */
export function keepFocus(): () => void {
  let focused: Node | undefined;
  const notice = ({ target }: FocusEvent) => {
    focused = target as Node;
  };
  const observer = new MutationObserver((changes) => {
    if (!focused || focused.isConnected) return;
    let place = focused;
    focused = undefined;
    for (const { target, removedNodes } of changes) {
      if ([...removedNodes].some((removed) => removed.contains(place))) place = target;
    }
    const around = (place as Element).closest<HTMLElement>('[tabindex]') ?? document.querySelector('main');
    // A dialog that closes gives the focus back by itself.
    requestAnimationFrame(() => {
      if (document.activeElement === document.body) around?.focus({ preventScroll: true });
    });
  });
  window.addEventListener('focusin', notice);
  observer.observe(document.body, { childList: true, subtree: true });
  return () => {
    window.removeEventListener('focusin', notice);
    observer.disconnect();
  };
}
