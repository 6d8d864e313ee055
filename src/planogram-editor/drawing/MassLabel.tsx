import { memo } from 'react';
import { contrastTextColor, type RgbColor, toCssColor } from '../model/colours';
import { DRAWING_FONT, fitText } from './fitText';

interface MassLabelProps {
  /** The rectangle that the label fills, in the units of the drawing around it. */
  x: number;
  y: number;
  width: number;
  height: number;
  fontSize: number;
  color: RgbColor;
  text: string;
  cursor?: string;
}

/** A box in a family's colour with its name on one line, as SVG text: HTML in a drawing costs three times as much. */
export const MassLabel = memo(function MassLabel({
  x,
  y,
  width,
  height,
  fontSize,
  color,
  text,
  cursor,
}: MassLabelProps) {
  const name = fitText(text, width / fontSize - 0.4);
  return (
    <>
      <rect
        x={x}
        y={y}
        width={width}
        height={height}
        fill={toCssColor(color)}
        // Separates neighbours of the same family, which have the same colour.
        stroke="white"
        strokeWidth={fontSize / 16}
        cursor={cursor}
      />
      {name && (
        <text
          x={x + width / 2}
          y={y + height / 2}
          fill={toCssColor(contrastTextColor(color))}
          fontFamily={DRAWING_FONT}
          fontSize={fontSize}
          textAnchor="middle"
          dominantBaseline="central"
          pointerEvents="none"
        >
          {name}
        </text>
      )}
    </>
  );
});
