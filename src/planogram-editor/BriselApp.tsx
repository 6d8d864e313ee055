import { Suspense } from 'react';
import { lazyPart } from './controls/lazyPart';
import { getUrlParams } from './launch/urlParams';
import { PlanogramEditorScreen } from './screen/PlanogramEditorScreen';
import { useAppLifecycle } from './session/useAppLifecycle';
import { useNavigationLog } from './useNavigationLog';

// Loaded lazily: a page that shows a single planogram never needs these screens.
const StandaloneRoutes = lazyPart(async () => (await import('./StandaloneRoutes')).StandaloneRoutes);

/** Starts the editor. Renders nothing until it has started: `page.css` shows a spinner while the page is empty. */
export function BriselApp() {
  useNavigationLog();
  const { status, module } = useAppLifecycle();
  const { planoId, modeEdit } = getUrlParams();
  const isStarted = status === 'started';

  // Rendered while the session still starts, so that the screens download at the same time.
  if (module !== 'brs') {
    return (
      <Suspense>
        <StandaloneRoutes isStarted={isStarted} />
      </Suspense>
    );
  }
  if (!isStarted) return null;
  if (!planoId) return <main aria-label={document.title} />;
  return <PlanogramEditorScreen planoId={planoId} embedded initModeEdit={modeEdit} />;
}
