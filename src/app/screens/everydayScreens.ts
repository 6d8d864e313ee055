import { appStore } from '../../core/store/appStore';
import { chosenScreens, screenVariants } from './chosenScreens';

/**
 * The screens of the menu, downloaded ahead so that they open at once, even without a connection. So are the customers
 * screen, sheet and visit that `chosenScreens` gives. The build reads both lists (`tooling/downloads.ts`), and adds the
 * cards, pages and dialogs of the activity table's rows.
 */
const everydayScreens = [
  () => import('../../customers/contacts/directory/ContactListScreen'),
  () => import('../../content/media/lists/MediaLibraryScreen'),
  () => import('../../agenda/AgendaScreen'),
  () => import('../../content/messages/box/MessagingRoute'),
  () => import('../../shell/top-bar/AvatarMenu'),
  // This screen is needed exactly when the server cannot be asked for it.
  () => import('../../shell/ServiceUnavailableScreen'),
];

async function bringIntoCache(file: string) {
  const answer = await fetch(file, { priority: 'low' });
  // A Wi-Fi portal answers every address with its own page.
  if (!answer.ok || answer.headers.get('Content-Type')?.includes('html')) throw new Error(`${file} did not come`);
  await answer.arrayBuffer();
}

const filesNamed = (name: string) =>
  document.querySelector<HTMLMetaElement>(`meta[name="${name}"]`)?.content.match(/\S+/g) ?? [];

/** The company (`clientName`) whose screens were downloaded. The next user may work for another one. */
let fetchedFor: string | undefined;

async function fetchEverydayScreens() {
  const { clientName } = appStore.getState().user;
  const chosen = Object.values(chosenScreens(clientName));
  const files = new Set(['everyday-files', ...chosen.map((name) => `files-of-${name}`)].flatMap(filesNamed));
  if (files.size === 0 || fetchedFor === clientName) return;
  fetchedFor = clientName;
  try {
    // Fetches the files first: older browsers remember a failed `import()` until a reload, which ends the drafts.
    await Promise.all([...files].map(bringIntoCache));
    for (const name of chosen) await screenVariants[name].preload();
    for (const load of everydayScreens) await load();
  } catch {
    // A failure is not reported: a screen downloads what it lacks when it opens, and the next call tries again.
    fetchedFor = undefined;
  }
}

/**
 * Downloads the everyday screens when the browser is idle. Call it once a screen has sent its own requests. Gives a
 * function that cancels the download before it begins.
 */
export function fetchEverydayScreensWhenIdle(): () => void {
  const begin = () => void fetchEverydayScreens();
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(begin, 500);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(begin, { timeout: 2000 });
  return () => cancelIdleCallback(request);
}
