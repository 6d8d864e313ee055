import { styled } from '@mui/material/styles';
import { useIsTablet } from '../../../controls/breakpoints';
import { ProductPicture } from '../../../orders/products/ProductPicture';
import type { CollectionProductRecord } from '../collectionRecords';

type Box = readonly [width: string, height: string];

/** The box holds whatever the picture's own size, so that nothing moves under a finger when it arrives. */
const sizes = {
  row: { pixels: 150, tablet: ['70px', '70px'], phone: ['40px', '40px'] },
  drawer: { pixels: 400, tablet: ['100%', '8rem'], phone: ['100%', '8rem'] },
  list: { pixels: 150, tablet: ['120px', '100px'], phone: ['80px', '60px'] },
  entry: { pixels: 400, tablet: ['100%', '10rem'], phone: ['100%', '50vh'] },
  family: { pixels: 400, tablet: ['100%', '30vh'], phone: ['100%', '30vh'] },
} satisfies Record<string, { pixels: number; tablet: Box; phone: Box }>;

const numberLook = { position: 'absolute', top: -2, left: 5, zIndex: 1, fontSize: 10, fontWeight: 700 } as const;

const Badge = styled('span')({ ...numberLook, padding: '1px 4px', borderRadius: 4, background: 'var(--light-grey)' });

const Outlined = styled('span')({ ...numberLook, WebkitTextStroke: '3px #fff', paintOrder: 'stroke' });

interface CollectionLineImageProps {
  line: CollectionProductRecord;
  size: keyof typeof sizes;
  /** The line's place along the shelf, from 1. */
  number?: number;
}

export function CollectionLineImage({ line, size, number }: CollectionLineImageProps) {
  const [width, height] = sizes[size][useIsTablet() ? 'tablet' : 'phone'];
  const Place = size === 'row' || size === 'drawer' ? Badge : Outlined;
  return (
    <div style={{ position: 'relative', flexShrink: 0, width, color: 'var(--text-primary)' }}>
      {number !== undefined && <Place>{number}</Place>}
      <ProductPicture pictureKey={line['prd-code']} size={sizes[size].pixels} height={height} />
    </div>
  );
}
