import { useEffect, useRef, useState } from 'react';
import type { UserPositionRecord, UserRecord } from '../../core/records/user';
import { findByRel, logError } from '../../core/server/envelope';
import { useAppSelector } from '../../core/store/appStore';
import { fetchUser } from '../../core/users/userRequests';
import type { MediaRecord } from './mediaRecord';

/** Empty for a user without one. */
function divisionOf(user: UserRecord | null | undefined): string {
  const position = findByRel<UserPositionRecord>(user, 'user-position');
  return String(position?.['usrbd-uid'] ?? '') || String(position?.['usrdb-uid'] ?? '');
}

/**
 * The pictures whose authors are of the user's own division; all of them unless `isOn`. Each author is asked for once,
 * and one who cannot be read counts as of no division.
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
