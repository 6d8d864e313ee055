import { type PropsWithChildren, useState } from 'react';
import { useParams } from 'react-router';
import { fetchCollectionMedia } from '../../../content/media/mediaRequests';
import { useReading } from '../../../core/reading/useRead';
import { LeaveContext, useLeaving } from './leaveCheck';
import { OpenCheck } from './OpenCheck';
import { CheckPicturesContext, OpenCheckContext } from './useOpenCheck';

/** Holds the store check that the address names, for the screen below it. */
export function CheckProvider({ children }: PropsWithChildren) {
  const { id_resource: id = '' } = useParams();
  const [check] = useState(() => OpenCheck.of(id));
  const pictures = useReading(() => fetchCollectionMedia(id), 'mediaList');
  return (
    <OpenCheckContext value={check}>
      <CheckPicturesContext value={pictures}>
        <LeaveContext value={useLeaving(check)}>{children}</LeaveContext>
      </CheckPicturesContext>
    </OpenCheckContext>
  );
}
