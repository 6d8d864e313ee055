/** The measures that the list of notices and the switches share. */
export const notificationStyle = {
  icon: '1rem',
  avatar: 32,
  rowHeight: 72,
  lineHeight: 1.45,
  separator: '1px solid rgba(0, 0, 0, 0.096)',
};
