/** For bars whose title has a logo: the two stay together in the middle. */
export const titleBesideLogo = { centerRegionFitContent: true, centerRegionMargin: '0 0 0 0.5rem' };

/** The bar of one record: its kind's logo, and beside it its name above its customer's. */
export const recordTitle = { ...titleBesideLogo, titleAlign: 'left', subtitleAlign: 'left' } as const;
