import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { appStore } from '../../../src/core/store/appStore';

/** For tests of hooks and controls that read the store: `renderHook(useOrders, inStore)`, `render(<Total />, inStore)`. */
export const inStore = {
  wrapper: ({ children }: PropsWithChildren) => <Provider store={appStore}>{children}</Provider>,
};
