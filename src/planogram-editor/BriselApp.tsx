import { getUrlParams } from './launch/urlParams';
import { PlanogramEditorScreen } from './screen/PlanogramEditorScreen';
import { useAppLifecycle } from './session/useAppLifecycle';
import { useNavigationLog } from './useNavigationLog';

/** Starts the editor, and shows nothing until the start is over: as long as it is empty, the page says that it waits. */
export function BriselApp() {
  useNavigationLog();
  const { status, module } = useAppLifecycle();
  const { planoId, modeEdit } = getUrlParams();
  if (status !== 'started') return null;
  if (module !== 'brs' || !planoId) return <main aria-label={document.title} />;
  return <PlanogramEditorScreen planoId={planoId} embedded initModeEdit={modeEdit} />;
}
