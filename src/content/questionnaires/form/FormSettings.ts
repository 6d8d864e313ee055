import { createContext } from 'react';

interface Settings {
  isEditable: boolean;
  isOnVisit: boolean;
  /** The language in which the definition labels its choices. */
  locale?: string;
}

/** Gives the settings of a questionnaire's form to the app's own components inside it. */
export const FormSettings = createContext<Settings>({ isEditable: false, isOnVisit: false });
