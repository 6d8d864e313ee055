import { styled } from '@mui/material/styles';
import type { EmblaCarouselType } from 'embla-carousel';
import useEmblaCarousel from 'embla-carousel-react';
import { type KeyboardEvent, type RefObject, useCallback, useEffect, useMemo, useState } from 'react';
import { padTwo } from '../../../core/values/dates';
import { upTo } from '../../../core/values/objects';
import { useWheel } from './useWheel';
import { nearestWheelIndex, wheelSize } from './wheelGeometry';

interface WheelPickerProps {
  label: string;
  slideCount: number;
  initialIndex: number;
  /** The side towards which the wheel leans. */
  perspective: 'left' | 'right';
  isTablet: boolean;
  /** Receives the carousel under the wheel. */
  wheel: RefObject<EmblaCarouselType | undefined>;
  /** False while the wheel turns. */
  onSettledChange: (isSettled: boolean) => void;
}

const Scene = styled('div')({
  display: 'flex',
  flex: '1 1 50%',
  alignItems: 'center',
  height: '100%',
  overflow: 'hidden',
  touchAction: 'pan-x',
  cursor: 'grab',
});

const Viewport = styled('div')({ width: '100%', perspective: 1000, userSelect: 'none' });
const Container = styled('div')({
  width: '100%',
  height: '100%',
  transformStyle: 'preserve-3d',
  willChange: 'transform',
});

const Slide = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: '100%',
  height: '100%',
  fontSize: '1.2rem',
  backfaceVisibility: 'hidden',
  opacity: 0,
});

const leaning = { left: { origin: -130, shift: -27 }, right: { origin: 130, shift: 27 } };
const keySteps: Record<string, number> = { ArrowUp: 1, ArrowDown: -1, PageUp: 10, PageDown: -10 };

/** Numbers from 0 on, on a wheel without end that a finger, the mouse or the arrow keys turn. */
export function WheelPicker(props: WheelPickerProps) {
  const { label, slideCount, initialIndex, isTablet, wheel, onSettledChange } = props;
  const [viewport, carousel] = useEmblaCarousel({
    axis: 'y',
    loop: true,
    dragFree: true,
    containScroll: false,
    watchSlides: false,
    startIndex: initialIndex,
  });
  const [index, setIndex] = useState(initialIndex);
  const size = useMemo(() => wheelSize(isTablet), [isTablet]);

  const tellSettled = useCallback(
    (isSettled: boolean) => {
      if (isSettled && carousel) setIndex(nearestWheelIndex(carousel));
      onSettledChange(isSettled);
    },
    [carousel, onSettledChange],
  );
  useWheel(carousel, size, tellSettled);
  useEffect(() => {
    wheel.current = carousel;
  }, [carousel, wheel]);

  const turn = (event: KeyboardEvent) => {
    const step = keySteps[event.key];
    if (!step || !carousel) return;
    event.preventDefault();
    const next = (nearestWheelIndex(carousel) + step + slideCount) % slideCount;
    carousel.scrollTo(next, true);
    setIndex(next);
  };

  const { origin, shift } = leaning[props.perspective];
  const lean = { perspectiveOrigin: `calc(50% + ${origin}px) 50%`, transform: `translateX(${shift}px)` };
  return (
    <Scene
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={slideCount - 1}
      aria-valuenow={index}
      onKeyDown={turn}
    >
      <Viewport ref={viewport} style={{ height: size.itemHeight, ...lean }}>
        <Container>
          {upTo(slideCount).map((number) => (
            <Slide key={number}>{padTwo(number)}</Slide>
          ))}
        </Container>
      </Viewport>
    </Scene>
  );
}
