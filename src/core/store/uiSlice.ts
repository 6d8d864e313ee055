import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { notify } from '../page/notify';

interface UiSettings {
  elementsPerPage: number;
  photosPerPage: number;
  /** Whether the side menu shows. A screen hides it by `hideBottomMenu`. */
  showMenu: boolean;
}

interface UiState {
  /** True while the full loading overlay hides the page. */
  loading: boolean;
  /** True while the see-through overlay blocks the page, but leaves it visible. */
  transparentLoading: boolean;
  theme: string;
  skin: string;
  settings: UiSettings;
  /** Translated label of the active menu entry. */
  bottomMenuValue: string;
}

const initialState: UiState = {
  loading: false,
  transparentLoading: false,
  theme: 'default',
  skin: 'blue',
  settings: { elementsPerPage: 24, photosPerPage: 12, showMenu: true },
  bottomMenuValue: 'Accueil',
};

const uiSlice = createSlice({
  name: 'ui',
  initialState,
  reducers: {
    /** Without an argument the full overlay shows; with any, the see-through one. */
    loadingStart: (state, { payload }: PayloadAction<boolean | string | null | undefined>) => {
      if (payload === undefined) state.loading = true;
      else state.transparentLoading = true;
    },
    loadingSuccess: (state) => {
      state.loading = false;
      state.transparentLoading = false;
    },
    /** Ends the loading after a failure: tells the user, and removes both overlays. */
    loadingFail: (state, { payload }: PayloadAction<unknown>) => {
      notify('error', payload);
      state.loading = false;
      state.transparentLoading = false;
    },
    setSettings: (state, { payload }: PayloadAction<UiSettings>) => {
      state.settings = payload;
    },
    showBottomMenu: (state, { payload }: PayloadAction<boolean>) => {
      state.settings.showMenu = payload;
    },
    setBottomMenuValue: (state, { payload }: PayloadAction<string>) => {
      state.bottomMenuValue = payload;
    },
    resetUIafterLogout: () => initialState,
  },
});

export const uiReducer = uiSlice.reducer;
export const {
  loadingStart,
  loadingSuccess,
  loadingFail,
  setSettings,
  showBottomMenu,
  setBottomMenuValue,
  resetUIafterLogout,
} = uiSlice.actions;
