/** The storage key of the selected customers. Signing out clears it too. */
const SELECTION = 'customersToSchedule';

/** The `cmr-uid` of each customer whose visit the user wants to plan. The planning screen reads them. */
export function planningSelection(): string[] {
  try {
    const stored: unknown = JSON.parse(localStorage.getItem(SELECTION) ?? '[]');
    return Array.isArray(stored) ? stored.map(String) : [];
  } catch {
    return [];
  }
}

export function storePlanningSelection(cmrUids: string[]): void {
  localStorage.setItem(SELECTION, JSON.stringify(cmrUids));
}
