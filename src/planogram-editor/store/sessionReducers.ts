import type { PayloadAction } from '@reduxjs/toolkit';
import type { FamilyCatalog } from '../catalogue/familyCatalogue';
import type {
  AppStatus,
  BriselSession,
  BriselShelf,
  BriselState,
  CustomerFilter,
  PlanogramCheck,
  PlanogramFilter,
  SideMenuItem,
} from './editorState';

type State = BriselState;

/** A reducer that puts its payload where `put` says. */
const field =
  <P>(put: (state: State, value: P) => void) =>
  (state: State, { payload }: PayloadAction<P>) => {
    put(state, payload);
  };

/** Reducers for the session, the lists of the screens around the editor, and the flags of the canvas. */
export const sessionReducers = {
  setAppStatus: field<AppStatus>((state, status) => {
    state.app.status = status;
  }),
  setSelectedMenuItem: field<SideMenuItem>((state, item) => {
    state.app.selectedMenuItem = item;
  }),

  sessionStart: field<Pick<BriselSession, 'user' | 'shelfList'>>((state, { user, shelfList }) => {
    state.session = { user, shelfList };
  }),
  sessionOpen: field<{ currentShelf: BriselShelf }>(({ session }, { currentShelf }) => {
    if (session) session.currentShelf = currentShelf;
  }),
  setCurrentShelf: field<BriselShelf>(({ session }, shelf) => {
    if (session) session.currentShelf = shelf;
  }),
  sessionClose: (state: State) => {
    state.session = undefined;
  },

  setPlanogramSearchParams: field<PlanogramFilter>(({ planogramsearch }, params) => {
    planogramsearch.params = params;
  }),
  setPlanogramSearchPageNumber: field<number>(({ planogramsearch }, page) => {
    planogramsearch.pageNumber = page;
  }),
  setCustomerSearchParams: field<CustomerFilter>(({ customersearch }, params) => {
    customersearch.params = params;
  }),
  setCustomerSearchPageNumber: field<number>(({ customersearch }, page) => {
    customersearch.pageNumber = page;
  }),
  setCustomerSearchSort: field<string>(({ customersearch }, sort) => {
    customersearch.sort = sort;
  }),

  setLoading: field<boolean>(({ ui }, flag) => {
    ui.loading = flag;
  }),
  setLoadFailure: field<string | undefined>(({ ui }, reason) => {
    ui.loadFailure = reason;
  }),
  setLeaving: field<boolean>(({ ui }, flag) => {
    ui.leaving = flag;
  }),
  setDragging: field<boolean>(({ ui }, flag) => {
    ui.dragging = flag;
  }),
  setIsScrolling: field<boolean>(({ ui }, flag) => {
    ui.isScrolling = flag;
  }),
  setIsMovingElement: field<boolean>(({ ui }, flag) => {
    ui.isMovingElement = flag;
  }),
  setForceOffsetX: field<number | null>(({ ui }, x) => {
    ui.forceOffsetX = x;
  }),
  setDraggingMassId: field<string | undefined>(({ ui }, uid) => {
    ui.draggingMassId = uid;
  }),
  setSelectedFurnitureLoading: field<boolean>(({ editor }, flag) => {
    editor.selectedFurnitureLoading = flag;
  }),

  selectLibraryItem: field<number | undefined>(({ library }, index) => {
    library.selected = index;
  }),
  setCatalog: field<FamilyCatalog>((state, catalog) => {
    state.catalog = catalog;
  }),
  setCheck: field<PlanogramCheck | null>((state, check) => {
    state.check = check;
  }),
  resetDuplicateFamilyCode: (state: State) => {
    state.duplicateFamilyCode = null;
  },
  resetUpdateFromDB: (state: State) => {
    state.updateFromDb = null;
  },
};
