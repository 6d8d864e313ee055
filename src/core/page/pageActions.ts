/** Scrolls the element to the top of its scrolling area; answers whether it is on the page. */
export function scrollToTop(elementId = 'top'): boolean {
  const element = document.getElementById(elementId);
  element?.scrollIntoView({ block: 'start' });
  return element !== null;
}

/** Takes the focus from whatever field has it, which closes the keyboard on the screen. */
export function blurActiveInput(): void {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

/** The last resort after a failed download of code: older browsers remember the failure until the page is reloaded. */
export async function reloadIfReachable(): Promise<void> {
  const answer = await fetch('/').catch(() => undefined);
  if (answer?.ok) window.location.reload();
}

/** The element itself, or the nearest around it, whose content is taller than it shows. */
function findScrollableAncestor(element: HTMLElement | null): HTMLElement | null {
  if (!element || element.scrollHeight > element.clientHeight) return element;
  return findScrollableAncestor(element.parentElement);
}

/** Scrolls the area in which the element lies back to its beginning. */
export function scrollContainerToTop(element: { current: HTMLElement | null }): void {
  findScrollableAncestor(element.current)?.scrollTo(0, 0);
}
