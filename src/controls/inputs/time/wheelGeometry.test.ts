import type { EmblaCarouselType } from 'embla-carousel';
import { expect, test } from 'vitest';
import { nearestWheelIndex, slideAngle } from './wheelGeometry';

const wheelAt = (progress: number) =>
  ({ scrollProgress: () => progress, scrollSnapList: () => [0, 0.25, 0.5, 0.75] }) as EmblaCarouselType;

test.each([
  [0.3, 1],
  [0.99, 0],
  [-0.2, 3],
])('a wheel of four numbers turned by %d of a turn shows the number %d', (progress, number) => {
  expect(nearestWheelIndex(wheelAt(progress))).toBe(number);
});

test('around midnight the hours follow each other, and the far ones are hidden', () => {
  const standsOn23 = 460;
  const angle = (hour: number) => slideAngle(hour, 24, standsOn23, hour * 20);
  expect([21, 22, 23, 0, 1].map((hour) => (angle(hour) ?? 0) % 360)).toEqual([-60, -80, -100, -120, -140]);
  expect(angle(12)).toBeUndefined();
});
