import GlobalStyles from '@mui/material/GlobalStyles';

/** Lifts calendars and dialogs above the agenda's own pop-ups, from which they open. */
export const PickerZIndexStyle = () => (
  <GlobalStyles styles={{ '.MuiPickerPopper-root, .MuiModal-root': { zIndex: '1600 !important' } }} />
);
