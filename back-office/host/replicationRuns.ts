import { readDevice, writeDevice } from './device';

/** Message types of the replication. */
const REPORT = {
  status: 1,
  stoppedByUser: 4,
  aborted: 5,
  ended: 6,
  activated: 9,
  startProgress: 13,
  stopProgress: 14,
  position: 15,
  newDatabase: 29,
  databaseClosed: 30,
  noFreeConnection: 31,
};

type Report = (type: number, prompt?: string | number) => void;

const STEP_MS = 40;

let run = new AbortController();

/** Starts a run, and stops one that is still going. */
function startRun(): AbortSignal {
  run.abort();
  run = new AbortController();
  return run.signal;
}

async function statusOf(path: string, request?: RequestInit): Promise<Pick<Response, 'ok' | 'status'> | undefined> {
  const answer = await fetch(path, request).catch(() => undefined);
  // An answer that nobody reads keeps its request open.
  await answer?.body?.cancel();
  return answer;
}

/** Whether the server lets a run go on. Its answers 410 and 503 stand for the refusals of a synchronisation server. */
async function reachServer(report: Report): Promise<boolean> {
  const answer = await statusOf('/v1.1/');
  if (answer?.ok) return true;
  if (answer?.status === 410) report(REPORT.databaseClosed);
  else if (answer?.status === 503) report(REPORT.noFreeConnection, 'Toutes les connexions du serveur sont occupées');
  else report(REPORT.aborted, 'Le serveur de synchronisation ne répond pas');
  return false;
}

async function isKnown(user: string, password: string): Promise<boolean> {
  const body = new URLSearchParams({ grant_type: 'password', username: user, password }).toString();
  return (await statusOf('/v1.1/token', { method: 'POST', body }))?.ok ?? false;
}

/** Plays one step of a run, with its progress. Returns false when the run was stopped on its way. */
async function transfer(report: Report, text: string, total: number, signal: AbortSignal): Promise<boolean> {
  if (signal.aborted) return false;
  report(REPORT.status, text);
  report(REPORT.startProgress, total);
  for (let position = 1; position <= total; position++) {
    await new Promise((resolve) => setTimeout(resolve, STEP_MS));
    if (signal.aborted) return false;
    report(REPORT.position, position);
  }
  report(REPORT.stopProgress);
  return true;
}

export async function install(report: Report, user: string, password: string): Promise<void> {
  const signal = startRun();
  if (!(await reachServer(report))) return;
  if (!(await isKnown(user, password))) {
    report(REPORT.aborted, 'Le serveur refuse cet utilisateur ou ce mot de passe');
    return;
  }
  if (!(await transfer(report, 'Téléchargement des données', 80, signal))) return;
  writeDevice({ database: 'inactive' });
  report(REPORT.newDatabase);
  report(REPORT.ended);
}

export async function synchronise(report: Report): Promise<void> {
  const signal = startRun();
  const { database } = readDevice();
  if (database === 'missing') {
    report(REPORT.aborted, "Aucune base n'est installée");
    return;
  }
  if (!(await reachServer(report))) return;
  if (!(await transfer(report, 'Échange des données', 50, signal))) return;
  writeDevice({ database: 'active' });
  report(database === 'inactive' ? REPORT.activated : REPORT.ended);
}

export function cancelRun(report: Report): void {
  run.abort();
  report(REPORT.stoppedByUser, "Synchronisation interrompue par l'utilisateur");
}
