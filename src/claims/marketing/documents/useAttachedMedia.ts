import type { MediaRecord } from '../../../content/media/mediaRecord';
import { fetchContextMedia } from '../../../content/media/mediaRequests';
import type { ListName } from '../../../core/lists/listNews';
import type { ListResult } from '../../../core/lists/recordLists';
import { useRecordList } from '../../../core/lists/useRecordList';

export type AttachedMedia = ReturnType<typeof useAttachedMedia>;

/** The documents of an operation, or the pictures of an agreement. The list's filter is that record's identifier. */
export function useAttachedMedia(context: Parameters<typeof fetchContextMedia>[0], listName: ListName) {
  const media = useRecordList<MediaRecord, string>(({ filter }) => fetchContextMedia(context, filter), '', listName);
  return {
    ...media,
    /** Reads them, unless they were saved. */
    show: (id: string, saved?: ListResult<MediaRecord>) =>
      saved ? media.restore({ list: saved, page: 0, filter: id }) : void media.applyFilter(id),
    /** For the history entry: nothing unless they were read. */
    complete: media.loaded ? media.list : undefined,
  };
}
