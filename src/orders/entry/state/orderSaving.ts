import { notify } from '../../../core/page/notify';
import { logError } from '../../../core/server/envelope';
import {
  failureStatus,
  isNotFound,
  isUnanswered,
  plainFailure,
  withFailureText,
} from '../../../core/server/failureKinds';
import { translator } from '../../../core/translator';
import { denormaliseOrder } from '../../editing/denormaliseOrder';
import { updateOrderInBreadcrumbs } from '../../editing/orderHistory';
import type { OrderRecord } from '../../editing/orderRecord';
import { postOrder, postPricing, postValidation } from '../../editing/orderRequests';
import { deleteSubOrder } from '../../editing/orderSlice';
import { fetchOrder } from '../../list/orderListRequests';
import { type OrderPromptRecord, Step } from './entryState';
import { type OrderEntry, TaskEnded } from './OrderEntry';
import { applyLoadedOrder, giveUpDraft, giveUpIfGone, showOrder, stateOf } from './orderReading';
import { postWithPrompts } from './serverPrompts';

function recordToPost(entry: OrderEntry): OrderRecord {
  entry.ensureShown();
  if (!entry.loaded) throw new TaskEnded();
  return denormaliseOrder(entry.loaded, entry.order);
}

const newDeliveriesOf = ({ order }: OrderEntry) =>
  Object.values(order.subOrders).filter((delivery) => delivery['orf-id'] < 0);

/** One that the server objects to comes back with its answer, if it then accepts it. Typed lines are not given up. */
function takeOutNewDeliveries(entry: OrderEntry, { type }: OrderPromptRecord): void {
  const empty = newDeliveriesOf(entry).filter((delivery) => delivery['order-line'].length === 0);
  if (type !== 'Question' && empty.length > 0) entry.keep(...empty.map((delivery) => deleteSubOrder(delivery)));
}

/** Posts the order whole, so that a second try doubles nothing. Belongs inside `entry.run`. */
async function store(entry: OrderEntry, readsAll = false): Promise<void> {
  const order = recordToPost(entry);
  entry.set({ isSaveUnanswered: false });
  const post = (answers: string) => postOrder(order, answers);
  const saved = await postWithPrompts(entry, post, (prompt) => takeOutNewDeliveries(entry, prompt)).catch((failure) => {
    entry.set({ isSaveUnanswered: isUnanswered(failure) });
    if (!entry.isOver || !isNotFound(failure)) throw failure;
    // Who has left, and may have deleted the order since, need only hear what he has lost with it.
    giveUpIfGone(entry, failure);
    throw new TaskEnded();
  });
  updateOrderInBreadcrumbs(saved);
  // Also once the user has left: a draft that outlives its save would later undo what others have changed since.
  entry.draft.forget();
  entry.ensureShown();
  await applyLoadedOrder(entry, saved, readsAll);
}

/** Has the server number the deliveries that it does not know yet. Belongs inside `entry.run`. */
export async function storeNewDeliveries(entry: OrderEntry): Promise<void> {
  if (newDeliveriesOf(entry).length > 0) await store(entry);
}

/**
 * Tells whether it succeeded. New deliveries are stored first: only a save has to number them, and one without a number
 * would be lost with its lines.
 */
async function price(entry: OrderEntry, isAskedFor: boolean, readsAll: boolean): Promise<boolean> {
  await storeNewDeliveries(entry);
  entry.set({ computePriceLoading: true });
  try {
    const priced = await stateOf(entry, await postPricing(recordToPost(entry)), readsAll);
    if (Object.keys(priced.subOrders).length < Object.keys(entry.order.subOrders).length) {
      throw plainFailure(translator.t('error-500'));
    }
    showOrder(entry, priced);
    entry.set({ needComputePrice: false, unpriced: {} });
    return true;
  } catch (failure) {
    entry.ensureShown();
    if (isAskedFor) throw failure;
    logError(failure);
    return false;
  } finally {
    entry.set({ computePriceLoading: false });
  }
}

export const orderValuation = (entry: OrderEntry) => entry.run(() => price(entry, true, true));

/** A pricing that the user did not ask for: when it fails, the amounts stay provisional and the work goes on. */
export const priceQuietly = (entry: OrderEntry, readsAll = false) => price(entry, false, readsAll);

const tellValidated = () => notify('success', translator.t('order-validation-success'));

/** Had the server taken a validation whose answer was lost, it would refuse every save: look first, and end there. */
async function endIfValidated(entry: OrderEntry): Promise<void> {
  const order = await fetchOrder(entry.idOrder).catch(logError);
  if (!order) return;
  entry.mayBeValidated = false;
  if (order.status <= 0) return;
  updateOrderInBreadcrumbs(order);
  await applyLoadedOrder(entry, order);
  entry.set({ stepValue: Step.cart });
  if (entry.draft.read()) giveUpDraft(entry);
  else tellValidated();
  throw new TaskEnded();
}

/** Belongs inside `entry.run`. */
export async function priceAndStore(entry: OrderEntry): Promise<void> {
  if (entry.mayBeValidated) await endIfValidated(entry);
  const isPriced = await priceQuietly(entry, true);
  await store(entry, !isPriced);
}

/** Tells whether the server has all of the order; when not, the user knows why. */
export async function saveOrder(entry: OrderEntry): Promise<boolean> {
  if (!entry.state.canEdit) return true;
  const isSaved = await entry.run(async () => {
    await priceAndStore(entry);
    return true;
  });
  return Boolean(isSaved);
}

export const validateOrder = (entry: OrderEntry) =>
  entry.run(async () => {
    const { promptCount } = entry;
    await priceAndStore(entry);
    // An answer may have changed the order: the user sees it again before it is validated for good.
    if (entry.promptCount > promptCount) return;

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
    if (stored) await applyLoadedOrder(entry, stored);
    else entry.set({ canEdit: false, canValidate: false });
  }, false);

/** The back button: saves first, and asks when that fails. While a prompt waits for its answer, nothing has failed. */
export async function leaveOrder(entry: OrderEntry): Promise<void> {
  const isSaved = await saveOrder(entry);
  if (entry.isOver) return;
  if (isSaved || !entry.state.canEdit) entry.navigation.goBack();
  else entry.set({ isExitDialogOpen: true });
}

/** What the server refused is given up. What could not reach it is kept for the next display. */
export function leaveWithoutSaving(entry: OrderEntry): void {
  if (!entry.state.isSaveUnanswered) entry.draft.forget();
  entry.navigation.goBack();
}
