import { styled } from '@mui/material/styles';
import { ProductPicture } from '../products/ProductPicture';

const Square = styled('div')({
  boxSizing: 'border-box',
  padding: '0.3rem',
  overflow: 'hidden',
  borderRadius: '0.5rem',
  background: '#f5f6f8',
  // The white around a pack takes the square's colour.
  '& img': { mixBlendMode: 'multiply' },
});

/** The picture of a listed product, in a square of `side`. */
export const BagPicture = ({ prdCode, size, side }: { prdCode: string; size: number; side: string }) => (
  <Square style={{ width: side, height: side }}>
    <ProductPicture pictureKey={prdCode} size={size} height={`calc(${side} - 0.6rem)`} />
  </Square>
);
