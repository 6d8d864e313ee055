import { useEffect, useRef } from 'react';

/** Tells whether the caller still shows, for code after an answer: the back key works under the overlay too. */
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
