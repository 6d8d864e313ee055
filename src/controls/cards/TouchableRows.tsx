import type { CustomContainerComponentProps } from 'virtua';

/**
 * The box of a `Virtualizer`, given as its `as`. The library's own takes no press until a moment after the list has
 * moved, by a finger or by itself: the first tap on a row would be lost.
 */
export const TouchableRows = ({ style, ...props }: CustomContainerComponentProps) => (
  <div {...props} style={{ ...style, pointerEvents: undefined }} />
);
