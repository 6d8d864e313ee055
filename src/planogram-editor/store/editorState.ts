import type { CatalogFamily, DuplicateFamilyCode, FamilyCatalog } from '../catalogue/familyCatalogue';
import type { CatalogUpdateReport } from '../catalogue/refreshMasses';
import type { Planogram } from '../model/planogram';

export interface BriselShelf {
  'slf-uid': number;
  name: string;
  /** "1" when the user may work on the shelf. */
  'working-shelf'?: string;
}

export interface BriselUser {
  'usr-uid': number;
  'first-name'?: string;
  'last-name': string;
  'user-position'?: { uid: number; name: string };
  shelf: BriselShelf[];
}

export interface BriselSession {
  user: BriselUser;
  /** The shelves that the user may work on. */
  shelfList: BriselShelf[];
  /** The shelf that the user works on; absent until he has chosen one. */
  currentShelf?: BriselShelf;
}

export type AppStatus = 'stopped' | 'starting' | 'started' | 'stopping';

export const SideMenuItem = { Home: 0, Planograms: 1, Customers: 2 } as const;
export type SideMenuItem = (typeof SideMenuItem)[keyof typeof SideMenuItem];

/** The filter of the planogram list; an empty text sets no condition. */
export interface PlanogramFilter {
  name: string;
  'cmr-uid': string;
  status: string;
  'smtpt-uid': string;
}

export interface CustomerFilter {
  name: string;
  code: string;
  'cmrch-name': string;
  zip: string;
  city: string;
}

/** A gondola that the library offers. */
export interface FurnitureModelInfo {
  code: string;
  name: string;
}

/** The families that a validation asks the user about. */
export interface PlanogramCheck {
  /** Families that stand in the planogram although the catalogue does not allow them there. */
  invalid: CatalogFamily[];
  /** Families that could be placed and have no mass. */
  missing: CatalogFamily[];
}

type EditorMode = 'create' | 'editMass' | 'editFurniture' | null;

export interface BriselState {
  app: { status: AppStatus; selectedMenuItem?: SideMenuItem };
  session?: BriselSession;
  /** Changes whenever a planogram is closed, so that a task can tell whether its own is still open. */
  opening: number;
  planogramsearch: { params: PlanogramFilter; pageNumber: number };
  customersearch: { params: CustomerFilter; pageNumber: number; sort: string };
  ui: {
    loading: boolean;
    /** True when the user wants to leave the planogram as soon as nothing is lost by it. */
    leaving: boolean;
    planogramLoaded: boolean;
    /** Why the planogram could not be opened, as long as another try may help. */
    loadFailure?: string;
    /** True during a drag of any kind. */
    dragging: boolean;
    /** The place to which the canvas must scroll once, in millimetres. */
    forceOffsetX: number | null;
    isScrolling: boolean;
    isMovingElement: boolean;
    draggingMassId?: string;
  };
  modeEdit: boolean;
  /** `selected`: index of the model chosen for the gondola being created. */
  library: { infos: FurnitureModelInfo[]; selected?: number };
  catalog?: FamilyCatalog;
  /** The planogram on display and its last saved version: the same object exactly when nothing is unsaved. */
  planogram: { current?: Planogram; saved?: Planogram };
  editor: {
    mode: EditorMode;
    selectedFurnitureId?: string;
    selectedFurnitureLoading: boolean;
    selectedMassId?: string;
  };
  check: PlanogramCheck | null;
  duplicateFamilyCode: DuplicateFamilyCode[] | null;
  updateFromDb: CatalogUpdateReport | null;
}

export const initialBriselState: BriselState = {
  app: { status: 'stopped' },
  opening: 0,
  planogramsearch: { params: { name: '', 'cmr-uid': '', status: '', 'smtpt-uid': '' }, pageNumber: 0 },
  customersearch: { params: { name: '', code: '', 'cmrch-name': '', zip: '', city: '' }, pageNumber: 0, sort: '' },
  ui: {
    loading: true,
    leaving: false,
    planogramLoaded: false,
    dragging: false,
    forceOffsetX: null,
    isScrolling: false,
    isMovingElement: false,
  },
  modeEdit: false,
  library: { infos: [] },
  planogram: {},
  editor: { mode: null, selectedFurnitureLoading: false },
  check: null,
  duplicateFamilyCode: null,
  updateFromDb: null,
};
