import type { NavigateFunction } from 'react-router';
import { logError } from '../../core/server/envelope';
import { connexionManager } from '../connection/connexionManager';
import { briselAppName, briselAppVersion } from '../launch/buildSettings';
import type { BriselDispatch } from '../store/briselStore';
import { applyStartLanguage } from '../texts/loadLanguage';
import { closeSession, startSession } from './session';

// Replaces the history entry: in a frame, going back from a new one would stay in the editor.
const replace = { replace: true };

/** Starts the editor with its language, connection and session. A failure is logged, and the page shows what it can. */
export async function startBriselApp(dispatch: BriselDispatch, navigate: NavigateFunction) {
  console.info(`${briselAppName} starting...`);
  console.info(`${briselAppName} version ${briselAppVersion}`);
  try {
    const languageSwitch = applyStartLanguage().catch(logError);
    connexionManager.setup();
    if (connexionManager.connected) {
      // The session adds the server's texts to the current language, so that one must be settled.
      await languageSwitch;
      await startSession(dispatch);
    }
    console.info(`${briselAppName} started.`);
    if (!connexionManager.connected && connexionManager.withUserAuth) {
      await navigate(connexionManager.serverUrl ? '/login' : '/settings', replace);
    }
  } catch (error) {
    console.error(`error starting ${briselAppName} : ${error}`);
    await navigate('/', replace);
  }
}

export async function stopBriselApp(dispatch: BriselDispatch, navigate: NavigateFunction) {
  await closeSession(dispatch);
  await navigate('/login', replace);
  console.info(`${briselAppName} stopped.`);
}
