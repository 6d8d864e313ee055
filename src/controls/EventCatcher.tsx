import type { ComponentProps } from 'react';

/**
 * Hears the keys, clicks or focus of the controls inside it as they bubble up. It is no control itself, so it has no
 * role and takes no focus; for something that can be pressed take `pressable`.
 */
export const EventCatcher = (props: Omit<ComponentProps<'div'>, 'role' | 'tabIndex'>) => <div {...props} />;
