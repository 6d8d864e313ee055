import Star from '@mui/icons-material/Star';
import TrendingDown from '@mui/icons-material/TrendingDown';
import TrendingFlat from '@mui/icons-material/TrendingFlat';
import TrendingUp from '@mui/icons-material/TrendingUp';
import { scoreColourVar, scoreSecondaryColourVar } from './scoreColours';

const pictograms = new Map([
  ['green', { Glyph: TrendingUp, color: '#fff' }],
  ['orange', { Glyph: TrendingFlat, color: '#000' }],
  ['red', { Glyph: TrendingDown, color: '#fff' }],
  ['violet', { Glyph: Star, color: '#fff' }],
]);

/** The pictogram of a colour, for users who cannot tell colours apart. Undefined for an unknown colour. */
function scoreColourIcon(name: string | undefined) {
  const pictogram = pictograms.get(name ?? '');
  return pictogram && <pictogram.Glyph style={{ fontSize: 15, color: pictogram.color }} />;
}

interface ScoreColourBadgeProps {
  color: string | undefined;
  noMargin?: boolean;
  isGlobalScore?: boolean;
  useSecondaryColor?: boolean;
}

/** The small square that marks how good a score is. */
export function ScoreColourBadge({ color, noMargin, isGlobalScore, useSecondaryColor }: ScoreColourBadgeProps) {
  const side = isGlobalScore ? 25 : 20;
  return (
    <span
      style={{
        display: 'inline-grid',
        placeItems: 'center',
        flexShrink: 0,
        boxSizing: 'border-box',
        width: side,
        height: side,
        marginRight: noMargin ? 0 : '0.5rem',
        border: isGlobalScore ? '1px solid #fff' : undefined,
        borderRadius: 3,
        background: useSecondaryColor ? scoreSecondaryColourVar(color) : scoreColourVar(color),
      }}
    >
      {scoreColourIcon(color)}
    </span>
  );
}
