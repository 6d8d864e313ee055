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

/** The last resort after a failed download of code: older browsers remember it for as long as the page lives. */
export async function reloadIfReachable(): Promise<void> {
  const answer = await fetch('/').catch(() => undefined);
  if (answer?.ok) window.location.reload();
}
