import { styled } from '@mui/material/styles';
import { coveringLink } from '../../../controls/cards/coveringLink';
import { oneLine } from '../../../controls/oneLine';
import { useEnumText } from '../../../core/enums/enumHooks';
import { rowText } from '../../../core/rowText';
import { colorToHex } from '../../../core/values/colours';
import type { CollectionProductRecord } from '../collectionRecords';
import { isMandatoryReferenced, isOnShelf, isOptional } from './lineRules';

export interface LineProps {
  line: CollectionProductRecord;
}

export const LineName = styled('span')({ display: 'block', ...oneLine, color: 'var(--text-primary)', fontWeight: 700 });

/** Small facts about the product, side by side. */
export const LineFacts = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.35rem',
  minWidth: 0,
  overflow: 'hidden',
  color: 'var(--text-secondary)',
  fontSize: '0.8125rem',
  whiteSpace: 'nowrap',
});

export function Trademark({ line }: LineProps) {
  const color = line['tmk-color'];
  return (
    <>
      {typeof color === 'number' && (
        <span
          style={{ flexShrink: 0, width: '0.4rem', height: '1rem', borderRadius: 2, background: colorToHex(color) }}
        />
      )}
      <span style={oneLine}>{line['tmk-name']}</span>
    </>
  );
}

export function CommercialPriority({ line }: LineProps) {
  return <span style={{ fontStyle: 'italic' }}>{useEnumText('PrdComPriority', line['prd-com-priority'])}</span>;
}

export const LineChip = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: 2,
  height: 24,
  padding: '0 0.5rem',
  borderRadius: 12,
  fontSize: '0.75rem',
  whiteSpace: 'nowrap',
});

const grey = { color: 'var(--text-tertiary)', background: '#DFE1E63D' };

function referencingOf(line: CollectionProductRecord) {
  const isThere = isOnShelf(line);
  if (isMandatoryReferenced(line)) {
    const colors = isThere
      ? { color: 'var(--success)', background: '#E9FBF3' }
      : { color: 'var(--action)', background: '#FEF5F5' };
    return { text: 'isMandatory', style: { ...colors, fontWeight: 700 } };
  }
  if (!isOptional(line)) return { text: 'not-referenced', style: grey };
  return { text: 'isOptional', style: isThere ? { color: 'var(--success)', background: '#DBEDE9' } : grey };
}

/** Whether the store has to carry the product, coloured by whether it does. */
export function ReferencingChip({ line }: LineProps) {
  const { text, style } = referencingOf(line);
  return <LineChip style={style}>{rowText(text)}</LineChip>;
}

/** The product's name as the button that covers its card, which is `position: relative`. */
export const LineButton = styled('button')({
  flex: 1,
  minWidth: 0,
  padding: 0,
  border: 0,
  background: 'none',
  color: 'var(--text-primary)',
  font: 'inherit',
  fontWeight: 700,
  textAlign: 'start',
  cursor: 'pointer',
  ...coveringLink,
});
