import { rowText } from '../core/rowText';
import { formatDayMonthYear } from '../core/values/dates';

/** "Créé le 14/03/2026", or the words alone without a day. */
export const DatedLine = ({ text, day }: { text: string; day?: string }) => (
  <div>
    {rowText(text)} {formatDayMonthYear(day)}
  </div>
);
