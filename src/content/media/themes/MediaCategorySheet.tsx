import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { AnchoredSheet, dimmedSheet } from '../../../controls/sheets/BottomSheet';
import { SheetTitleBar } from '../../../controls/sheets/SheetTitleBars';
import { MediaCategoryTreePicker } from './MediaCategoryTreePicker';
import type { MediaCategoryRecord } from './mediaCategories';

interface MediaCategorySheetProps {
  /** The element that opened the sheet. While it is null, the sheet is closed. */
  anchor: Element | null;
  close: () => void;
  categories: readonly MediaCategoryRecord[];
  /** The path to the picture's theme, from the top of the tree down. */
  path?: readonly MediaCategoryRecord[];
  onSelect: (category: MediaCategoryRecord) => void;
}

const ABOVE_DIALOGS = 1400;

/** The sheet in which a picture's theme is chosen: beside its field on a tablet, at the bottom of a phone's screen. */
export function MediaCategorySheet({ anchor, close, categories, path, onSelect }: MediaCategorySheetProps) {
  const { t } = useTranslation();
  const form = useIsTablet() ? { ...dimmedSheet('50%'), anchorRef: anchor } : { show: anchor !== null };
  // Renders nothing before the first opening: the preview of a photo must not wait for the tree of themes.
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
