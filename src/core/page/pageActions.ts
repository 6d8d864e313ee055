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
