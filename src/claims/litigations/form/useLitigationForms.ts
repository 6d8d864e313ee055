import type { MediaRecord } from '../../../content/media/mediaRecord';
import { runWithOverlay } from '../../../core/page/overlay';
import { useDraft } from '../../../core/store/drafts';
import { selectedShelfUid } from '../../../core/store/selectedShelf';
import { changeLitigation, today } from '../litigationActions';
import { addLitigationPictureToBreadcrumbs, addLitigationToBreadcrumbs } from '../litigationHistory';
import {
  changeDraftName,
  creationDraftName,
  type LitigationFields,
  type LitigationRecord,
  LitigationStatus,
} from '../litigationRecord';
import { createLitigation } from '../litigationRequests';
import { uploadClaimPhoto } from '../photos/AddClaimPicture';
import { type FormPhoto, usePhotoForm } from '../photos/usePhotoForm';
import { assigneeOf } from './ClaimFields';

type Changes = Partial<LitigationFields>;

interface Creation {
  /** What the record has before the user sets anything, besides what every new one has. */
  start: LitigationFields;
  upload: (photo: FormPhoto, created: LitigationRecord) => Promise<MediaRecord>;
  /** With the record; without it the user gave up. */
  end: (created: LitigationRecord | undefined) => void;
}

const everyNewOne = () => ({
  'lit-info-n1': String(selectedShelfUid() ?? ''),
  'lit-status': LitigationStatus.open,
  'lit-start-date': today(),
  'lit-upd-date': today(),
  'lit-note': '',
});

/** The form of a new claim or ticket. */
export function useLitigationCreation({ start, upload, end }: Creation) {
  const draftName = creationDraftName(start);
  const recordOf = (fields: Changes): LitigationFields => ({ ...start, ...everyNewOne(), ...fields });
  const form = usePhotoForm<LitigationFields, LitigationRecord>(draftName, {
    save: async (fields) => {
      const created = await createLitigation(recordOf(fields));
      addLitigationToBreadcrumbs(created);
      return created;
    },
    upload: async (photo, created) =>
      addLitigationPictureToBreadcrumbs(created['id-resource'], await upload(photo, created)),
    end,
  });
  return { ...form, draftName, record: recordOf(form.fields), save: () => runWithOverlay(form.send, true) };
}

/** Dialog and screen write the same draft of a customer's new claim. */
export const newClaim = (cmrUid: string, more?: Changes): Pick<Creation, 'start' | 'upload'> => ({
  start: { 'cmr-uid': cmrUid, 'lit-info-n2': assigneeOf({}), 'lit-org-type': null, ...more },
  upload: uploadClaimPhoto,
});

const unchanged: Changes = {};

/**
 * The form of a claim or ticket that exists.
 * @param end gets the record as it was saved; nothing when the user gave up
 */
export function useLitigationChange(
  litigation: LitigationRecord,
  kind: 'claim' | 'ticket',
  end: (changed?: LitigationRecord) => void,
) {
  const id = litigation['id-resource'];
  const { draft, change, forget } = useDraft(changeDraftName(id), unchanged);
  const finish = (changed?: LitigationRecord) => {
    forget();
    end(changed);
  };
  const changesOf = (current: LitigationRecord) =>
    kind === 'claim' ? { 'lit-info-n2': assigneeOf(current), ...draft } : draft;

  return {
    record: { ...litigation, ...draft },
    setFields: (changes: Changes) => change((old) => ({ ...old, ...changes })),
    save: () => runWithOverlay(async () => finish(await changeLitigation(id, changesOf)), true),
    cancel: () => finish(),
  };
}
