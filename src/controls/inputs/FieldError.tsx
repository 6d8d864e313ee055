import ErrorIcon from '@mui/icons-material/Error';
import type { ReactNode } from 'react';

interface FieldState {
  error?: ReactNode;
  touched?: boolean;
}

/**
 * Whether the field is marked as wrong: at once when `error` is a bare flag, after the first visit when it is a text.
 */
export const isMarked = ({ error, touched }: FieldState) => error === true || Boolean(touched && error);

/** The error's text alone; a bare flag has none. */
export const errorText = ({ error }: FieldState) => (error === true ? undefined : error);

/** The error's text, but only once the user has visited the field. */
export const errorOnceVisited = (field: FieldState) => (field.touched ? errorText(field) : undefined);

/** An error text with its icon, as it stands under a field. */
export function renderFieldError(error: ReactNode) {
  if (!error || error === true) return null;
  return (
    <span style={{ display: 'flex', alignItems: 'center', minHeight: '1rem' }}>
      <ErrorIcon style={{ width: '1rem', height: '1rem', marginRight: '0.5rem' }} />
      {error}
    </span>
  );
}
