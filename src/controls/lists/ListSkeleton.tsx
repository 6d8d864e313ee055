/*
 * Draws grey bars in the shape of list cards, as many cards as the caller asks for, to hold the
 * place of records that are still loading.
 */
import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { upTo } from '../../core/values/objects';
import { PaperCard } from '../cards/CardFrame';

const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  paddingBottom: 10,
  borderBottom: '1px solid #d3d3d3',
});

/** Placeholder rows while a list loads. */
export function ListSkeleton({ count }: { count: number }) {
  const rows = upTo(count);
  // Returns a bare array, so the cards become direct children of the surrounding layout. Each
  // number serves as the React key and must therefore be unique.
  return rows.map((row) => (
    <PaperCard key={row}>
      <Row>
        <div style={{ width: '40%' }}>
          <Skeleton width="80%" height={30} />
          <Skeleton width="35%" height={25} />
          <Skeleton width="25%" height={20} />
        </div>
        <div style={{ width: '60%' }}>
          <Skeleton width="25%" height={20} sx={{ marginLeft: 'auto' }} />
        </div>
      </Row>
    </PaperCard>
  ));
}
