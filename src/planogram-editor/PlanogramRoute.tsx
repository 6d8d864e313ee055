import { useRef } from 'react';
import { useLocation, useParams } from 'react-router';
import { PasswordAgainDialog } from './account/PasswordAgainDialog';
import { readUrlParams } from './launch/urlParams';
import { useGoBack } from './layout/useGoBack';
import { PlanogramEditorScreen } from './screen/PlanogramEditorScreen';
import { useBackKeyCheck } from './screen/useBackKeyCheck';
import type { QuitCheck } from './screen/useQuitCheck';

/** The editor as a screen of Brisel on its own. Neither a way out of it nor a refused token loses the plan. */
export function PlanogramRoute() {
  const { planoId } = useParams();
  const { modeEdit } = readUrlParams(new URLSearchParams(useLocation().search));
  const goBack = useGoBack();
  const quitCheck = useRef<QuitCheck>(null);
  useBackKeyCheck(quitCheck);

  return (
    <>
      <PlanogramEditorScreen key={planoId} ref={quitCheck} planoId={planoId} initModeEdit={modeEdit} onLeave={goBack} />
      <PasswordAgainDialog />
    </>
  );
}
