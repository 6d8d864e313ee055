import { styled } from '@mui/material/styles';
import { memo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { LazyImage } from '../../controls/pictures/LazyImage';
import { productPictureUrl } from '../../core/products/productPicture';
import type { Availability } from './availability';

interface ProductPictureProps {
  /** The code or id of the product or of its case. */
  pictureKey: string;
  /** The size of the picture that the server is asked for, in pixels. */
  size?: number;
  /** The CSS width of the area that the picture takes, as `height` is its height; the whole picture fits into it. */
  width?: string;
  height: string;
  /** The reason why the product is not available: shows over the picture, which is then greyed. */
  label?: Availability['label'];
}

const Place = styled('div')({ position: 'relative', display: 'grid', placeItems: 'center', flexShrink: 0 });

const Placeholder = styled('div')({
  position: 'absolute',
  inset: 0,
  borderRadius: 4,
  background: 'var(--very-light-grey)',
});

const Label = styled('span')({
  position: 'absolute',
  maxWidth: '100%',
  boxSizing: 'border-box',
  padding: '0.15rem 0.3rem',
  borderRadius: 4,
  fontSize: '0.6875rem',
  fontWeight: 700,
  textAlign: 'center',
  color: 'var(--text-primary)',
  background: '#fff',
});

const greyed = { filter: 'opacity(30%) grayscale(100%) blur(2px)' };

/** A product's picture, fetched when it comes near the screen. */
export const ProductPicture = memo(function ProductPicture({
  pictureKey,
  size = 150,
  width = '100%',
  height,
  label,
}: ProductPictureProps) {
  const { t } = useTranslation();
  const place = useRef<HTMLDivElement>(null);
  return (
    <Place ref={place} style={{ width, height }}>
      <LazyImage
        src={productPictureUrl(pictureKey, size)}
        myRef={place}
        imgLoader={<Placeholder />}
        $maxHeight={height}
        noClick
        style={label && greyed}
      />
      {label && <Label>{t(label)}</Label>}
    </Place>
  );
});
