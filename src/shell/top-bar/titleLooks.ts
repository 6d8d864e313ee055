/** The look of a bar whose title has a logo: the two stay together in the middle. */
export const titleBesideLogo = { centerRegionFitContent: true, centerRegionMargin: '0 0 0 0.5rem' };

/** The look of a record's bar: the logo of its kind, and beside it the record's name above the customer's. */
export const recordTitle = { ...titleBesideLogo, titleAlign: 'left', subtitleAlign: 'left' } as const;
