/*
 * Sums up one visit in a coloured chip: its day, its start and end times and the text of its
 * status. The status decides both that text, looked up in the enumerations, and the background,
 * from which the text colour is then derived. The chip keeps no state of its own.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { lookOf, ResourceKind } from '../../../controls/pictures/recordKinds';
import { textColorOn } from '../../../controls/textColorOn';
import type { VisitRecord } from '../../../core/records/visit';
import { formatDayMonthYear, trimSeconds } from '../../../core/values/dates';
import { useVisitStatusLabel } from './visitLabels';
import { statusColor } from './visitStatus';

/**
 * Looked up once for the module, because the kind is the same for every chip.
 */
const { Glyph } = lookOf(ResourceKind.Visit);

/** Hides an element on phones, whose top bar has room only for the day and the times. */
const fromTablet = (display: string) => ({ display: { xs: 'none', sm: display } });

/** Shows in the top bar to which visit a page belongs. */
export function VisitSummaryChip({ visit }: { visit: VisitRecord }) {
  const { t } = useTranslation();
  // Empty until the enumeration has been read, so the chip can show its day and times before its
  // status.
  const status = useVisitStatusLabel(visit);
  // An unknown status gets the colours of a planned visit, so there is always a background. It can
  // be a CSS variable: status 0 hands `var(--info)` to `textColorOn`, not a hex value.
  const background = statusColor(visit['cll-status']);
  return (
    <Box
      data-testid="visit-summary-chip"
      sx={{ display: 'flex', flex: 'none', alignItems: 'center', gap: 0.75, px: 1, py: 0.25, borderRadius: '8px' }}
      style={{ marginLeft: '0.5rem', background, color: textColorOn(background) }}
    >
      <Box sx={fromTablet('flex')}>
        <Glyph style={{ fontSize: '2.3rem' }} />
      </Box>
      <Typography variant="body2" noWrap sx={{ color: 'inherit', fontWeight: 600 }}>
        <Box component="span" sx={fromTablet('inline')}>{`${t('visit-of')} `}</Box>
        {formatDayMonthYear(visit['cll-date'])}
        <br />
        {`${trimSeconds(visit['cll-start-time'])}-${trimSeconds(visit['cll-end-time'])}`}
      </Typography>
      <Typography
        variant="body2"
        noWrap
        sx={{ ...fromTablet('block'), maxWidth: '50%', ml: '1.125rem', color: 'inherit', fontWeight: 600 }}
      >
        {status}
      </Typography>
    </Box>
  );
}
