import { useEffect, useRef, useState } from 'react';
import type { UserPositionRecord, UserRecord } from '../../core/records/user';
import { findByRel, logError } from '../../core/server/envelope';
import { useAppSelector } from '../../core/store/appStore';
import { fetchUser } from '../../core/users/userRequests';
import type { MediaRecord } from './mediaRecord';

/** The id of a user's division; empty when he has none. */
function divisionOf(user: UserRecord | null | undefined): string {
  const position = findByRel<UserPositionRecord>(user, 'user-position');
  return String(position?.['usrbd-uid'] ?? '') || String(position?.['usrdb-uid'] ?? '');
}

/**
 * Keeps only the pictures whose authors belong to the user's own division, or all of them when `isOn` is false. Reads
 * each author once; one who cannot be read counts as belonging to no division.
 */
export function useOwnDivisionMedia(pictures: readonly MediaRecord[], isOn = true) {
  const ownDivision = useAppSelector((state) => divisionOf(state.user.user));
  const [divisions, setDivisions] = useState<Record<number, string>>({});
  const asked = useRef(new Set<number>());
  const authors = isOn && ownDivision ? pictures.flatMap((picture) => picture['usr-uid'] ?? []) : [];

  useEffect(() => {
    for (const author of authors) {
      if (asked.current.has(author)) continue;
      asked.current.add(author);
      void fetchUser(author)
        .then(divisionOf, logError)
        .then((division) => setDivisions((old) => ({ ...old, [author]: division ?? '' })));
    }
  });

  const isOwn = ({ 'usr-uid': author }: MediaRecord) =>
    ownDivision !== '' && author !== undefined && divisions[author] === ownDivision;
  return {
    pictures: isOn ? pictures.filter(isOwn) : pictures,
    isLoading: authors.some((author) => !(author in divisions)),
  };
}
