import { Suspense } from 'react';
import { lazyPart } from './controls/lazyPart';
import { getUrlParams } from './launch/urlParams';
import { PlanogramEditorScreen } from './screen/PlanogramEditorScreen';
import { useAppLifecycle } from './session/useAppLifecycle';
import { useNavigationLog } from './useNavigationLog';

// A page that shows one planogram never asks for these screens.
const StandaloneRoutes = lazyPart(async () => (await import('./StandaloneRoutes')).StandaloneRoutes);

/** Starts the editor, and shows nothing until the start is over: as long as it is empty, the page says that it waits. */
export function BriselApp() {
  useNavigationLog();
  const { status, module } = useAppLifecycle();
  const { planoId, modeEdit } = getUrlParams();
  const isStarted = status === 'started';

  // Drawn during the start already, so that their download and the session's requests share the wait.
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
