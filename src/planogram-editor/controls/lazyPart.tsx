import Alert from '@mui/material/Alert';
import { type ComponentType, lazy, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { reloadIfReachable } from '../../core/page/pageActions';
import { BriselButton } from './BriselButton';

/**
 * A part of the screen that comes after the drawing. Without a connection it says so and can be tried again, while the
 * plan being edited stays. `place` puts that notice where the part would show, if that is not where it stands.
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
