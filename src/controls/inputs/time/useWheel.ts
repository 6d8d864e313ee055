import type { EmblaCarouselType } from 'embla-carousel';
import { useEffect } from 'react';
import { drawWheel, type WheelSize } from './wheelGeometry';

/** Keeps the carousel from moving its elements: the wheel turns them itself. */
function stopTranslation(carousel: EmblaCarouselType) {
  const { translate, slideLooper } = carousel.internalEngine();
  translate.clear();
  translate.toggleActive(false);
  for (const loopPoint of slideLooper.loopPoints) {
    loopPoint.translate.clear();
    loopPoint.translate.toggleActive(false);
  }
}

/** Ends a drag: after a short pull the wheel goes on to the next number, after a throw it soon comes to rest. */
function letGo(carousel: EmblaCarouselType, itemHeight: number) {
  const { scrollTo, scrollBody, target, location, animation } = carousel.internalEngine();
  const pull = target.get() - location.get();
  // A free drag would run out for seconds, and nobody can confirm a time while a wheel turns.
  // biome-ignore lint/correctness/useHookAtTopLevel: methods of the carousel, no hooks
  scrollBody.useBaseFriction().useDuration(20);
  scrollTo.distance(pull * (Math.abs(pull) < itemHeight / 2.5 ? 10 : 0.1), true);
  // Needed after a mere tap too: only a wheel whose animation has run reports that it has settled.
  animation.start();
}

/** Lets a carousel turn like a wheel, and reports whether it has settled. */
export function useWheel(
  carousel: EmblaCarouselType | undefined,
  size: WheelSize,
  tellSettled: (isSettled: boolean) => void,
) {
  useEffect(() => {
    if (!carousel) return;
    const draw = () => drawWheel(carousel, size.radius);
    const start = () => {
      stopTranslation(carousel);
      draw();
      tellSettled(true);
    };
    const grab = () => tellSettled(false);
    const release = () => letGo(carousel, size.itemHeight);
    const settle = () => tellSettled(true);

    start();
    carousel.on('reInit', start).on('scroll', draw).on('settle', settle);
    carousel.on('pointerDown', grab).on('pointerUp', release);
    return () => {
      carousel.off('reInit', start).off('scroll', draw).off('settle', settle);
      carousel.off('pointerDown', grab).off('pointerUp', release);
    };
  }, [carousel, size, tellSettled]);
}
