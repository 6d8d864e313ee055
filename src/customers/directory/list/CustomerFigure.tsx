import { EmptyText } from '../../../controls/EmptyText';
import { useAppSelector } from '../../../core/store/appStore';
import { ScoreColourBadge } from '../../scores/ScoreColourBadge';
import { colourForPercent } from '../../scores/scoreColours';
import { formatHundredths, isFigure } from './customerFigures';

interface CustomerFigureProps {
  value: number | null | undefined;
  /** Set when the value is stored in hundredths. Its colour still follows the stored value. */
  inHundredths?: boolean;
  unit?: string;
}

/** A perfect-store figure, with the colour that the configuration gives to its range. */
export function CustomerFigure({ value, inHundredths, unit }: CustomerFigureProps) {
  const slices = useAppSelector((state) => state.user.config.perfectStore.slices);
  if (!isFigure(value)) return <EmptyText />;
  return (
    <span style={{ display: 'inline-flex', alignItems: 'center', whiteSpace: 'nowrap' }}>
      <ScoreColourBadge color={colourForPercent(value, slices)} />
      <strong>{inHundredths ? formatHundredths(value) : value}</strong>
      {unit && `\u00a0${unit}`}
    </span>
  );
}
