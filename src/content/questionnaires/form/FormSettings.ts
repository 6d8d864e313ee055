import { createContext } from 'react';

interface Settings {
  isEditable: boolean;
  isOnVisit: boolean;
  /** The language in which the definition labels its choices. */
  locale?: string;
}

/** What the app's own components inside a form need to know about that form. */
export const FormSettings = createContext<Settings>({ isEditable: false, isOnVisit: false });
