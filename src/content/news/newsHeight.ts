/** Of a slide that is not unfolded, and of what stands in its place. */
export const NEWS_COLLAPSED_HEIGHT_PX = 250;
