import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import { translator } from '../translator';
import { savedCopy } from './savedCopy';

/** The state from which a screen shows as it was left. Other screens read its lists by name, with `savedList`. */
export interface HistoryEntry {
  title: string;
  /** Route path of the screen: two customer sheets have one title. */
  path?: string;
  /** Set once the first load has ended well; without it the screen loads again when the user returns. */
  loaded?: boolean;
  /** The position in the browser's own history: tells a step back from a step forward. */
  step?: number;
  [member: string]: unknown;
}

/** An entry as its own screen gets it back, with all that it saved. */
export type SavedEntry<State> = HistoryEntry & State;

interface EntryUpdate {
  breadcrumbObj: Partial<HistoryEntry>;
  /** How many entries lie after the one to change; 0 for the last. */
  level?: number;
}

const longestHistory = 10;

const historySlice = createSlice({
  name: 'user',
  initialState: [] as HistoryEntry[],
  reducers: {
    addBreadcrumbs: (history, { payload }: PayloadAction<HistoryEntry>) => {
      if (history.length >= longestHistory) history.shift();
      history.push(savedCopy(payload));
    },
    /** Merges into the last entry; an earlier one (level 1 and more) is replaced whole. */
    updateBreadcrumbs: (state, { payload }: PayloadAction<EntryUpdate>) => {
      const history = [...current(state)];
      const members = savedCopy(payload.breadcrumbObj);
      const { level = 0 } = payload;
      const position = history.length - 1 - level;

      const changedContact = contactsOf(members)?.[0];
      if (changedContact) showContactOnItsCustomer(history, changedContact);

      if (level === 0) history[Math.max(position, 0)] = { ...history[position], ...members } as HistoryEntry;
      else if (position >= 0) history[position] = members as HistoryEntry;
      return history;
    },
    deleteBreadcrumbs: (history) => {
      history.pop();
    },
    resetBreadcrumbs: () => [],
  },
});

interface SavedContact {
  id?: unknown;
}

function contactsOf(entry: Partial<HistoryEntry> | undefined): SavedContact[] | undefined {
  const contacts = (entry?.contactList as { resource?: unknown } | undefined)?.resource;
  return Array.isArray(contacts) ? contacts : undefined;
}

/** A contact that changed on its own screen shows changed on the customer's, from which it was opened. */
function showContactOnItsCustomer(history: HistoryEntry[], changed: SavedContact) {
  const position = history.length - 2;
  const customer = history[position];
  const contacts = contactsOf(customer);
  if (!customer || !contacts || customer.title !== translator.t('client')) return;
  const resource = contacts.filter(Boolean).map((contact) => (contact.id === changed.id ? changed : contact));
  history[position] = { ...customer, contactList: { ...(customer.contactList as object), resource } };
}

export const historyReducer = historySlice.reducer;
export const { addBreadcrumbs, updateBreadcrumbs, deleteBreadcrumbs, resetBreadcrumbs } = historySlice.actions;
