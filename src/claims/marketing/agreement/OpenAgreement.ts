import { notify } from '../../../core/page/notify';
import { logError, toArray } from '../../../core/server/envelope';
import { inTurn } from '../../../core/server/inTurn';
import { perSession } from '../../../core/session/untilLogout';
import { draftNamed } from '../../../core/store/drafts';
import { Listeners } from '../../../core/store/Listeners';
import { translator } from '../../../core/translator';
import { updateContractInStoredOperations } from '../customerOperations';
import {
  ContractStatus,
  contractId,
  contractKey,
  itemOf,
  type MarketingContractRecord,
  type OperationProduct,
} from '../marketingRecords';
import { updateContract, updateContractItem } from '../marketingRequests';
import { itemToPost, type Volume, type VolumesDraft, volumeCells } from './volumes';

/** Milliseconds after the last change of a volume. */
const VOLUMES_PAUSE = 700;

type Change = Pick<MarketingContractRecord, 'status' | 'note' | 'action-start-date' | 'action-end-date'>;

interface AgreementState {
  /** As the server last answered it. */
  contract: MarketingContractRecord;
  /** Typed volumes did not reach the server. */
  hasUnsavedVolumes: boolean;
}

/** By key. Posts go on after their screen has gone, and a return to it must find what they brought. */
const opened = perSession(() => new Map<string, OpenAgreement>());

export const canComment = ({ status, '@can-modify': canModify }: MarketingContractRecord) =>
  canModify !== false && (status === ContractStatus.InPreparation || status === ContractStatus.ToValidate);

/** One agreement, and all that is posted of it: one post after the other, each laid over the last answer. */
export class OpenAgreement {
  readonly key: string;
  /** The rights as they were when it was read: a step does not change them. */
  readonly isEditing: boolean;
  readonly canDelete: boolean;
  readonly volumesDraftName: string;
  readonly commentDraftName: string;
  readonly #volumes;
  readonly #comment;
  readonly #listeners = new Listeners();
  readonly subscribe = this.#listeners.subscribe;
  #state: AgreementState;
  #pause: number | undefined;

  /** For a record that the server has just given. */
  constructor(contract: MarketingContractRecord) {
    this.key = contractKey(contractId(contract));
    this.isEditing = contract['@can-modify'] === true && Number(contract.status) <= ContractStatus.ToValidate;
    this.canDelete = this.isEditing && contract['@can-delete'] === true;
    this.volumesDraftName = `${this.key}/volumes`;
    this.commentDraftName = `${this.key}/comment`;
    this.#volumes = draftNamed<VolumesDraft>(this.volumesDraftName);
    this.#comment = draftNamed<string>(this.commentDraftName);
    this.#dropDraftsThatAreTooLate(contract);
    this.#state = { contract, hasUnsavedVolumes: this.#volumes.read() !== undefined };
    opened().set(this.key, this);
  }

  /** For the record in a screen's history entry, which a later answer may have overtaken. */
  static resume(saved: MarketingContractRecord): OpenAgreement {
    return opened().get(contractKey(contractId(saved))) ?? new OpenAgreement(saved);
  }

  read = () => this.#state;

  /** @param products all of the action */
  setVolume(products: OperationProduct[], prdCode: string, volume: Volume, value: number): void {
    this.#volumes.write({ products, volume, values: { ...this.#volumes.read()?.values, [prdCode]: value } });
    window.clearTimeout(this.#pause);
    this.#pause = window.setTimeout(this.sendVolumes, VOLUMES_PAUSE);
  }

  /** Never rejects: a failure shows in the state, or as a toast when the user has left. */
  sendVolumes = (): Promise<void> =>
    inTurn(this.key, () => this.#postWaitingVolumes()).catch((failure) => {
      logError(failure);
      if (this.#listeners.isEmpty) notify('error', translator.t('volumes-not-saved'));
    });

  save = (change: Change): Promise<void> => inTurn(this.key, () => this.#post(change));

  /** What waits goes first: the next status would never take it. */
  step = (status: number): Promise<void> =>
    inTurn(this.key, async () => {
      await this.#postWaitingVolumes();
      const note = this.#comment.read();
      if (note !== undefined) await this.#comment.send(() => this.#post({ note }));
      await this.#post({ status });
    });

  async #post(change: Change) {
    const stored = this.#state.contract;
    const isNew = ([field, value]: [string, unknown]) => (stored[field as keyof Change] ?? '') !== value;
    if (!Object.entries(change).some(isNew)) return;
    const sent = { ...stored, ...change };
    const answer = await updateContract(sent);
    // This answer need not bring the products.
    this.#take({ ...sent, ...answer, items: itemOf(answer)?.products ? answer.items : sent.items });
    // The change stands, whatever becomes of the volumes.
    await this.#postItem().catch(logError);
  }

  async #postWaitingVolumes() {
    if (this.#volumes.read()) await this.#postItem();
  }

  async #postItem() {
    window.clearTimeout(this.#pause);
    const draft = this.#volumes.read();
    const sent = itemToPost(this.#state.contract, draft);
    if (!sent) return;
    try {
      const answer = await updateContractItem(sent);
      const { contract } = this.#state;
      this.#take({ ...contract, items: [{ ...sent, ...answer }, ...toArray(contract.items).slice(1)] });
    } catch (failure) {
      if (draft) this.#change({ hasUnsavedVolumes: true });
      throw failure;
    }
    // What was typed meanwhile waits for its own pause.
    if (this.#volumes.read() === draft) this.#volumes.forget();
    this.#change({ hasUnsavedVolumes: false });
  }

  #take(contract: MarketingContractRecord) {
    this.#dropDraftsThatAreTooLate(contract);
    this.#change({ contract, ...(!this.#volumes.read() && { hasUnsavedVolumes: false }) });
    updateContractInStoredOperations(contract, true);
  }

  #change(change: Partial<AgreementState>) {
    this.#state = { ...this.#state, ...change };
    this.#listeners.tell();
  }

  /** Somebody else may have moved the agreement on since they were typed. */
  #dropDraftsThatAreTooLate(contract: MarketingContractRecord) {
    const volume = this.#volumes.read()?.volume;
    const areVolumesLate = volume !== undefined && volumeCells(contract.status, this.isEditing)[volume] !== 'input';
    const isCommentLate = this.#comment.read() !== undefined && !canComment(contract);
    if (areVolumesLate) this.#volumes.forget();
    if (isCommentLate) this.#comment.forget();
    if (areVolumesLate || isCommentLate) notify('warning', translator.t('mko-contract-changes-dropped'));
  }
}
