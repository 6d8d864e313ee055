import Backdrop from '@mui/material/Backdrop';
import CircularProgress from '@mui/material/CircularProgress';
import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { PlanogramCanvas } from '../canvas/PlanogramCanvas';
import { lazyPart } from '../controls/lazyPart';
import { DuplicateFamilyCodeDialog } from '../dialogs/DuplicateFamilyCodeDialog';
import { QuitConfirmDialog } from '../dialogs/QuitConfirmDialog';
import { UpdateFromDatabaseDialog } from '../dialogs/UpdateFromDatabaseDialog';
import { ValidationDialog } from '../dialogs/ValidationDialog';
import { DragKit } from '../drag/DragKit';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { hostMessenger } from '../frame/hostMessenger';
import { getUrlParams } from '../launch/urlParams';
import { LoadFailureNotice } from '../layout/listNotices';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import {
  selectDragging,
  selectEditorMode,
  selectLoadFailure,
  selectLoading,
  selectPlanogramLoaded,
} from '../store/selectors';
import { PlanogramHeader } from './PlanogramHeader';
import { SidePanelBox } from './SidePanelBox';
import { useOpenPlanogram } from './useOpenPlanogram';
import { type QuitCheck, useQuitCheck } from './useQuitCheck';

interface PlanogramEditorScreenProps {
  /** The planogram's id, "<dtb-id>,<smtpl-uid>", or only the second number. */
  planoId?: string;
  /** True when the page shows only this planogram, inside a host. */
  embedded?: boolean;
  /** Opens the planogram in edit mode, when its status allows it. */
  initModeEdit?: boolean;
  /** Called when the user leaves by the back button, unless a host leads him out. */
  onLeave?: () => void;
  ref?: React.Ref<QuitCheck>;
}

/** One planogram, to look at or to edit. */
export function PlanogramEditorScreen(props: PlanogramEditorScreenProps) {
  const { planoId, embedded = false, initModeEdit = false, onLeave, ref } = props;
  const { t } = useTranslation();
  const isLoading = useBriselSelector(selectLoading);
  const { isAsking, checkQuit, choose } = useQuitCheck(ref);
  const retry = useOpenPlanogram(planoId, initModeEdit);
  const loadFailure = useBriselSelector(selectLoadFailure);

  const leave = () =>
    checkQuit((mayQuit) => {
      if (mayQuit) onLeave?.();
    });
  const hostLeads = embedded && getUrlParams().showBackButton;
  const onGoBack = hostLeads ? () => hostMessenger.backButtonClicked() : leave;

  return (
    <DragKit>
      <div style={{ display: 'flex', flexDirection: 'column', height: '100%' }}>
        <PlanogramHeader onGoBack={embedded && !hostLeads ? undefined : onGoBack} />
        {loadFailure === undefined ? (
          <EditorWorkArea />
        ) : (
          <main aria-label={document.title}>
            <LoadFailureNotice text={t('BRS:error-loading-planogram', { error: loadFailure })} retry={retry} />
          </main>
        )}
      </div>
      <ValidationDialog />
      <DuplicateFamilyCodeDialog />
      <UpdateFromDatabaseDialog />
      <QuitConfirmDialog open={isAsking} handleClose={choose} />
      <Backdrop
        open={isLoading}
        // The planogram takes taps again while the overlay fades out.
        sx={{ zIndex: ({ zIndex }) => zIndex.modal - 1, pointerEvents: isLoading ? undefined : 'none' }}
      >
        {/* Removed while nothing loads: even unseen, the spinner would keep the page painting. */}
        {isLoading && <CircularProgress aria-label={t('BRS:loading-in-progress')} sx={{ color: 'white' }} />}
      </Backdrop>
    </DragKit>
  );
}

const EditPanels = lazyPart(async () => (await import('../panels/EditPanels')).EditPanels);

/** The drawing, with the panels over its left side. */
function EditorWorkArea() {
  const dispatch = useBriselDispatch();
  const isEditing = useBriselSelector(selectEditorMode) !== null;
  const isDragging = useBriselSelector(selectDragging);
  const isLoading = useBriselSelector(selectLoading);
  const isLoaded = useBriselSelector(selectPlanogramLoaded);
  const [scrollDriver, setScrollDriver] = useState<ScrollDriver | null>(null);

  return (
    <main
      aria-label={document.title}
      inert={isLoading}
      style={{ position: 'relative', flex: 1, minHeight: 0, cursor: isDragging ? 'move' : undefined }}
    >
      <PlanogramCanvas
        ref={setScrollDriver}
        onClick={() => isLoaded && dispatch(briselActions.cancel())}
        style={{ height: '100%' }}
      />
      <SidePanelBox id="leftSideBox" open={isEditing && !isDragging}>
        <Suspense>
          <EditPanels scrollDriver={scrollDriver ?? undefined} />
        </Suspense>
      </SidePanelBox>
    </main>
  );
}
