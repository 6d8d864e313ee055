import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** Values with their texts, by the name of their enumeration. */
export type ClientEnums = Record<string, { value: string; text: string }[]>;

const initialState = { market: '1000', enums: {} as ClientEnums };

const norvaneSlice = createSlice({
  name: 'norvane',
  initialState,
  reducers: {
    setMarket: (state, { payload }: PayloadAction<string>) => ({ ...state, market: payload }),
    setEnums: (state, { payload }: PayloadAction<ClientEnums>) => ({ ...state, enums: payload }),
  },
});

export const norvaneReducer = norvaneSlice.reducer;
export const { setMarket, setEnums } = norvaneSlice.actions;
