import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import type { ProductCaseRecord } from '../../../core/records/product';
import { findByRel } from '../../../core/server/envelope';
import { useAppSelector } from '../../../core/store/appStore';
import { availabilityOf } from '../availability';
import { linePrice, productOfCase } from '../productCases';
import { codeField } from '../productSearch';
import { type ProductCardProps, ProductRow, ProductTile } from './ProductCards';
import { ProductGrid, type ProductGridProps } from './ProductGrid';

export interface ProductCaseProps extends Pick<ProductCardProps, 'selected' | 'children'> {
  prdCase: ProductCaseRecord;
  onSelect: (prdCase: ProductCaseRecord) => void;
  /** Availability is shown for this time: the local midnight of the delivery day. If missing, for now. */
  time?: Date | number;
  /** The price of the case's order line. When it is missing or 0, the case's own price shows. */
  price?: number;
}

function useCaseCard({ prdCase, onSelect, time, price, selected, children }: ProductCaseProps): ProductCardProps {
  const { t } = useTranslation();
  const { priceMode, codeShownOnProductCard: field } = useAppSelector(({ user }) => user.config.order);
  const product = productOfCase(prdCase);
  return {
    name: prdCase.name,
    code: codeField(prdCase, field) || codeField(findByRel(prdCase, 'sku') ?? product, field),
    price: price || linePrice(prdCase, priceMode),
    packing: `${t('PCB')} : ${Number(prdCase['case-count']) || 1}`,
    pictureKey: prdCase['id-resource'] ?? prdCase['prdcs-code'],
    label: availabilityOf(product, prdCase['can-order'], time).label,
    selected,
    onSelect: () => onSelect(prdCase),
    children,
  };
}

/** A product case as a tile. `showPacking` adds the units in one case, for tiles on which quantities are typed. */
export function ProductCaseCard({ showPacking, ...props }: ProductCaseProps & { showPacking?: boolean }) {
  const card = useCaseCard(props);
  return <ProductTile {...card} packing={showPacking ? card.packing : undefined} />;
}

/** A product case as a row. */
export const ProductCaseLine = (props: ProductCaseProps) => <ProductRow {...useCaseCard(props)} />;

interface ProductCaseListProps
  extends Omit<ProductGridProps<ProductCaseRecord>, 'children'>,
    Pick<ProductCaseProps, 'onSelect'> {
  selectedPrdCaseCode?: string | null;
  /** Replaces the plain tile by one that adds its own controls to it; `Line` does the same for the row. */
  Card?: (props: ProductCaseProps) => ReactNode;
  Line?: (props: ProductCaseProps) => ReactNode;
}

/** One page of product cases, as tiles or rows. */
export function ProductCaseList({ Card = ProductCaseCard, Line = ProductCaseLine, ...props }: ProductCaseListProps) {
  const Case = props.displayMode === 'list' ? Line : Card;
  return (
    <ProductGrid {...props}>
      {(prdCase) => (
        <Case
          key={prdCase['prdcs-code']}
          prdCase={prdCase}
          selected={prdCase['prdcs-code'] === props.selectedPrdCaseCode}
          onSelect={props.onSelect}
        />
      )}
    </ProductGrid>
  );
}
