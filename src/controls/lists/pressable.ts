import type { KeyboardEvent, MouseEventHandler } from 'react';

function pressByKeyboard(event: KeyboardEvent<HTMLElement>) {
  const isOwnKey = event.target === event.currentTarget;
  if (!isOwnKey || (event.key !== 'Enter' && event.key !== ' ')) return;
  event.preventDefault();
  event.currentTarget.click();
}

/** Properties that let the keyboard press a card or row that a finger can tap. */
export const pressable = (onClick?: MouseEventHandler<HTMLElement>) =>
  onClick && { onClick, onKeyDown: pressByKeyboard, role: 'button', tabIndex: 0 };
