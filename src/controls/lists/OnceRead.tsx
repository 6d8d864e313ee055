import type { ReactNode } from 'react';
import type { ReadState } from '../../core/reading/useRead';
import { ListSkeleton } from './ListSkeleton';
import { LoadFailure } from './LoadFailure';

interface OnceReadProps<T> {
  read: ReadState<T>;
  placeholder?: ReactNode;
  children: (answer: NonNullable<T>) => ReactNode;
}

/** One part of a screen once it is read; until then its placeholder, or why it could not be read. */
export function OnceRead<T>({ read, placeholder = <ListSkeleton count={2} />, children }: OnceReadProps<T>) {
  const { answer, failure, retry } = read;
  return (
    <>
      {failure && <LoadFailure failure={failure} retry={retry} />}
      {answer ? children(answer) : !failure && placeholder}
    </>
  );
}
