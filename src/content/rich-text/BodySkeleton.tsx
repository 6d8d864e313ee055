import Skeleton from '@mui/material/Skeleton';

/** Three grey lines, while a text is on its way. */
export const BodySkeleton = () =>
  ['100%', '80%', '90%'].map((width) => <Skeleton aria-busy key={width} width={width} />);
