import { appStore } from '../../../core/store/appStore';
import type { SyncMessage } from './syncMessages';
import { setStatusMessage, startProgress, stopProgress, updateProgress } from './syncSlice';

const POSITION_MS = 1000;

let nextPositionAt = 0;

/** Shows what the host reports during a run. Positions come by the hundred, so only one a second is shown. */
export function showProgress({ type, prompt }: SyncMessage): void {
  switch (type) {
    case 'RepMsgStatusString':
    case 'RepMsgBlob':
    case 'RepMsgFile':
    case 'RepMsgQueueSendFile':
    case 'RepMsgQueueReceiveFile':
    case 'RepMsgSendingBlob':
    case 'RepMsgStatusRepMessage':
      appStore.dispatch(setStatusMessage(prompt));
      break;
    case 'RepMsgStartProgress':
      nextPositionAt = 0;
      appStore.dispatch(startProgress(Number(prompt)));
      break;
    case 'RepMsgProgressPos':
      if (Date.now() < nextPositionAt) break;
      nextPositionAt = Date.now() + POSITION_MS;
      appStore.dispatch(updateProgress(Number(prompt)));
      break;
    case 'RepMsgStopProgress':
      appStore.dispatch(stopProgress());
      break;
  }
}
