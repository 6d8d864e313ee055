import Skeleton from '@mui/material/Skeleton';

/** Three grey lines that show while a text is loading. */
export const BodySkeleton = () =>
  ['100%', '80%', '90%'].map((width) => <Skeleton aria-busy key={width} width={width} />);
