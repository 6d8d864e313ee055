import { useTranslation } from 'react-i18next';
import { formatDecimal } from '../../core/values/amounts';
import type { Measure } from '../collections/collectionRecords';
import { LengthField } from '../collections/lines/MeasureFields';
import { PreviousValueHint } from '../collections/lines/PreviousValueHint';
import { comparedNumbers } from '../collections/lines/previousValues';
import { LengthsPanel, type ShelfLengthDialogProps } from './LengthsPanel';
import { LengthsTable } from './LengthsTable';
import { sumOfLengths } from './shelfLengths';

/** The dialog for the shelf lengths of the top families, in metres. */
export function ShelfLengthDialog(props: ShelfLengthDialogProps) {
  const { t } = useTranslation();
  return (
    <LengthsPanel {...props} isFlat maxHeight="30rem">
      {({ families, lengths, previous, change }) => (
        <LengthsTable>
          <thead>
            <tr>
              <td />
              <th scope="col" style={{ textAlign: 'right', whiteSpace: 'nowrap' }}>
                {t('shelf-length')} (m)
              </th>
            </tr>
          </thead>
          <tbody>
            <ShelfLengthRow
              name={t('total-shelf-length')}
              length={sumOfLengths(lengths, families)}
              // Without earlier lengths, as on a phone, a total of 0 would pass for a measure.
              prevLength={Object.keys(previous).length > 0 ? sumOfLengths(previous, families) : undefined}
              isTotal
            />
            {families.map(({ 'id-resource': id, name = '' }) => (
              <ShelfLengthRow
                key={id}
                name={name}
                length={lengths[id]}
                prevLength={previous[id]}
                changed={change && ((length) => change({ [id]: length }))}
              />
            ))}
          </tbody>
        </LengthsTable>
      )}
    </LengthsPanel>
  );
}

interface ShelfLengthRowProps {
  name: string;
  length: Measure;
  prevLength: Measure;
  /** Without it the length is only shown. */
  changed?: (length: number | null) => void;
  isTotal?: boolean;
}

function ShelfLengthRow({ name, length, prevLength, changed, isTotal }: ShelfLengthRowProps) {
  const isKnown = typeof length === 'number';
  const weight = isTotal ? { fontWeight: 700 } : undefined;
  return (
    <tr style={{ height: 56 }}>
      <th scope="row" style={weight}>
        {name}
        {typeof prevLength === 'number' && (
          <PreviousValueHint {...(isKnown && comparedNumbers(length, prevLength))} str={formatDecimal(prevLength)} />
        )}
      </th>
      <td style={weight}>
        {changed ? <LengthField label={name} value={length} changed={changed} /> : isKnown && formatDecimal(length)}
      </td>
    </tr>
  );
}
