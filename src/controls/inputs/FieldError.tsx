import ErrorIcon from '@mui/icons-material/Error';
import type { ReactNode } from 'react';

interface FieldState {
  error?: ReactNode;
  touched?: boolean;
}

/** An error given as a bare flag marks the field at once, a text once the field was visited. */
export const isMarked = ({ error, touched }: FieldState) => error === true || Boolean(touched && error);

/** The error's text alone, for fields that stay silent until they were visited. */
export const errorOnceVisited = ({ error, touched }: FieldState) => (touched && error !== true ? error : undefined);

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
