import type { CustomerRecord } from './customer';

/** A planned or realised visit of one user to one customer, on one shelf. It starts and ends on one day. */
export interface VisitRecord {
  '@rel': 'customer-interaction';
  '@href': string;
  /** "<dtb-id>,<cll-uid>" */
  'id-resource': string;
  'dtb-id': number;
  /** -1 on the placeholder of a visit that is being created. */
  'cll-uid': number;
  'cmr-uid': number;
  'slf-uid': number;
  /** Whose visit it is. */
  'usr-uid': number;
  'usr-first-name'?: string;
  'usr-last-name'?: string;
  /** Enumeration `CllStatus`: 0 planned, 1 in progress, from 2 on over; -1 on the placeholder. */
  'cll-status': number;
  'cll-status-text'?: string;
  /** "2025-03-31" */
  'cll-date': string;
  /** "09:05:00" */
  'cll-start-time': string;
  'cll-end-time': string;
  /** Enumeration `CllType`. */
  'cll-type': number;
  /** 1 when an appointment was made beforehand. */
  'cll-with-rdv'?: number;
  'cll-important'?: number;
  'cll-with-notification'?: number;
  /** The report on the visit. */
  'cll-note'?: string | null;
  /** The customer who is visited. */
  resource?: CustomerRecord | null;
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
}
