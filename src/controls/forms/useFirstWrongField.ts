import { useRef } from 'react';
import { useOnChange } from '../../core/page/useOnChange';

/**
 * Leads to the first wrong field after a refused submit: it may be out of sight, and a screen reader says its error.
 * Returns the form's ref.
 *
 * @param submit changes with each submit; 0 means that there was none yet
 */
export function useFirstWrongField(submit: unknown) {
  const form = useRef<HTMLFormElement>(null);
  useOnChange([submit], () => {
    if (submit === 0) return;
    const wrong = form.current?.querySelector<HTMLElement>('[aria-invalid=true]');
    // A date itself takes no focus, only its day, month and year do.
    const field = wrong?.querySelector<HTMLElement>('[role=spinbutton]') ?? wrong;
    field?.scrollIntoView({ block: 'center' });
    field?.focus({ preventScroll: true });
  });
  return form;
}
