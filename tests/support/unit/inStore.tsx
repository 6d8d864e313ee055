import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { appStore } from '../../../src/core/store/appStore';

/** Gives tested hooks and controls the app's store: `renderHook(useOrders, inStore)`, `render(<Total />, inStore)`. */
export const inStore = {
  wrapper: ({ children }: PropsWithChildren) => <Provider store={appStore}>{children}</Provider>,
};
