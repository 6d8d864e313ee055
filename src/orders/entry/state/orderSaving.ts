import { notify } from '../../../core/page/notify';
import { logError } from '../../../core/server/envelope';
import { failureStatus, isUnanswered, withFailureText } from '../../../core/server/failureKinds';
import { translator } from '../../../core/translator';
import { denormaliseOrder } from '../../editing/denormaliseOrder';
import { updateOrderInBreadcrumbs } from '../../editing/orderHistory';
import type { OrderRecord } from '../../editing/orderRecord';
import { postOrder, postPricing, postValidation } from '../../editing/orderRequests';
import type { ProductDict } from '../../editing/orderState';
import { fetchOrder } from '../../list/orderListRequests';
import { type OrderPromptRecord, Step } from './entryState';
import { type OrderEntry, TaskEnded } from './OrderEntry';
import { applyLoadedOrder, giveUpDraft, showOrder, stateOf } from './orderReading';
import { postWithPrompts } from './serverPrompts';

type OnPrompt = (prompt: OrderPromptRecord) => void;

function recordToPost(entry: OrderEntry): OrderRecord {
  entry.ensureShown();
  if (!entry.loaded) throw new TaskEnded();
  return denormaliseOrder(entry.loaded, entry.order);
}

/** Gives the products that were read for it. */
async function price(entry: OrderEntry, justRead?: ProductDict): Promise<ProductDict> {
  entry.set({ computePriceLoading: true });
  try {
    const priced = await stateOf(entry, await postPricing(recordToPost(entry)), justRead);
    showOrder(entry, priced);
    entry.set({ needComputePrice: false, unpriced: {} });
    return priced.productDict;
  } finally {
    entry.set({ computePriceLoading: false });
  }
}

/** A pricing that the user did not ask for: when it fails, the amounts stay provisional and the work goes on. */
export const priceQuietly = (entry: OrderEntry, justRead?: ProductDict) =>
  price(entry, justRead).catch((failure) => {
    entry.ensureShown();
    logError(failure);
    return undefined;
  });

export const orderValuation = (entry: OrderEntry) => entry.run(() => price(entry));

/** Posts the order whole, so that a second try doubles nothing. Belongs inside `entry.run`. */
export async function store(entry: OrderEntry, justRead?: ProductDict, onPrompt?: OnPrompt): Promise<void> {
  const order = recordToPost(entry);
  entry.set({ isSaveUnanswered: false });
  const saved = await postWithPrompts(entry, (answers) => postOrder(order, answers), onPrompt).catch((failure) => {
    entry.set({ isSaveUnanswered: isUnanswered(failure) });
    throw failure;
  });
  updateOrderInBreadcrumbs(saved);
  entry.ensureShown();
  entry.draft.forget();
  await applyLoadedOrder(entry, saved, justRead);
}

const tellValidated = () => notify('success', translator.t('order-validation-success'));

/** Had the server taken a validation whose answer was lost, it would refuse every save: look first, and end there. */
async function endIfValidated(entry: OrderEntry): Promise<void> {
  const order = await fetchOrder(entry.idOrder).catch(logError);
  if (!order) return;
  entry.mayBeValidated = false;
  if (order.status <= 0) return;
  updateOrderInBreadcrumbs(order);
  await applyLoadedOrder(entry, order, entry.order.productDict);
  entry.set({ stepValue: Step.cart });
  if (entry.draft.read()) giveUpDraft(entry);
  else tellValidated();
  throw new TaskEnded();
}

/** Belongs inside `entry.run`. */
export async function priceAndStore(entry: OrderEntry, onPrompt?: OnPrompt): Promise<void> {
  if (entry.mayBeValidated) await endIfValidated(entry);
  await store(entry, await priceQuietly(entry), onPrompt);
}

/** Tells whether the server has stored the order; when not, the user knows why. */
export async function saveOrder(entry: OrderEntry): Promise<boolean> {
  const isSaved = await entry.run(async () => {
    await priceAndStore(entry);
    return true;
  });
  return Boolean(isSaved);
}

export const validateOrder = (entry: OrderEntry) =>
  entry.run(async () => {
    let wasAsked = false;
    await priceAndStore(entry, () => {
      wasAsked = true;
    });
    // An answer may have changed the order: the user sees it again before it is validated for good.
    if (wasAsked) return;

    const order = recordToPost(entry);
    const validated = await withFailureText(
      postWithPrompts(entry, (answers) => postValidation(order, answers)),
      { failed: translator.t('order-validation-error') },
    ).catch((failure) => {
      // The tablet app gives a server's error for an answer that was lost.
      entry.mayBeValidated = isUnanswered(failure) || failureStatus(failure) === 500;
      throw failure;
    });
    if (validated) updateOrderInBreadcrumbs(validated);
    entry.ensureShown();
    // The server has taken it: a read that fails now must not tell otherwise.
    const stored = (await fetchOrder(entry.idOrder).catch(logError)) ?? validated;
    if (!stored || stored.status > 0) tellValidated();
    if (stored) await applyLoadedOrder(entry, stored, entry.order.productDict);
    else entry.set({ canEdit: false, canValidate: false });
  }, false);

/** The back button: saves first, and asks when that fails. While a prompt waits for its answer, nothing has failed. */
export async function leaveOrder(entry: OrderEntry): Promise<void> {
  const isSaved = entry.state.canEdit && (await saveOrder(entry));
  if (entry.isOver) return;
  if (isSaved || !entry.state.canEdit) entry.navigation.goBack();
  else entry.set({ isExitDialogOpen: true });
}

/** What the server refused is given up. What could not reach it is kept for the next display. */
export function leaveWithoutSaving(entry: OrderEntry): void {
  if (!entry.state.isSaveUnanswered) entry.draft.forget();
  entry.navigation.goBack();
}
