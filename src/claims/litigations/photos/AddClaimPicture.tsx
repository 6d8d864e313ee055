import { AddMediaControl } from '../../../content/media/adding/AddMediaControl';
import { uploadLitigationImage } from '../../../content/media/uploadRequests';
import { draftNameOf, isEditable, type LitigationRecord } from '../litigationRecord';
import type { LitigationScreen } from '../useLitigationScreen';
import type { FormPhoto } from './usePhotoForm';

export const uploadClaimPhoto = (photo: Omit<FormPhoto, 'dataUrl'>, claim: LitigationRecord) =>
  uploadLitigationImage(
    photo.file,
    claim['dtb-id'] ?? '',
    claim['lit-uid'],
    claim['cmr-uid'],
    photo.comment,
    photo.dtbId,
    photo.dcclaUid,
  );

/** Adds a picture to an existing claim. Without the right there is no button, but a photo left in its preview shows. */
export const AddClaimPicture = ({ screen, claim }: { screen: LitigationScreen; claim: LitigationRecord }) => (
  <AddMediaControl
    draftOf={draftNameOf(screen.id)}
    simpleButton={isEditable(claim)}
    hideMediaButton
    onSubmit={async (file, comment, dtbId, dcclaUid) =>
      screen.addPicture(
        await uploadClaimPhoto({ file, comment, dtbId: Number(dtbId), dcclaUid: Number(dcclaUid) }, claim),
      )
    }
  />
);
