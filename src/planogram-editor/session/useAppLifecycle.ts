/*
 * Drives the start and stop of the app through the status in the store. Mounting sets 'starting';
 * the effect on the status then does the work and stores the outcome, and a status of 'stopping'
 * set elsewhere is handled the same way.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useNavigate } from 'react-router';
import { logError } from '../../core/server/envelope';
import { getAppModule } from '../launch/urlParams';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import type { AppStatus } from '../store/editorState';
import { selectAppStatus } from '../store/selectors';
import { startBriselApp, stopBriselApp } from './startApp';

const readStatus = selectAppStatus();

/** Starts the app when its root first shows, and stops it on request. */
export function useAppLifecycle() {
  const dispatch = useBriselDispatch();
  const navigate = useNavigate();
  const status = useBriselSelector(readStatus);
  // Keeps the start from being requested twice when React runs the effect again, as its strict
  // mode does in development.
  const hasStarted = useRef(false);

  useEffect(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    dispatch(briselActions.setAppStatus('starting'));
  }, [dispatch]);

  // An effect event sees the latest navigate without making it a dependency, so a new navigate
  // does not start the app again.
  const advance = useEffectEvent(async (current: AppStatus) => {
    // The outcome stored below triggers the effect once more, and that run ends here.
    if (current !== 'starting' && current !== 'stopping') return;
    const run = current === 'starting' ? startBriselApp : stopBriselApp;
    let next: AppStatus = current === 'starting' ? 'started' : 'stopped';
    try {
      await run(dispatch, navigate);
    } catch (error) {
      logError(error);
      next = 'stopped';
    }
    dispatch(briselActions.setAppStatus(next));
  });

  useEffect(() => {
    void advance(status);
  }, [status]);

  return { status, module: getAppModule() };
}
