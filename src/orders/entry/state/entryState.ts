import type { OrderModelRecord } from '../../orderModels';

/** A prompt of the server: the body of a 409 to a save or a validation. */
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

/** The state of the order screen, apart from the order itself. */
export interface EntryState {
  /** The step on display; undefined until the order has been read. */
  stepValue?: Step;
  canEdit: boolean;
  canValidate: boolean;
  /** The order's model. Tells a return from an order, so no line can be changed without it. */
  orfModel: OrderModelRecord | null;
  /** The reason why the model could not be read, as a text. */
  modelFailure?: string;
  /** Day of the delivery on display; the first one shows while no delivery has this day. */
  selectedDate: string;
  /** The case whose line panel is open. */
  selectedPrdCaseCode: string | null;

  /** True while the amounts on display are not the server's. */
  needComputePrice: boolean;
  computePriceLoading: boolean;
  /** Flips at every change of a line, so that the button for pricing flashes. */
  triggerColorBG: boolean;
  /** The changes since the last pricing, by line; `markOf` gives the keys. */
  unpriced: Record<string, true>;

  /** The prompt that waits for the user. `answer` gets undefined when he closes it without an answer. */
  prompt?: { record: OrderPromptRecord; answer: (word: PromptAnswer | undefined) => void };
  isSameDateDialogOpen: boolean;
  isExitDialogOpen: boolean;
  /** True when the last save got no answer. */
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
