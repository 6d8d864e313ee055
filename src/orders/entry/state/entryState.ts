import type { OrderModelRecord } from '../../orderModels';

/** The body of a 409 to a save or a validation. */
export interface OrderPromptRecord {
  id: string | number;
  prompt: string;
  type?: 'Question' | 'Information' | 'Error' | 'Warning';
}

export type PromptAnswer = 'Yes' | 'No' | 'Ok';

export enum Step {
  selection = 0,
  cart = 1,
}

/** What the order screen knows besides the order. */
export interface EntryState {
  /** None until the order has been read. */
  stepValue?: Step;
  canEdit: boolean;
  canValidate: boolean;
  /** It tells a return from an order, so no line can be changed without it. */
  orfModel: OrderModelRecord | null;
  /** Why it could not be read, in words. */
  modelFailure?: string;
  /** Day of the delivery on display; the first one shows while no delivery has this day. */
  selectedDate: string;
  /** The case whose line panel is open. */
  selectedPrdCaseCode: string | null;

  /** The amounts on display are not the server's. */
  needComputePrice: boolean;
  computePriceLoading: boolean;
  /** Flips at every change of a line. */
  triggerColorBG: boolean;
  /** What was changed in which line since the last pricing; see `markOf`. */
  unpriced: Record<string, true>;

  /** Waits for the user, who may also close it without an answer. */
  prompt?: { record: OrderPromptRecord; answer: (word: PromptAnswer | undefined) => void };
  isSameDateDialogOpen: boolean;
  isExitDialogOpen: boolean;
  /** The last save got no answer. */
  isSaveUnanswered: boolean;
}

export const initialEntryState: EntryState = {
  canEdit: false,
  canValidate: false,
  orfModel: null,
  selectedDate: '',
  selectedPrdCaseCode: null,
  needComputePrice: false,
  computePriceLoading: false,
  triggerColorBG: false,
  unpriced: {},
  isSameDateDialogOpen: false,
  isExitDialogOpen: false,
  isSaveUnanswered: false,
};

export const canChangeLines = ({ canEdit, orfModel }: EntryState) => canEdit && orfModel !== null;
