import PlaylistAddIcon from '@mui/icons-material/PlaylistAdd';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { MenuEntry } from '../../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../../controls/lists/MoreActionsButton';
import { OnceRead } from '../../../controls/lists/OnceRead';
import { kindSquare, RecordKindIcon } from '../../../controls/pictures/RecordKindIcon';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { fetchProduct } from '../../../core/products/products';
import { useRead } from '../../../core/reading/useRead';
import type { ProductRecord } from '../../../core/records/product';
import { FullScreenOverlayPage } from '../../../shell/FullScreenOverlayPage';
import { ProductBagModal } from '../../product-lists/ProductBagModal';

export interface ProductSheetProps {
  prdCode: string;
  /** Called when the user goes back: the caller then stops rendering the sheet. */
  setShowDetail: (show: false) => void;
  hideAddToListBtn?: boolean;
  backButtonText?: string;
}

interface ProductSheetPageProps extends ProductSheetProps {
  title: (product?: ProductRecord) => string;
  isGrey?: boolean;
  children: (product: ProductRecord) => ReactNode;
}

/** The frame of both product sheets: a page over the screen that reads the product, and its menu. */
export function ProductSheetPage({ prdCode, title, isGrey, children, ...props }: ProductSheetPageProps) {
  const read = useRead(prdCode, fetchProduct);
  const product = read.answer;
  return (
    <FullScreenOverlayPage
      $show
      setShow={props.setShowDetail}
      title={title(product)}
      logo={<RecordKindIcon kind={ResourceKind.Produit} style={{ ...kindSquare, marginRight: '0.5rem' }} />}
      centerRegionFitContent
      centerRegionMargin="0"
      backButtonText={props.backButtonText}
      customActionBtns={!props.hideAddToListBtn && <AddToListMenu product={product} />}
      customTopId="product-sheet-top"
      $greyBg={isGrey}
      $customPadding="1rem"
      displayInPortal
    >
      <OnceRead read={read} placeholder={<ListSkeleton count={3} />}>
        {children}
      </OnceRead>
    </FullScreenOverlayPage>
  );
}

function AddToListMenu({ product }: { product?: ProductRecord }) {
  const { t } = useTranslation();
  const [isAdding, setIsAdding] = useState(false);
  return (
    <>
      <MoreActionsButton disabled={!product} testId="show-more">
        {(run) => (
          <MenuEntry icon={<PlaylistAddIcon />} text={t('add-to-list')} onClick={run(() => setIsAdding(true))} />
        )}
      </MoreActionsButton>
      {isAdding && <ProductBagModal product={product} closeModal={() => setIsAdding(false)} />}
    </>
  );
}
