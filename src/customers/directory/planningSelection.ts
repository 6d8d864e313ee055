/** Signing out forgets it too. */
const SELECTION = 'customersToSchedule';

/** `cmr-uid` of the customers whose visits the user wants to plan. The planning screen finds them here. */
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
