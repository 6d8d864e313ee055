/**
 * The screens of the menu, of a customer and of a visit: they open at once, also when the line has gone meanwhile. The
 * build reads this list (`tooling/downloads.ts`), and adds the cards, pages and dialogs of the activity table's rows.
 */
const everydayScreens = [
  () => import('./CustomerDirectory'),
  () => import('../customers/contacts/directory/ContactListScreen'),
  () => import('../content/media/lists/MediaLibraryScreen'),
  () => import('../agenda/AgendaScreen'),
  () => import('./CustomerSheet'),
  () => import('../content/messages/box/MessagingRoute'),
  () => import('./Visit'),
  () => import('../shell/top-bar/NavTabs'),
  () => import('../shell/top-bar/AvatarMenu'),
  // Needed exactly when the server cannot be asked for it.
  () => import('../shell/ServiceUnavailableScreen'),
];

async function bringIntoCache(file: string) {
  const answer = await fetch(file, { priority: 'low' });
  // A Wi-Fi portal answers every address with its own page.
  if (!answer.ok || answer.headers.get('Content-Type')?.includes('html')) throw new Error(`${file} did not come`);
  await answer.arrayBuffer();
}

let areFetched = false;

async function fetchEverydayScreens() {
  const files = document.querySelector<HTMLMetaElement>('meta[name="everyday-files"]')?.content.split(' ');
  if (!files || areFetched) return;
  areFetched = true;
  try {
    // First only the files: older browsers remember a failed `import()` until a reload, which ends the drafts.
    await Promise.all(files.map(bringIntoCache));
    for (const load of everydayScreens) await load();
  } catch {
    // Nobody waits for them: a screen fetches what it lacks when it opens, and the next call tries again.
    areFetched = false;
  }
}

/** Call it once a screen has sent its own requests. Gives what calls the fetch off, as long as it has not begun. */
export function fetchEverydayScreensWhenIdle(): () => void {
  const begin = () => void fetchEverydayScreens();
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(begin, 500);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(begin, { timeout: 2000 });
  return () => cancelIdleCallback(request);
}
