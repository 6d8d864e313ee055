import { useCallback, useState } from 'react';
import { useOnChange } from '../../core/page/useOnChange';
import { selectProductCatalog, useMissingCatalogs } from '../../core/products/productCatalogs';
import { fetchProductsPage } from '../../core/products/products';
import { appStore, useAppSelector } from '../../core/store/appStore';
import { toIsoDate } from '../../core/values/dates';
import { useBrowsing, wholeFamily } from '../products/browsing/useBrowsing';
import { catalogOptions } from '../products/families/catalogOptions';
import { useFamilyChoice } from '../products/families/useFamilyChoice';
import { fetchOrderPrdCases } from '../products/productCaseRequests';
import { matchesPrdCaseSearch, matchesProductSearch } from '../products/productSearch';

/** Selects the catalogue that the address names, or without one the first by name. An unknown id changes nothing. */
function useOpenedCatalog(catalogId?: string) {
  const catalog = useAppSelector(({ user }) => user.selectedPrdCatalog);
  const hasCatalog = catalog !== null;
  const [opening, setOpening] = useState<{ isOver?: boolean; failure?: Error }>({});

  const open = useCallback(async () => {
    const catalogs = appStore.getState().user.prdCatTree;
    let failure: Error | undefined;
    setOpening({});
    await selectProductCatalog(catalogs[catalogId ?? catalogOptions(catalogs)[0]?.value ?? ''], (reason) => {
      failure = reason;
    });
    setOpening({ isOver: true, failure });
  }, [catalogId]);
  // The catalogues may arrive after the screen.
  useOnChange([open, hasCatalog], () => void open());

  return { catalog: opening.isOver && !opening.failure ? catalog : null, ...opening, open };
}

/** The catalogue, its family on display, and that family's products or cases. */
export function useCatalogProducts(catalogId?: string) {
  const { catalog, isOver, failure, open } = useOpenedCatalog(catalogId);
  const priceMode = useAppSelector(({ user }) => user.config.order.priceMode);
  const choice = useFamilyChoice(catalog?.tree);
  const familyId = choice.family?.['id-resource'];
  const key = catalog && familyId && `${catalog['prdcg-uid']} ${familyId}`;
  const isByCase = catalog?.ul === 1;

  const cases = useBrowsing({
    key: isByCase && key,
    isWaiting: !isOver,
    matches: matchesPrdCaseSearch,
    read: async () => {
      const orderDate = toIsoDate(new Date());
      const { prdCaseList, totalCount } = await fetchOrderPrdCases({
        familyId,
        count: wholeFamily,
        orderDate,
        priceMode,
      });
      return { records: prdCaseList, totalCount };
    },
  });
  const products = useBrowsing({
    key: !isByCase && key,
    isWaiting: !isOver,
    matches: matchesProductSearch,
    read: async () => {
      const page = await fetchProductsPage(familyId, wholeFamily, 0, undefined, toIsoDate(new Date()));
      return { records: page.productList, totalCount: page.totalCount };
    },
  });

  const missing = useMissingCatalogs() ?? { failure, retry: open };
  return { choice, isByCase, cases, products, isOpen: catalog !== null, ...missing };
}
