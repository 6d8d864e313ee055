import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocation } from 'react-router';

/** Calls back with every new path, and whether it is the page's first. */
function useLocationChange(changed: (path: string, isFirst: boolean) => void) {
  const { pathname } = useLocation();
  const last = useRef<string>(undefined);

  const report = useEffectEvent((path: string) => {
    if (path === last.current) return;
    changed(path, last.current === undefined);
    last.current = path;
  });
  useEffect(() => report(pathname), [pathname]);
}

/** Only paths: a query may hold a token. */
export const useNavigationLog = () =>
  useLocationChange((path, isFirst) => console.info(isFirst ? `starting url ${path}` : `navigate to ${path}`));
