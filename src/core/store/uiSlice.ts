import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { notify } from '../page/notify';

interface UiSettings {
  elementsPerPage: number;
  photosPerPage: number;
  /** The side menu, which `hideBottomMenu` of a screen takes away. */
  showMenu: boolean;
}

interface UiState {
  /** The full loading overlay hides the page. */
  loading: boolean;
  /** The see-through one leaves the page visible, but blocked. */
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
    /** The common end of what failed: tells it and frees the screen. */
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
