import ProductionQuantityLimits from '@mui/icons-material/ProductionQuantityLimits';
import SearchOff from '@mui/icons-material/SearchOff';
import VerifiedOutlined from '@mui/icons-material/VerifiedOutlined';
import { styled } from '@mui/material/styles';
import type { PropsWithChildren, ReactNode } from 'react';
import { oneLine } from '../../controls/oneLine';
import { rowText } from '../../core/rowText';
import type { CollectionProductRecord } from '../collections/collectionRecords';
import { CollectionLineImage } from '../collections/lines/CollectionLineImage';
import { CommercialPriority, LineButton, LineFacts, type LineProps, Trademark } from '../collections/lines/lineParts';
import { isAbsent, isInRupture, isMandatoryReferenced } from '../collections/lines/lineRules';

export const ruptureLook = { text: 'rupture', color: '#8B00CD', ground: '#8B00CD1A', Icon: ProductionQuantityLimits };
const absentLook = { text: 'absent', color: '#DC2A2A', ground: '#DC2A2A1A', Icon: SearchOff };

/** The mark of a product that is absent or out of stock; undefined for any other. */
export function stateLookOf(line: CollectionProductRecord) {
  if (isInRupture(line)) return ruptureLook;
  return isAbsent(line) ? absentLook : undefined;
}

const Ribbon = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.3em',
  marginTop: 4,
  borderRight: '3px solid',
  fontSize: '0.6875rem',
  fontWeight: 600,
  '& svg': { padding: 2, color: '#fff', fontSize: '1rem' },
  [theme.breakpoints.up('sm')]: { fontSize: '0.8125rem', '& svg': { fontSize: '1.5rem' } },
}));

const Card = styled('div')({
  position: 'relative',
  display: 'grid',
  alignItems: 'start',
  gap: '0.75rem',
  padding: '0.5rem 0',
  color: 'var(--text-primary)',
});

const StatCells = styled('div')({ display: 'flex', alignItems: 'end', gridColumn: '1 / -1', marginTop: '-0.5rem' });

interface GuidedLineProps extends LineProps {
  /** The line's place along the shelf, from 1. */
  number?: number;
  /** True puts the picture above the text, as wide as the text. */
  bigImg?: boolean;
  /** The mark under the picture. */
  state?: ReturnType<typeof stateLookOf>;
  onClick?: () => void;
  /** A menu beside the name. */
  menu?: ReactNode;
  /** `CollectionStatCell`s under picture and text. */
  stats?: ReactNode;
}

/** A line with its picture and product. `children` show under the text. */
export function GuidedLine({
  line,
  number,
  bigImg,
  state,
  onClick,
  menu,
  stats,
  children,
}: PropsWithChildren<GuidedLineProps>) {
  return (
    <Card style={{ gridTemplateColumns: bigImg ? '100%' : 'auto minmax(0, 1fr)' }}>
      <div>
        <CollectionLineImage line={line} size={bigImg ? 'entry' : 'list'} number={number} />
        {state && (
          <Ribbon style={{ color: state.color, background: state.ground }}>
            <state.Icon style={{ background: state.color }} />
            {rowText(state.text)}
          </Ribbon>
        )}
      </div>
      <div style={{ display: 'grid', gridTemplateColumns: '100%', gap: '0.25rem' }}>
        <div style={{ display: 'flex', alignItems: 'center' }}>
          {onClick ? (
            <LineButton type="button" onClick={onClick}>
              {line['prd-name']}
            </LineButton>
          ) : (
            <b>{line['prd-name']}</b>
          )}
          {menu && <div style={{ margin: '-10px 0', zIndex: 1 }}>{menu}</div>}
        </div>
        <LineFacts>{line['prd-code']}</LineFacts>
        <LineFacts style={{ flexWrap: 'wrap' }}>
          <Trademark line={line} />
          {isMandatoryReferenced(line) && (
            <VerifiedOutlined titleAccess={rowText('isMandatory')} style={{ fontSize: 16 }} />
          )}
          <CommercialPriority line={line} />
          {Boolean(line['mnf-competitor']) && <span>{rowText('competitor')}</span>}
        </LineFacts>
        {children}
      </div>
      {stats && <StatCells>{stats}</StatCells>}
    </Card>
  );
}

/** A row of the list. The line that is being edited is marked. */
export const ListedLine = styled('div')({
  padding: '0 0.25rem 0.5rem',
  border: '2px solid transparent',
  boxShadow: 'inset 0 -1px var(--btn-border-color)',
  '&[aria-current="true"]': {
    borderColor: '#769cd1',
    borderRadius: 6,
    background: 'var(--blue-selection)',
    boxShadow: 'none',
  },
});

const Stat = styled('div')({
  flex: '0 1 6rem',
  minWidth: 0,
  paddingRight: 2,
  fontSize: '0.6875rem',
  '& b': { display: 'flex', alignItems: 'center', gap: 2, minHeight: '1.5rem', fontSize: '0.8125rem' },
  '& svg': { fontSize: 16 },
});

interface CollectionStatCellProps {
  /** The text key of the label. */
  text: string;
  value?: string | number;
  icon?: ReactNode;
  /** Without it the value is grey. */
  color?: string;
}

export function CollectionStatCell({ text, value, icon, color = 'grey' }: CollectionStatCellProps) {
  return (
    <Stat>
      <b style={{ color }}>
        {icon}
        <span style={{ overflow: 'hidden', textOverflow: 'ellipsis' }}>{value}</span>
      </b>
      <div style={{ ...oneLine, color: 'var(--text-tertiary)' }}>{rowText(text)}</div>
    </Stat>
  );
}
