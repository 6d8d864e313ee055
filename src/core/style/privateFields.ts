/**
 * A theme option of both pages: the browser keeps nothing of what is typed or chosen. Otherwise it would offer a
 * contact's name and number to the device's next user, on any site. The fields of a sign-in set `autoComplete`
 * themselves, and are kept.
 */
export const privateFields = {
  MuiInputBase: { defaultProps: { autoComplete: 'off' } },
  MuiPickersInputBase: { defaultProps: { slotProps: { htmlInput: { autoComplete: 'off' } } } },
};
