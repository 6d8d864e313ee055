import type { MediaRecord } from '../../../content/media/mediaRecord';
import { fetchContextMedia } from '../../../content/media/mediaRequests';
import type { ListName } from '../../../core/lists/listNews';
import type { ListResult } from '../../../core/lists/recordLists';
import { useRecordList } from '../../../core/lists/useRecordList';

export type AttachedMedia = ReturnType<typeof useAttachedMedia>;

/** Reads an operation's documents or an agreement's pictures. The list's filter is the identifier of that record. */
export function useAttachedMedia(context: Parameters<typeof fetchContextMedia>[0], listName: ListName) {
  const media = useRecordList<MediaRecord, string>(({ filter }) => fetchContextMedia(context, filter), '', listName);
  return {
    ...media,
    /** Shows the media of the record `id`: the saved list, or without one a newly read list. */
    show: (id: string, saved?: ListResult<MediaRecord>) =>
      saved ? media.restore({ list: saved, page: 0, filter: id }) : void media.applyFilter(id),
    /** The list for the history entry; undefined until it is read. */
    complete: media.loaded ? media.list : undefined,
  };
}
