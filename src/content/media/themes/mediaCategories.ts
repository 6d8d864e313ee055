import { colorToHex } from '../../../core/values/colours';
import type { ClassId } from '../mediaRecord';

/** A theme that pictures are filed under. */
export interface MediaCategoryRecord {
  'dtb-id': number;
  'dccla-uid': number;
  name: string;
  code?: string;
  color?: number | null;
  /** The ids of the theme above this one; null at the top. */
  'dtb-up-id'?: number | null;
  'dccla-up-uid'?: number | null;
}

export interface MediaCategoryNode extends MediaCategoryRecord {
  children: MediaCategoryNode[];
}

type Categories = readonly MediaCategoryRecord[];

export const categoryColor = (category: MediaCategoryRecord | undefined) =>
  typeof category?.color === 'number' ? colorToHex(category.color) : undefined;

/** Finds a theme by its ids, which may be numbers or texts. Without `dtbId`, database 0 is meant. */
export const findMediaCategory = (dtbId: ClassId, dcclaUid: ClassId, categories: Categories) =>
  categories.find(
    (category) => `${category['dtb-id']}` === `${dtbId ?? 0}` && `${category['dccla-uid']}` === `${dcclaUid}`,
  );

/** The themes from the top of the tree down to the one with these ids; undefined when `categories` lacks that one. */
export function mediaCategoryPath(dtbId: ClassId, dcclaUid: ClassId, categories: Categories) {
  const path: MediaCategoryRecord[] = [];
  let step = findMediaCategory(dtbId, dcclaUid, categories);
  while (step && !path.includes(step)) {
    path.unshift(step);
    step = findMediaCategory(step['dtb-up-id'], step['dccla-up-uid'], categories);
  }
  return path.length > 0 ? path : undefined;
}

export const mediaCategoryPathLabel = (path: Categories = []) => path.map(({ name }) => name).join(' > ');

/** The theme with these ids and all themes below it, level by level. */
export function mediaCategorySubtree(dtbId: number, dcclaUid: ClassId, categories: Categories): MediaCategoryRecord[] {
  const top = findMediaCategory(dtbId, dcclaUid, categories);
  const found = new Set(top && [top]);
  // The loop also visits the entries that join the set while it runs.
  for (const parent of found) {
    for (const child of categories) {
      if (child['dtb-up-id'] === parent['dtb-id'] && child['dccla-up-uid'] === parent['dccla-uid']) found.add(child);
    }
  }
  return [...found];
}

/** The themes at the top, with their children. A theme whose parent is not in the list stands at the top too. */
export function buildMediaCategoryTree(categories: Categories): MediaCategoryNode[] {
  const nodes = categories.map((category): MediaCategoryNode => ({ ...category, children: [] }));
  const byUid = new Map(nodes.map((node) => [node['dccla-uid'], node]));
  const roots: MediaCategoryNode[] = [];
  for (const node of nodes) {
    const parent = node['dccla-up-uid'] ? byUid.get(node['dccla-up-uid']) : undefined;
    (parent?.children ?? roots).push(node);
  }
  return roots;
}
