import type { ReactNode } from 'react';
import type { ReadState } from '../../core/reading/useRead';
import { ListSkeleton } from './ListSkeleton';
import { LoadFailure } from './LoadFailure';

interface OnceReadProps<T> {
  read: ReadState<T>;
  placeholder?: ReactNode;
  children: (answer: NonNullable<T>) => ReactNode;
}

/** Shows a part of a screen once its data has been read; until then a placeholder, or why the read failed. */
export function OnceRead<T>({ read, placeholder = <ListSkeleton count={2} />, children }: OnceReadProps<T>) {
  const { answer, failure, retry } = read;
  return (
    <>
      {failure && <LoadFailure failure={failure} retry={retry} />}
      {answer ? children(answer) : !failure && placeholder}
    </>
  );
}
