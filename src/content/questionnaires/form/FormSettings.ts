import { createContext } from 'react';

interface Settings {
  isEditable: boolean;
  isOnVisit: boolean;
  /** The language in which the definition labels its choices. */
  locale?: string;
}

/** What the app's own pieces inside a form know of it. */
export const FormSettings = createContext<Settings>({ isEditable: false, isOnVisit: false });
