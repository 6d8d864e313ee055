/** The height of a news slide that is not unfolded, and of its placeholder. */
export const NEWS_COLLAPSED_HEIGHT_PX = 250;
