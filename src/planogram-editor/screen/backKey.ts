/**
 * `onStep` is called for a step in the browser's history before the router learns of it. The window calls its listeners
 * in the order in which they were added, capturing or not, so this one is added at the start of the page.
 */
export const backKey: { onStep?: (event: PopStateEvent) => void } = {};

window.addEventListener('popstate', (event) => backKey.onStep?.(event));
