import Box from '@mui/material/Box';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { Pagination } from '../../../controls/lists/Pagination';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import type { MessageRecord } from '../messageRecord';
import { MessageListHeader, MessageListRow } from './MessageListRow';
import { MAILS_PER_PAGE, type MailBox } from './useMailBox';

interface MessageListProps {
  box: MailBox;
  open: (mail: MessageRecord) => void;
}

function Rows({ box: { mails, tab, usrUid, load }, open }: MessageListProps) {
  if (mails.failure) return <LoadFailure failure={mails.failure} retry={load} />;
  // While another page is read, the previous one stays on display.
  if (mails.list.resource.length === 0) {
    return mails.loaded ? <EmptyState icone={ResourceKind.Message} /> : <ListSkeleton count={6} />;
  }
  return (
    <Box aria-busy={mails.isLoading} sx={{ containerType: 'inline-size' }}>
      <MessageListHeader tab={tab} />
      {mails.list.resource.map((mail) => (
        <MessageListRow key={mail['id-resource']} mail={mail} tab={tab} usrUid={usrUid} open={() => open(mail)} />
      ))}
    </Box>
  );
}

export function MessageList(props: MessageListProps) {
  const { page, list, showPage } = props.box.mails;
  return (
    <>
      <Rows {...props} />
      <Pagination
        curPage={page}
        totalPageNb={Math.ceil(list.xTotalCount / MAILS_PER_PAGE)}
        handlePageChange={(next) => void showPage(next)}
        paginationHeight="auto"
      />
    </>
  );
}
