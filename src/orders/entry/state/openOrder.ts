import { notify } from '../../../core/page/notify';
import { translator } from '../../../core/translator';
import { Step } from './entryState';
import type { OrderEntry } from './OrderEntry';
import { getOrder, giveUpDraft, showOrder } from './orderReading';
import { priceQuietly } from './orderSaving';

/** Brings back the changes that could not be saved. They replace the order that was just read: nothing is merged. */
function restoreDraft(entry: OrderEntry) {
  const draft = entry.draft.read();
  if (!draft) return;
  if (!entry.state.canEdit) return giveUpDraft(entry);
  showOrder(entry, { ...draft, productDict: entry.order.productDict });
  entry.set({ needComputePrice: true });
  notify('info', translator.t('order-changes-are-back'));
}

/** Reads the order, chooses the step, and has today's prices put on an order that can still be changed. */
export async function openOrder(entry: OrderEntry): Promise<void> {
  await entry.run(async () => {
    await getOrder(entry);
    restoreDraft(entry);
    const startsEmpty = entry.state.canEdit && entry.header?.['order-line'].length === 0;
    entry.set({ stepValue: startsEmpty ? Step.selection : Step.cart });
  }, 'white');

  if (!entry.state.canEdit) return;
  await entry.run(() => priceQuietly(entry));
}
