import { MassLabel } from '../drawing/MassLabel';
import type { RgbColor } from '../model/colours';

interface DragPreviewBoxProps {
  color: RgbColor;
  text: string;
  /** The width in pixels, like all lengths here. */
  width?: number;
  height?: number;
  fontSize: number;
}

/** The preview of a mass or family, which follows the pointer during a drag. */
export function DragPreviewBox({ color, text, width = 80, height = 48, fontSize }: DragPreviewBoxProps) {
  return (
    <svg
      width={width}
      height={height}
      aria-hidden="true"
      style={{
        display: 'block',
        boxSizing: 'content-box',
        border: '1px dashed black',
        boxShadow: '3px 3px 3px #221f1f74',
        opacity: 0.7,
        cursor: 'move',
      }}
    >
      <MassLabel x={0} y={0} width={width} height={height} fontSize={fontSize} color={color} text={text} />
    </svg>
  );
}
