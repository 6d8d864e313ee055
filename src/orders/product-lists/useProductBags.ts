import { useEffect, useState } from 'react';
import { useRead } from '../../core/reading/useRead';
import { appStore } from '../../core/store/appStore';
import type { ProductBagRecord } from './productBagRecord';
import { fetchPrivateProductBags } from './productBagRequests';

/** The lists that were last on display, and the sign-in that they belong to. */
let productBagCache: { token: string | null; lists: ProductBagRecord[] } | undefined;

const currentToken = () => appStore.getState().auth.token;

const getCachedProductBags = () => (productBagCache?.token === currentToken() ? productBagCache.lists : undefined);

export type ProductBags = ReturnType<typeof useProductBags>;

/** The user's product lists. Those that he saw last show at once, while they are read again. */
export function useProductBags() {
  const [known, setKnown] = useState(getCachedProductBags);
  const { answer, failure, retry } = useRead('lists', fetchPrivateProductBags);

  useEffect(() => {
    if (answer) setKnown(answer);
  }, [answer]);
  useEffect(() => {
    if (known) productBagCache = { token: currentToken(), lists: known };
  }, [known]);

  return {
    bags: known ?? [],
    isLoading: !known && !failure,
    failure,
    reload: retry,
    /** For a list that the server has deleted. */
    drop: (deleted: ProductBagRecord) =>
      setKnown((lists) => lists?.filter((bag) => bag['id-resource'] !== deleted['id-resource'])),
  };
}
