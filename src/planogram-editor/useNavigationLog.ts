import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocation } from 'react-router';

/** Calls `changed` with every new path; `isFirst` is true for the first path of the page. */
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

/** Logs the path of each screen that the user opens, but not its query, which may hold a token. */
export const useNavigationLog = () =>
  useLocationChange((path, isFirst) => console.info(isFirst ? `starting url ${path}` : `navigate to ${path}`));
