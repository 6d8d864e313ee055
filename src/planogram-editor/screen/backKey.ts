/**
 * Hears of a step in the history before the router does. Listeners of the window are called in the order in which they
 * were added, capturing or not: so this one is there from the start of the page, long before anybody needs it.
 */
export const backKey: { onStep?: (event: PopStateEvent) => void } = {};

window.addEventListener('popstate', (event) => backKey.onStep?.(event));
