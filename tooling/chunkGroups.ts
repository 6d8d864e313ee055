import type { Rolldown } from 'vite';

/*
 * Left to itself the bundler makes a file for every set of screens that share some code: dozens of small ones, each a
 * round trip on a slow line. These groups follow the order of the folders instead, so they import each other one way.
 */

type Group = Rolldown.CodeSplittingGroup;
type Graph = Pick<Rolldown.ChunkingContext, 'getModuleInfo'>;

/** Heavy libraries, which come only with a screen that needs them. */
const ENGINE =
  /node_modules\/(@mui\/x-date-pickers|survey-|@tiptap|prosemirror-|pdfjs-dist|chart\.js|@novu|barcode-detector|zxing-wasm|yet-another-react-lightbox|dompurify)/;

const BUSINESS_FOLDERS = ['customers', 'content', 'orders', 'store-checks', 'claims', 'agenda', 'app'];

/** What these modules load lazily is fetched before anybody asks for it: the list of screens, and the activities' rows. */
export const EVERYDAY_SCREENS = /src\/(app\/screens\/everydayScreens|.+Activity)\.tsx?$/;

/** The same, but each user fetches only those that his edition and his client give him. */
export const CHOSEN_SCREENS = /src\/app\/screens\/chosenScreens\.tsx$/;

export const isEngine = (id: string) => ENGINE.test(id);

/** Whether a module passes the test, or one of those that `next` leads to from it, however far. */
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

/** What several downloads share. A module that needs an engine stays out: its whole group would wait for that. */
const shared = (name: (id: string, graph: Graph) => string | null): Group => ({
  name: (id, graph) => (needsEngine(id, graph) ? null : name(id, graph)),
  debugName: 'shared',
  minShareCount: 2,
});

const folderOf = (id: string) => (id.includes('node_modules') ? undefined : /\/src\/([^/]+)\//.exec(id)?.[1]);
const isBusiness = (id: string) => BUSINESS_FOLDERS.includes(folderOf(id) ?? '');

/** Any other library comes with the module that imports it: what only engines share is thus left to them. */
const isKit = (id: string) => (id.includes('node_modules') ? id.includes('/@mui/') : !isBusiness(id));

/** The page's own script stays apart: it may wait for a download, which must not wait for it in turn. */
const start: Group = { name: 'start', tags: ['$initial'], test: (id) => !/(main\.tsx|\.html)$/.test(id) };

/** An earlier group takes a module first, together with all that it imports. */
export const corviaChunks: Group[] = [
  start,
  { name: 'home', test: /src\/app\/routes\/AppRoutes\.tsx$/ },
  // The carousel stands on the home screen.
  shared((id, graph) => ((isKit(id) && isEveryday(id, graph)) || id.includes('/embla-carousel') ? 'kit' : null)),
  shared((id, graph) => (isBusiness(id) && isEveryday(id, graph) ? 'everyday' : null)),
  shared((id) => (isKit(id) ? 'rare-kit' : null)),
  ...BUSINESS_FOLDERS.map((folder) => shared((id) => (folderOf(id) === folder ? folder : null))),
];

export const briselChunks: Group[] = [start, shared((id) => (isKit(id) ? 'kit' : null))];
