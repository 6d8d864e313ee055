/** The maker's business divisions, by `slf-uid`. */
export const SHELVES = { grocery: 1, drinks: 2, fresh: 3 } as const;
