import { getUrlParams } from './launch/urlParams';
import { PlanogramEditorScreen } from './screen/PlanogramEditorScreen';
import { useAppLifecycle } from './session/useAppLifecycle';
import { useNavigationLog } from './useNavigationLog';

/** Starts the editor, and shows nothing until the start is over. */
export function BriselApp() {
  useNavigationLog();
  const { status, module } = useAppLifecycle();
  const { planoId, modeEdit } = getUrlParams();
  if (status !== 'started' || module !== 'brs' || !planoId) return null;
  return <PlanogramEditorScreen planoId={planoId} embedded initModeEdit={modeEdit} />;
}
