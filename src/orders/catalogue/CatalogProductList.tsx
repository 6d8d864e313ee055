import type { ProductRecord } from '../../core/records/product';
import { availabilityOf } from '../products/availability';
import { ProductRow, ProductTile } from '../products/browsing/ProductCards';
import { ProductGrid, type ProductGridProps } from '../products/browsing/ProductGrid';

interface CatalogProductListProps extends Omit<ProductGridProps<ProductRecord>, 'children'> {
  selectedPrdCode?: string;
  onSelect: (prdCode: string) => void;
}

/** One page of products, as cards or rows. */
export function CatalogProductList({ selectedPrdCode, onSelect, ...grid }: CatalogProductListProps) {
  const Product = grid.displayMode === 'list' ? ProductRow : ProductTile;
  return (
    <ProductGrid {...grid}>
      {(product) => (
        <Product
          key={product['prd-code']}
          name={product.name}
          code={product['ean-code']}
          price={product.price ?? 0}
          pictureKey={product['id-resource'] ?? product['prd-code']}
          label={availabilityOf(product, product['can-order']).label}
          selected={product['prd-code'] === selectedPrdCode}
          onSelect={() => onSelect(product['prd-code'])}
        />
      )}
    </ProductGrid>
  );
}
