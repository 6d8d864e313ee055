import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { AnchoredSheet, dimmedSheet } from '../../../controls/sheets/BottomSheet';
import { SheetTitleBar } from '../../../controls/sheets/SheetTitleBars';
import { MediaCategoryTreePicker } from './MediaCategoryTreePicker';
import type { MediaCategoryRecord } from './mediaCategories';

interface MediaCategorySheetProps {
  /** What opened it; closed without one. */
  anchor: Element | null;
  close: () => void;
  categories: readonly MediaCategoryRecord[];
  /** Of the picture's theme. */
  path?: readonly MediaCategoryRecord[];
  onSelect: (category: MediaCategoryRecord) => void;
}

const ABOVE_DIALOGS = 1400;

/** Where the theme of a picture is chosen: beside its field on a tablet, under the thumb on a phone. */
export function MediaCategorySheet({ anchor, close, categories, path, onSelect }: MediaCategorySheetProps) {
  const { t } = useTranslation();
  const form = useIsTablet() ? { ...dimmedSheet('50%'), anchorRef: anchor } : { show: anchor !== null };
  // The preview of a photo must not wait for a tree that nobody has asked for.
  const [wasOpened, setWasOpened] = useState(false);
  if (anchor && !wasOpened) setWasOpened(true);
  if (!wasOpened) return null;
  return (
    <AnchoredSheet {...form} modalClosed={close} zIndex={ABOVE_DIALOGS}>
      <SheetTitleBar title={t('theme')} close={close} hideDeleteBtn />
      <MediaCategoryTreePicker data={categories} selectedParent={path} onSelect={onSelect} setShow={close} />
    </AnchoredSheet>
  );
}
