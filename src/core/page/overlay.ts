import { appStore } from '../store/appStore';
import { loadingFail, loadingStart, loadingSuccess } from '../store/uiSlice';

/**
 * Runs what the user has to wait for under the loading overlay, which ends on every path. A failure is told in a toast
 * and gives nothing, so whatever follows a success belongs into the task. `seeThrough` leaves the screen visible.
 */
export async function runWithOverlay<T>(task: () => Promise<T>, seeThrough = false): Promise<T | undefined> {
  appStore.dispatch(seeThrough ? loadingStart(true) : loadingStart());
  try {
    const result = await task();
    appStore.dispatch(loadingSuccess());
    return result;
  } catch (failure) {
    appStore.dispatch(loadingFail(failure));
    return undefined;
  }
}
