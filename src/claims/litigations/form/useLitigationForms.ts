import type { MediaRecord } from '../../../content/media/mediaRecord';
import { useDraftForm } from '../../../core/page/useDraftForm';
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
  /** The first values of the record, besides those that every new one gets. */
  start: LitigationFields;
  upload: (photo: FormPhoto, created: LitigationRecord) => Promise<MediaRecord>;
  /** Called with the created record, or with undefined when the user cancels before there is one. */
  end: (created: LitigationRecord | undefined) => void;
}

const everyNewOne = () => ({
  'lit-info-n1': String(selectedShelfUid() ?? ''),
  'lit-status': LitigationStatus.open,
  'lit-start-date': today(),
  'lit-upd-date': today(),
  'lit-note': '',
});

/** The state of the form that creates a claim or ticket. */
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
  return { ...form, draftName, record: recordOf(form.fields) };
}

/** Options for a customer's new claim. Dialog and form screen share them, and so write the same draft. */
export const newClaim = (cmrUid: string, more?: Changes): Pick<Creation, 'start' | 'upload'> => ({
  start: { 'cmr-uid': cmrUid, 'lit-info-n2': assigneeOf({}), 'lit-org-type': null, ...more },
  upload: uploadClaimPhoto,
});

/** The state of the form that changes a claim or ticket. */
export function useLitigationChange(litigation: LitigationRecord, kind: 'claim' | 'ticket', end: () => void) {
  const id = litigation['id-resource'];
  const { typed, change, send, cancel } = useDraftForm<LitigationFields>(changeDraftName(id), { end: () => end() });
  const changesOf = (current: LitigationRecord) =>
    kind === 'claim' ? { 'lit-info-n2': assigneeOf(current), ...typed } : typed;

  return {
    record: { ...litigation, ...typed },
    setFields: change,
    send: () => send(() => changeLitigation(id, changesOf)),
    cancel,
  };
}
