import { styled } from '@mui/material/styles';
import type { SyntheticEvent } from 'react';
import imageNotFoundUrl from '../../../controls/pictures/image-not-found-crv.png';
import { productPictureUrl } from '../../../core/products/productPicture';
import type { CollectionProductRecord } from '../collectionRecords';

type Size = readonly [width: string, height: string];

const badge = { padding: '1px 4px', borderRadius: 4, background: 'var(--light-grey)' };
const outlined = { WebkitTextStroke: '3px #fff', paintOrder: 'stroke' };

/**
 * The box around a picture. Keeps its size whatever the picture's own, so that nothing moves under a finger when it
 * loads.
 */
const box = (phone: Size, tablet: Size, numberLook: object) =>
  styled('span')(({ theme }) => ({
    position: 'relative',
    display: 'block',
    flexShrink: 0,
    width: phone[0],
    height: phone[1],
    color: 'var(--text-primary)',
    [theme.breakpoints.up('sm')]: { width: tablet[0], height: tablet[1] },
    '& > b': { position: 'absolute', top: -2, left: 5, fontSize: 10, ...numberLook },
    '& > img': { display: 'block', width: '100%', height: '100%', objectFit: 'scale-down' },
    '& > img:not([data-shows])': { borderRadius: 4, background: 'var(--very-light-grey)' },
  }));

const sizes = {
  row: { pixels: 150, Box: box(['40px', '40px'], ['70px', '70px'], badge) },
  drawer: { pixels: 400, Box: box(['100%', '8rem'], ['100%', '8rem'], badge) },
  list: { pixels: 150, Box: box(['80px', '60px'], ['120px', '100px'], outlined) },
  entry: { pixels: 400, Box: box(['100%', '50vh'], ['100%', '10rem'], outlined) },
  family: { pixels: 400, Box: box(['100%', '30vh'], ['100%', '30vh'], outlined) },
};

// Changes the element past React: a picture that loads while the finger scrolls must not cause a re-render.
const show = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => currentTarget.toggleAttribute('data-shows', true);

function showNotFound({ currentTarget }: SyntheticEvent<HTMLImageElement>) {
  if (currentTarget.getAttribute('src') !== imageNotFoundUrl) currentTarget.src = imageNotFoundUrl;
}

interface CollectionLineImageProps {
  line: CollectionProductRecord;
  size: keyof typeof sizes;
  /** The line's place along the shelf, from 1. */
  number?: number;
}

/** The picture of a line's product. Requested at once, not lazily: the lists hold only the lines near the view. */
export function CollectionLineImage({ line, size, number }: CollectionLineImageProps) {
  const { pixels, Box } = sizes[size];
  const src = productPictureUrl(line['prd-code'], pixels);
  return (
    <Box>
      {number !== undefined && <b>{number}</b>}
      <img key={src} src={src} alt="" decoding="async" onLoad={show} onError={showNotFound} />
    </Box>
  );
}
