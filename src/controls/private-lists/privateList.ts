/** Customers or products that one user puts together, under a name. */
export interface PrivateList {
  'id-resource': string;
  name: string;
  note?: string;
}

/** What a user types about a list. */
export interface PrivateListTexts {
  name: string;
  note: string;
}
