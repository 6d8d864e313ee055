import type { UnknownAction } from '@reduxjs/toolkit';
import { notify } from '../../../core/page/notify';
import { coverScreen } from '../../../core/page/overlay';
import { blurActiveInput } from '../../../core/page/pageActions';
import { logError } from '../../../core/server/envelope';
import { failureText } from '../../../core/server/failureKinds';
import { inTurn } from '../../../core/server/inTurn';
import { appStore } from '../../../core/store/appStore';
import { draftNamed } from '../../../core/store/drafts';
import { Listeners } from '../../../core/store/Listeners';
import { type OrderRecord, orderDraftName } from '../../editing/orderRecord';
import { resetOrderState, selectOrderState } from '../../editing/orderSlice';
import type { OrderState } from '../../editing/orderState';
import { type EntryState, initialEntryState } from './entryState';

/** Ends a task without a word: its screen has gone, or the user has closed a prompt. */
export class TaskEnded extends Error {}

export interface EntryNavigation {
  goBack: () => void;
  goHome: () => void;
}

/**
 * One display of one order, from its read until the screen goes. It lies outside React, so that a tap draws only what
 * has subscribed to its result. The order itself is in the store's slice; the actions are the functions beside this file.
 */
export class OrderEntry {
  state = initialEntryState;
  /** As the server last sent it: the base of every post. A pricing does not replace it. */
  loaded?: OrderRecord;
  /** The answer to a validation may have been lost, and the order has not been read since. */
  mayBeValidated = false;
  /** What the server has asked or told so far. */
  promptCount = 0;
  /** The slice's state at the user's last change, until a save succeeds. */
  readonly draft;

  readonly #path = window.location.pathname;
  readonly #listeners = new Listeners();
  readonly subscribe = this.#listeners.subscribe;
  #isClosed = false;
  #tasks = 0;
  #uncover = () => {};

  constructor(
    readonly idOrder: string,
    readonly navigation: EntryNavigation,
  ) {
    this.draft = draftNamed<OrderState>(orderDraftName(idOrder));
  }

  get order(): OrderState {
    return selectOrderState(appStore.getState());
  }

  get header() {
    return this.order.orders[this.idOrder];
  }

  /** The address tells before React does, when the client has led to the service page or signed out. */
  get isOver(): boolean {
    return this.#isClosed || window.location.pathname !== this.#path;
  }

  /** While an answer is awaited, which would replace whatever is typed meanwhile. */
  get isBusy(): boolean {
    return this.#tasks > 0;
  }

  set(change: Partial<EntryState>): void {
    this.state = { ...this.state, ...change };
    this.#listeners.tell();
  }

  /** Belongs after every wait: a late answer must touch neither the slice nor the draft, nor lead to another request. */
  ensureShown(): void {
    if (this.isOver) throw new TaskEnded();
  }

  /** A change of the order that the server does not have yet. */
  keep(...actions: UnknownAction[]): void {
    const shownPrice = this.header?.price ?? 0;
    for (const action of actions) appStore.dispatch(action);
    this.draft.write(this.order);
    if (Math.abs((this.header?.price ?? 0) - shownPrice) > 0.005) this.set({ needComputePrice: true });
  }

  /** A change by the user; tells whether it was taken. */
  change(...actions: UnknownAction[]): boolean {
    const isTaken = this.state.canEdit && !this.isBusy && this.header !== undefined;
    if (isTaken) this.keep(...actions);
    return isTaken;
  }

  /**
   * Runs what talks to the server: under the overlay, and in the order's turn. A failure is told, also to a user who has
   * left meanwhile, and gives nothing.
   */
  async run<T>(task: () => Promise<T>, seeThrough = true): Promise<T | undefined> {
    // A quantity is reported when its field is left.
    if (document.activeElement?.matches('input, textarea')) blurActiveInput();
    this.#tasks += 1;
    this.cover(seeThrough);
    try {
      return await inTurn(`order/${this.idOrder}`, () => {
        this.ensureShown();
        return task();
      });
    } catch (failure) {
      if (failure instanceof TaskEnded) return undefined;
      logError(failure);
      // One that has led away from the screen was told by the client.
      if (this.#isClosed || !this.isOver) notify('error', failureText(failure));
      return undefined;
    } finally {
      this.#tasks -= 1;
      if (!this.isBusy) this.uncover();
    }
  }

  cover(seeThrough = true): void {
    this.uncover();
    if (!this.#isClosed) this.#uncover = coverScreen(seeThrough);
  }

  uncover(): void {
    this.#uncover();
  }

  close(): void {
    this.uncover();
    this.#isClosed = true;
    this.state.prompt?.answer(undefined);
    // React takes the fields away after their screen, and only then does one tell the number that was being typed.
    queueMicrotask(() => appStore.dispatch(resetOrderState()));
  }
}
