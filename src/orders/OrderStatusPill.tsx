import { Pill } from '../controls/Pill';
import { useEnumColor, useEnumText } from '../core/enums/enumHooks';

export const useOrderStatusColor = (status: number | undefined) => useEnumColor('OrderFormStatus', status);

/** Lets the text wrap: some statuses are half a sentence, and differ only at their end. */
const wrapping = { whiteSpace: 'normal', textAlign: 'center' } as const;

/** The status of an order, or of one of its deliveries. */
export function OrderStatusPill({ status, $maxWidth }: { status: number; $maxWidth?: string }) {
  const text = useEnumText('OrderFormStatus', status);
  const color = useOrderStatusColor(status);
  return text ? <Pill text={text} color={color} $maxWidth={$maxWidth} style={wrapping} /> : null;
}
