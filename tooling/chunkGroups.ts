import type { Rolldown } from 'vite';

/*
 * Without groups, the bundler makes a small file for every set of screens that share code: dozens of round trips on a
 * slow line. These groups follow the order of the folders, so that imports between files go one way only.
 */

type Group = Rolldown.CodeSplittingGroup;
type Graph = Pick<Rolldown.ChunkingContext, 'getModuleInfo'>;

/** Heavy libraries, which come only with a screen that needs them. */
const ENGINE =
  /node_modules\/(@mui\/x-date-pickers|survey-|@tiptap|prosemirror-|pdfjs-dist|chart\.js|@novu|barcode-detector|zxing-wasm|yet-another-react-lightbox|dompurify)/;

const BUSINESS_FOLDERS = ['customers', 'content', 'orders', 'store-checks', 'claims', 'agenda', 'app'];

/**
 * Modules whose lazy imports are fetched before the user asks for them: the list of screens, and the activities' rows.
 */
export const EVERYDAY_SCREENS = /src\/(app\/screens\/everydayScreens|.+Activity)\.tsx?$/;

/** A module whose lazy imports are fetched early too, but only those that the user's edition and client give him. */
export const CHOSEN_SCREENS = /src\/app\/screens\/chosenScreens\.tsx$/;

export const isEngine = (id: string) => ENGINE.test(id);

/** Makes a test that a module passes when it, or any module that `next` leads to from it, passes the given one. */
function leadsTo(next: (module: Rolldown.ModuleInfo) => string[], test: (module: Rolldown.ModuleInfo) => boolean) {
  return (id: string, graph: Graph): boolean => {
    const met = new Set([id]);
    for (const one of met) {
      const module = graph.getModuleInfo(one);
      if (!module) continue;
      if (test(module)) return true;
      for (const other of next(module)) met.add(other);
    }
    return false;
  };
}

const needsEngine = leadsTo(
  (module) => module.importedIds,
  (module) => isEngine(module.id),
);

const isEveryday = leadsTo(
  (module) => module.importers,
  (module) => module.dynamicImporters.some((id) => EVERYDAY_SCREENS.test(id) || CHOSEN_SCREENS.test(id)),
);

/** Modules that several downloads share. One that needs an engine stays out: its whole group would wait for that. */
const shared = (name: (id: string, graph: Graph) => string | null): Group => ({
  name: (id, graph) => (needsEngine(id, graph) ? null : name(id, graph)),
  debugName: 'shared',
  minShareCount: 2,
});

const folderOf = (id: string) => (id.includes('node_modules') ? undefined : /\/src\/([^/]+)\//.exec(id)?.[1]);
const isBusiness = (id: string) => BUSINESS_FOLDERS.includes(folderOf(id) ?? '');

/**
 * Whether a module belongs to the shared kit. Any other library comes with the module that imports it: what only
 * engines share is thus left to them.
 */
const isKit = (id: string) => (id.includes('node_modules') ? id.includes('/@mui/') : !isBusiness(id));

/**
 * The first scripts. The page's own one stays apart: it may wait for a download, which must not wait for it in turn.
 */
const start: Group = { name: 'start', tags: ['$initial'], test: (id) => !/(main\.tsx|\.html)$/.test(id) };

/** The groups of Corvia's downloads. An earlier group takes a module first, together with all that it imports. */
export const corviaChunks: Group[] = [
  start,
  { name: 'home', test: /src\/app\/routes\/AppRoutes\.tsx$/ },
  // The carousel belongs here because the home screen shows it.
  shared((id, graph) => ((isKit(id) && isEveryday(id, graph)) || id.includes('/embla-carousel') ? 'kit' : null)),
  shared((id, graph) => (isBusiness(id) && isEveryday(id, graph) ? 'everyday' : null)),
  shared((id) => (isKit(id) ? 'rare-kit' : null)),
  ...BUSINESS_FOLDERS.map((folder) => shared((id) => (folderOf(id) === folder ? folder : null))),
];

export const briselChunks: Group[] = [start, shared((id) => (isKit(id) ? 'kit' : null))];
