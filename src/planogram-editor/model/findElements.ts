import { assertDefined } from '../programmingError';
import type { Planogram } from './planogram';

function find<T>(elements: Record<string, T>, uid: string, kind: string): T {
  const element = elements[uid];
  assertDefined(element, `no ${kind} ${uid} in the planogram`);
  return element;
}

export const furnitureOf = ({ furnitures }: Planogram, uid: string) => find(furnitures, uid, 'furniture');
export const shelfOf = ({ shelves }: Planogram, uid: string) => find(shelves, uid, 'shelf');
export const massOf = ({ masses }: Planogram, uid: string) => find(masses, uid, 'mass');
