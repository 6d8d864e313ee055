import Box, { type BoxProps } from '@mui/material/Box';
import { appConfig } from '../launch/editorConfig';
import { type RgbColor, toCssColor } from '../model/colours';

interface FamilySquareProps extends Omit<BoxProps, 'color'> {
  color?: RgbColor;
  /** The length of its sides, such as "2rem". */
  size: string;
}

/** A square in a product family's colour. */
export const FamilySquare = ({ color, size, style, ...box }: FamilySquareProps) => (
  <Box
    component="span"
    {...box}
    style={{
      display: 'inline-block',
      flex: 'none',
      width: size,
      height: size,
      borderRadius: '0.2rem',
      backgroundColor: toCssColor(color ?? appConfig.planogram.defaultMassColor),
      ...style,
    }}
  />
);
