import type { EmblaCarouselType } from 'embla-carousel';

const wheelItemHeight = 50;
const wheelItemHeightTablet = 40;
const wheelCircleDegrees = 360;
const wheelItemsPerTurn = 18;
const wheelDegreesPerItem = wheelCircleDegrees / wheelItemsPerTurn;
/** Degrees from the middle within which numbers are drawn: at rest, two on either side. */
const wheelSnapRange = 60;

/** The radius at which numbers of this height close the circle. */
const wheelRadiusFor = (height: number) => Math.round(height / 2 / Math.tan(Math.PI / wheelItemsPerTurn));

export interface WheelSize {
  itemHeight: number;
  radius: number;
}

export function wheelSize(isTablet: boolean): WheelSize {
  const itemHeight = isTablet ? wheelItemHeightTablet : wheelItemHeight;
  return { itemHeight, radius: wheelRadiusFor(itemHeight) };
}

const isNearWheelSnap = (angle: number, other: number) => Math.abs(angle - other) < wheelSnapRange;

/** The index of the number in the middle. The wheel has no end, so a snap may lie one turn away. */
export function nearestWheelIndex(carousel: EmblaCarouselType): number {
  const progress = carousel.scrollProgress();
  const distances = carousel
    .scrollSnapList()
    .map((snap) => Math.min(...[snap, snap + 1, snap - 1].map((place) => Math.abs(progress - place))));
  return Math.max(0, distances.indexOf(Math.min(...distances)));
}

/** Stops a wheel on the number in its middle, and tells that number. */
export function snapWheelToNearest(carousel: EmblaCarouselType): number {
  const index = nearestWheelIndex(carousel);
  carousel.scrollTo(index, true);
  return index;
}

/** How many degrees a slide is turned from the wheel's start; undefined for one behind the wheel. */
export function slideAngle(index: number, count: number, wheelAngle: number, snapAngle: number): number | undefined {
  const fullAngle = count * wheelDegreesPerItem;
  if (isNearWheelSnap(wheelAngle, snapAngle + fullAngle)) {
    return -(fullAngle % wheelCircleDegrees) - index * wheelDegreesPerItem;
  }
  if (isNearWheelSnap(wheelAngle, snapAngle - fullAngle)) {
    return -wheelCircleDegrees + (count - index) * wheelDegreesPerItem;
  }
  return isNearWheelSnap(wheelAngle, snapAngle) ? -index * wheelDegreesPerItem : undefined;
}

/** Draws the wheel where the carousel stands, straight onto the elements: this runs for every frame of a turn. */
export function drawWheel(carousel: EmblaCarouselType, radius: number) {
  const slides = carousel.slideNodes();
  const snaps = carousel.scrollSnapList();
  const fullAngle = slides.length * wheelDegreesPerItem;
  const wheelAngle = carousel.scrollProgress() * fullAngle;
  const selected = nearestWheelIndex(carousel);

  carousel.containerNode().style.transform = `translateZ(${radius}px) rotateX(${wheelAngle}deg)`;
  slides.forEach((slide, index) => {
    const angle = slideAngle(index, slides.length, wheelAngle, (snaps[index] ?? 0) * fullAngle);
    const isSelected = index === selected;
    slide.style.opacity = angle === undefined ? '0' : '1';
    slide.style.transform =
      angle === undefined ? 'none' : `translateY(-${index * 100}%) rotateX(${angle}deg) translateZ(${radius}px)`;
    slide.style.fontWeight = isSelected ? '700' : '400';
    slide.style.color = isSelected ? 'var(--text-primary)' : 'var(--text-high-contrast)';
  });
}
