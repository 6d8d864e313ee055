import Alert from '@mui/material/Alert';
import { type ComponentType, lazy, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { reloadIfReachable } from '../../core/page/pageActions';
import { BriselButton } from './BriselButton';

/**
 * Makes a component that is downloaded when first rendered. When the download fails, a notice with a retry button takes
 * its place, and the open planogram stays. `place` says where the notice shows, for components such as dialogs that
 * render elsewhere.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  place: (notice: ReactNode, props: Props) => ReactNode = (notice) => notice,
) {
  let loaded: ComponentType<Props> | undefined;

  // biome-ignore lint/correctness/noComponentHookFactories: made once, with the module that asks for it
  function NotLoaded(props: Props) {
    const { t } = useTranslation();
    const [Part, setPart] = useState(() => loaded);
    if (Part) return <Part {...props} />;
    const retry = async () => {
      try {
        loaded = await load();
        setPart(() => loaded);
      } catch {
        await reloadIfReachable();
      }
    };
    return place(
      <Alert
        severity="error"
        sx={{ alignItems: 'center' }}
        action={<BriselButton onClick={retry}>{t('general:retry')}</BriselButton>}
      >
        {t('session:connexion-no-response-from-server')}
      </Alert>,
      props,
    );
  }

  return lazy(async () => ({ default: await load().catch((): ComponentType<Props> => NotLoaded) }));
}
