import { type ComponentType, lazy, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { reloadIfReachable } from '../core/page/pageActions';
import { logError } from '../core/server/envelope';
import { LoadFailure } from './lists/LoadFailure';
import { showDownload } from './progress/DownloadBar';

/**
 * Makes a component with a download of its own, fetched when it first shows or by `preload`. Without a connection the
 * failure and a retry button show in its place, where a plain `lazy` would take the whole page down. An `isOptional`
 * component has no room for that: nothing shows, and each time it should show the download is tried again.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { isOptional = false } = {},
) {
  let loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    loaded ??= await load();
    return loaded;
  };

  // biome-ignore lint/correctness/noComponentHookFactories: called once, when a module loads
  function NotLoaded(props: Props) {
    const { t } = useTranslation();
    const [Component, setComponent] = useState(() => loaded);
    useEffect(() => {
      if (isOptional) preload().then((arrived) => setComponent(() => arrived), logError);
    }, []);
    if (Component) return <Component {...props} />;
    if (isOptional) return null;
    const retry = async () => {
      try {
        const arrived = await preload();
        setComponent(() => arrived);
      } catch {
        await reloadIfReachable();
      }
    };
    return <LoadFailure failure={new Error(t('connexion-no-response-from-server'))} retry={retry} />;
  }

  const Fetched = lazy(async () => ({
    default: await showDownload(preload()).catch(() => NotLoaded),
  })) as ComponentType<Props>;

  // biome-ignore lint/correctness/noComponentHookFactories: called once, when a module loads
  function Lazy(props: Props) {
    // A component that is already there shows at once, without an empty moment.
    const [Component] = useState(() => loaded ?? Fetched);
    return <Component {...props} />;
  }
  return Object.assign(Lazy, { preload });
}
