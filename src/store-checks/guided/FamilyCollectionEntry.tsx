import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import type { Measures } from '../collections/collectionRecords';
import { CollectionLineImage } from '../collections/lines/CollectionLineImage';
import { LineFacts, LineName, type LineProps } from '../collections/lines/lineParts';
import { totalShelfWidth } from '../collections/lines/lineRules';
import { LengthField, MeasureRow, Stepper } from '../collections/lines/MeasureFields';
import { PreviousValueHint } from '../collections/lines/PreviousValueHint';
import { compareFamilyLines } from '../collections/lines/previousValues';
import { canEditCheck } from '../collections/open/checkState';
import { useCheckState, useOpenCheck } from '../collections/open/useOpenCheck';
import { usePreviousLine } from '../collections/open/usePreviousCheck';

const Question = styled('div')({ padding: '0.5rem 0', '& + &': { borderTop: '1px solid var(--divider)' } });

interface FamilyCollectionEntryProps extends LineProps {
  /** The measures that record a number of shelves: the screens differ in what they record of the presence. */
  shelvesChange: (count: number) => Measures;
}

/** The form for the room that one family takes: its number of shelves, and how wide they are. */
export function FamilyCollectionEntry({ line, shelvesChange }: FamilyCollectionEntryProps) {
  const { t } = useTranslation();
  const check = useOpenCheck();
  const readOnly = !useCheckState(canEditCheck);
  const compared = compareFamilyLines(line, usePreviousLine(line));
  const edit = (change: Measures) => check.edit(line['prd-code'], change);

  return (
    <>
      <CollectionLineImage line={line} size="family" />
      <div style={{ display: 'grid', gap: '0.25rem', margin: '0.75rem 0 0.5rem' }}>
        <LineName style={{ whiteSpace: 'normal' }}>{line['prd-name']}</LineName>
        <LineFacts>{line['prd-code']}</LineFacts>
      </div>
      <Question>
        <MeasureRow label={t('shelf-number')}>
          <Stepper
            label={t('shelf-number')}
            value={line.value3 ?? 0}
            changed={(count) => edit(shelvesChange(count))}
            readOnly={readOnly}
            isBig
          />
        </MeasureRow>
        <PreviousValueHint {...compared.shelves} />
      </Question>
      <Question>
        <MeasureRow label={t('shelf-width')}>
          <LengthField
            label={t('shelf-width')}
            value={line.value8}
            changed={(width) => edit({ value8: width })}
            readOnly={readOnly}
            placeholder="0"
            unit="cm"
          />
        </MeasureRow>
        <PreviousValueHint {...compared.width} />
      </Question>
      <Question>
        <MeasureRow label={t('shelf-width-total')}>{Math.round(totalShelfWidth(line))} cm</MeasureRow>
        <PreviousValueHint {...compared.total} />
      </Question>
    </>
  );
}
