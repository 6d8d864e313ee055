import CheckIcon from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useIsTablet } from '../../../controls/breakpoints';
import { coveringLink } from '../../../controls/cards/coveringLink';
import { tintUnderMouse } from '../../../controls/lists/underMouse';
import { oneLine } from '../../../controls/oneLine';
import { formatCurrency } from '../../../core/values/amounts';
import type { Availability } from '../availability';
import { ProductPicture } from '../ProductPicture';

export interface ProductCardProps {
  name: string;
  code?: string;
  price: number;
  /** How many units one case holds, such as "PCB : 6". */
  packing?: string;
  pictureKey: string;
  label?: Availability['label'];
  /** Frames and marks the card of a product that is chosen, or in the order. */
  selected?: boolean;
  /** Called by a tap anywhere on the card but on `children`. */
  onSelect: () => void;
  /** Controls of the caller: beside the price of a tile, in the right three fifths of a row. */
  children?: ReactNode;
}

const markColor = '#969fcf';

const frame = {
  position: 'relative',
  display: 'flex',
  border: '2px solid #fff',
  fontSize: '0.875rem',
  color: 'var(--text-secondary)',
  background: '#fff',
  ...tintUnderMouse,
  '&[data-selected="true"]': { borderColor: markColor },
} as const;

const Tile = styled('article')({
  ...frame,
  flexDirection: 'column',
  gap: '0.25rem',
  padding: '0.6rem',
  borderRadius: 5,
  boxShadow: '0 1px 4px #0000001a',
});

const Row = styled('article')({
  ...frame,
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.25rem 0.75rem',
  padding: '0.5rem 0.25rem',
  borderRadius: 3,
  '&:not(:last-child, [data-selected="true"])': { boxShadow: '0 1px var(--btn-border-color)' },
  marginBottom: 1,
});

/** The product's name. Wraps, because one line would end before what tells two sizes of a product apart. */
const Name = styled('button')({
  display: 'block',
  width: '100%',
  padding: 0,
  border: 0,
  font: 'inherit',
  fontWeight: 700,
  textAlign: 'start',
  color: 'var(--primary)',
  background: 'none',
  cursor: 'pointer',
  overflowWrap: 'anywhere',
  ...coveringLink,
});

const Line = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '0.25rem 0.75rem' });

/** Lies above the name, whose button covers the card, so that the controls take their own taps. */
const Controls = styled('div')({ position: 'relative', display: 'flex', alignItems: 'center', gap: '0.5rem' });

const Mark = styled(CheckIcon)({
  position: 'absolute',
  top: 0,
  left: 0,
  fontSize: '1rem',
  borderRadius: 3,
  color: '#fff',
  background: markColor,
  pointerEvents: 'none',
});

/** A product or a product case as a tile. */
export const ProductTile = ({
  name,
  code,
  price,
  packing,
  selected,
  onSelect,
  children,
  ...picture
}: ProductCardProps) => (
  <Tile data-selected={selected}>
    <ProductPicture {...picture} height="150px" />
    <Name type="button" onClick={onSelect}>
      {name}
    </Name>
    <Line style={{ fontSize: '0.75rem' }}>
      <span style={oneLine}>{code}</span>
      {packing && <span>{packing}</span>}
    </Line>
    <Line style={{ justifyContent: 'space-between', marginTop: 'auto' }}>
      <b>{formatCurrency(price)}</b>
      {children && <Controls>{children}</Controls>}
    </Line>
    {selected && <Mark />}
  </Tile>
);

/** A product or a product case as a row. Where the row is narrow, the caller's controls go below. */
export function ProductRow({ name, code, price, packing, selected, onSelect, children, ...picture }: ProductCardProps) {
  const isTablet = useIsTablet();
  return (
    <Row data-selected={selected}>
      <div style={{ display: 'flex', flex: '2 1 20rem', alignItems: 'center', gap: '0.75rem', minWidth: 0 }}>
        <ProductPicture {...picture} width={isTablet ? '120px' : '96px'} height="80px" />
        <div style={{ display: 'grid', flex: 1, gap: '0.25rem' }}>
          <Name type="button" onClick={onSelect}>
            {name}
          </Name>
          <span style={{ ...oneLine, fontSize: '0.75rem' }}>{code}</span>
          <Line>
            <b>{formatCurrency(price)}</b>
            {packing && <span>{packing}</span>}
          </Line>
        </div>
      </div>
      {children && (
        <Controls
          style={{
            flex: '3 1 22rem',
            alignItems: 'flex-start',
            justifyContent: 'space-between',
            minWidth: 0,
            containerType: 'inline-size',
          }}
        >
          {children}
        </Controls>
      )}
      {selected && <Mark style={{ margin: '0.25rem' }} />}
    </Row>
  );
}
