import { type ChangeEvent, useState } from 'react';

/** Fewer characters would match half of the catalogue. */
export const minEanSearchLength = 6;

export const isEanTooShort = (text: string) => text.length > 0 && text.length < minEanSearchLength;

/** State of a barcode that is typed, not scanned: `<ScanOrSearchOverlay {...entry} />`. It outlasts the overlay. */
export function useEanEntry() {
  const [searchEan, setSearchEan] = useState('');
  const [showEanSearch, setShowEanSearch] = useState(false);
  return {
    searchEan,
    setSearchEan,
    onChangeEan: (event: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) => setSearchEan(event.target.value),
    showAlerteEan: isEanTooShort(searchEan),
    showEanSearch,
    setShowEanSearch,
  };
}
