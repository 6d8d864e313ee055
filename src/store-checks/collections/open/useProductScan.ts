import { useRef, useState } from 'react';
import { useEanEntry } from '../../../shell/scanners/useEanEntry';
import { addProductByEanScan } from './checkActions';
import { useOpenCheck } from './useOpenCheck';

/**
 * The scanner that adds a product, as props for the scan overlays. Calls `onFound` once the product's line is the
 * current one.
 */
export function useProductScan(onFound?: () => void) {
  const check = useOpenCheck();
  const entry = useEanEntry();
  const [show, setShow] = useState(false);
  const isAdding = useRef(false);

  const add = async (ean: string) => {
    // A reader may report one code several times.
    if (isAdding.current) return;
    isAdding.current = true;
    setShow(false);
    entry.setShowEanSearch(false);
    entry.setSearchEan('');
    const isFound = await addProductByEanScan(check, ean);
    isAdding.current = false;
    if (isFound) onFound?.();
  };
  const take = (ean: string) => void add(ean);
  return { ...entry, show, setShow, setValue: take, detectNewEan: take };
}
