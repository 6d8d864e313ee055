import { translator } from '../../../core/translator';

export const categoryCountText = (count: number) =>
  `${count} ${count > 1 ? translator.t('collection-categories') : translator.t('collection-category').toLowerCase()}`;

/** Adds the matching lines to a count, as in "3 / 12 produits". Without a filter `matches` is undefined. */
export const withMatches = (countText: string, matches: number | undefined) =>
  matches === undefined ? countText : `${matches} / ${countText}`;
