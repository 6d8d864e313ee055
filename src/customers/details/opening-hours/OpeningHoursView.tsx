import ExpandMore from '@mui/icons-material/ExpandMore';
import Accordion from '@mui/material/Accordion';
import AccordionDetails from '@mui/material/AccordionDetails';
import AccordionSummary, { accordionSummaryClasses } from '@mui/material/AccordionSummary';
import { styled } from '@mui/material/styles';
import Typography, { type TypographyProps } from '@mui/material/Typography';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyText } from '../../../controls/EmptyText';
import { useClock } from '../../../core/page/useClock';
import type { CustomerRecord } from '../../../core/records/customer';
import { trimSeconds } from '../../../core/values/dates';
import { type DayHours, weekFrom } from './openingHours';

interface OpeningHoursRowProps {
  dayObject: DayHours;
  bold?: boolean;
  variant?: TypographyProps['variant'];
  /** Set when the week cannot be folded, so that no room is left for the arrow. */
  forceExpanded?: boolean;
}

// Sets widths that do not depend on the text: each day is a grid of its own, and their columns must line up.
const Row = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: '6rem repeat(2, minmax(0, 1fr))',
  columnGap: '0.5rem',
  width: '100%',
  [theme.breakpoints.down('sm')]: { columnGap: '0.25rem', fontSize: '0.8125rem', '& > span': { columnGap: 0 } },
  '@container (max-width: 16rem)': { gridTemplateColumns: '5rem repeat(2, minmax(0, 1fr))', fontSize: '0.6875rem' },
}));

const iconWidth = '1.7em';

/** One day: its name, the morning and the afternoon. */
function OpeningHoursRow({ dayObject, bold, variant = 'body1', forceExpanded }: OpeningHoursRowProps) {
  return (
    <Typography
      variant={variant}
      component="div"
      sx={{ flex: 1, containerType: 'inline-size', color: 'var(--text-primary)', fontWeight: bold ? 600 : undefined }}
      style={{ paddingRight: forceExpanded || bold ? 0 : iconWidth }}
    >
      <Row>
        <span>{dayObject.name}</span>
        <HalfDay open={dayObject.am_open} close={dayObject.am_close} />
        <HalfDay open={dayObject.pm_open} close={dayObject.pm_close} />
      </Row>
    </Typography>
  );
}

const HalfDayBox = styled('span')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) auto minmax(0, 1fr)',
  columnGap: '0.25rem',
  minHeight: '1em',
});

function HalfDay({ open, close }: { open: string; close: string }) {
  if (!open && !close) return <span />;
  return (
    <HalfDayBox>
      <span style={{ textAlign: 'end' }}>{trimSeconds(open)}</span>-<span>{trimSeconds(close)}</span>
    </HalfDayBox>
  );
}

interface OpeningHoursViewProps {
  customerObj?: CustomerRecord;
  variant?: TypographyProps['variant'];
  /** Shows the whole week, without a button to fold it. */
  forceExpanded?: boolean;
}

const Week = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', width: '100%' });

const Summary = styled(AccordionSummary)({
  minHeight: 44,
  padding: 0,
  [`& .${accordionSummaryClasses.content}`]: { margin: 0 },
  [`& .${accordionSummaryClasses.expandIconWrapper}`]: { width: iconWidth, justifyContent: 'flex-end' },
});

/** A customer's opening hours, starting with today. A click unfolds the other days. */
export function OpeningHoursView({ customerObj, variant = 'body1', forceExpanded }: OpeningHoursViewProps) {
  const { t } = useTranslation();
  const weekday = useClock((now) => now.getDay());
  const [today, ...otherDays] = useMemo(() => weekFrom(weekday, customerObj), [weekday, customerObj]);
  if (!today) return <EmptyText text={t('no-opening-hours')} />;

  const draw = (day: DayHours) => (
    <OpeningHoursRow
      key={day.name}
      dayObject={{ ...day, name: t(day.name) }}
      bold={day === today}
      variant={variant}
      forceExpanded={forceExpanded}
    />
  );
  if (forceExpanded) return <Week>{[today, ...otherDays].map(draw)}</Week>;
  return (
    <Accordion elevation={0} disableGutters sx={{ width: '100%', backgroundColor: 'transparent' }}>
      <Summary expandIcon={<ExpandMore />}>{draw(today)}</Summary>
      <AccordionDetails sx={{ padding: 0 }}>
        <Week>{otherDays.map(draw)}</Week>
      </AccordionDetails>
    </Accordion>
  );
}
