/*
 * Fires load and error events by hand, because the test DOM downloads no pictures, and checks what
 * the picture then shows: its own address, the substitute or nothing.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { FallbackImage } from './FallbackImage';

/**
 * Looked up afresh each time: a new `src` remounts the picture, so an element kept from before
 * would be stale.
 */
const picture = () => document.querySelector('img');

test('a picture that fails gives way to another one, until a new address comes', () => {
  const { rerender } = render(<FallbackImage src="/shop.png" />);
  fireEvent.error(picture() as Element);
  expect(picture()?.src).toContain('image-not-found');
  rerender(<FallbackImage src="/other-shop.png" />);
  expect(picture()?.src).toContain('/other-shop.png');
});

test('a logo that fails may leave its place empty', () => {
  render(<FallbackImage src="/logo.png" imgNotFound={null} />);
  fireEvent.error(picture() as Element);
  expect(picture()).toBeNull();
});

test.each([
  [60, 'contain'],
  [600, 'cover'],
])('a picture %i pixels high is shown to %s its box', (naturalHeight, fit) => {
  render(<FallbackImage src="/shop.png" />);
  // `naturalHeight` has no setter, so it is defined on the element itself. The limit is 100: 60 is
  // shown whole, 600 is cropped.
  Object.defineProperty(picture(), 'naturalHeight', { value: naturalHeight });
  fireEvent.load(picture() as Element);
  expect(picture()?.style.objectFit).toBe(fit);
});
