import { attachedTo, uploadMedia } from '../../content/media/uploadRequests';
import type { Id } from '../../core/server/urls';

export const uploadTicketPhoto = (file: File, dtbId: Id, uid: Id, cmrUid: Id, description = '') =>
  uploadMedia(
    file,
    { 'doc-private': 0, ...attachedTo('LITIGATION', dtbId, uid, cmrUid), 'doc-description': description },
    'media/',
  );
