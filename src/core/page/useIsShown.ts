import { useEffect, useRef } from 'react';

/** For what follows an answer: the back key works under the overlay too, and may have taken the user elsewhere. */
export function useIsShown(): () => boolean {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return () => isShown.current;
}
