import LightbulbOutlined from '@mui/icons-material/LightbulbOutlined';
import StarOutlined from '@mui/icons-material/StarOutlined';
import { rowText } from '../../core/rowText';
import { LineChip, LineFacts, type LineProps } from '../collections/lines/lineParts';

const flags = [
  { field: 'mnf-competitor', text: 'competitor', Icon: undefined, color: '#5F4B8B', background: '#F1EDFA' },
  { field: 'prd-strategy', text: 'isStrategy', Icon: StarOutlined, color: '#0C66E4', background: '#F3F5F9' },
  { field: 'prd-preorder', text: 'isPreOrder', Icon: LightbulbOutlined, color: '#B05200', background: '#FFF4D6' },
] as const;

/** Chips that mark a competitor's product, a strategic one and an innovation. */
export function FlagChips({ line }: LineProps) {
  const set = flags.filter(({ field }) => line[field]);
  if (set.length === 0) return null;
  return (
    <LineFacts>
      {set.map(({ text, Icon, color, background }) => (
        <LineChip key={text} style={{ color, background }}>
          {Icon && <Icon style={{ fontSize: 14 }} />}
          {rowText(text)}
        </LineChip>
      ))}
    </LineFacts>
  );
}
