import { describe, expect, test } from 'vitest';
import { offsetCentredOn, type ViewInput, viewGeometry } from './viewGeometry';

/** A view with 0.25 pixels per millimetre: 4,000 mm are visible, and the side box covers 1,000 of them. */
const view = (width: number, requestedOffset: number, more: Partial<ViewInput> = {}) =>
  viewGeometry({
    padded: { x: -100, y: -250, width, height: 2000 },
    minimapMargin: 10,
    box: { width: 1000, height: 500 },
    coveredWidth: 250,
    requestedOffset,
    ...more,
  });

describe('the visible part of a planogram', () => {
  test.each([
    ['a long one begins at its left end', 10_000, 0, 0],
    ['a long one moves until its left end is clear of the side box', 10_000, -5000, -1000],
    ['its right end leaves the same room free', 10_000, 20_000, 7000],
    ['a short one stands in the middle when the side box leaves room', 1000, 0, -1500],
    ['a short one that the side box would cover can be moved clear of it', 3000, -5000, -1000],
    ['one as wide as the view moves by no more than the side box', 4000, 300, 300],
  ])('%s', (_name, width, requestedOffset, shownOffset) => {
    const { viewRect, ratioMMtoPixel } = view(width, requestedOffset);
    expect(ratioMMtoPixel).toBe(0.25);
    expect(viewRect).toEqual({ x: -100 + shownOffset, y: -250, width: 4000, height: 2000 });
  });

  test('is empty until the canvas has been measured', () => {
    const { ratioMMtoPixel, viewRect } = view(10_000, 0, { box: { width: 0, height: 0 } });
    expect([ratioMMtoPixel, viewRect.width]).toEqual([0, 0]);
  });
});

test('the minimap shows every place that the view can reach, and brings it there', () => {
  const planogram = view(10_000, 0);
  expect(planogram.minimapRect).toEqual({ x: -1110, y: -260, width: 12_020, height: 2020 });

  const leftEnd = view(10_000, offsetCentredOn(0, planogram));
  const rightEnd = view(10_000, offsetCentredOn(1, planogram));
  expect([leftEnd.viewRect.x, rightEnd.viewRect.x]).toEqual([-1100, 6900]);

  const middle = view(10_000, offsetCentredOn(0.5, planogram)).viewRect;
  expect(middle.x + middle.width / 2).toBeCloseTo(planogram.minimapRect.x + planogram.minimapRect.width / 2);
});
