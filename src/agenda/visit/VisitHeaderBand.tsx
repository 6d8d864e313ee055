import { styled } from '@mui/material/styles';
import type { CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';
import { oneLine } from '../../controls/oneLine';
import { lookOf, ResourceKind } from '../../controls/pictures/recordKinds';
import { textColorOn } from '../../controls/textColorOn';
import type { VisitRecord } from '../../core/records/visit';
import { formatDayMonthYear, trimSeconds } from '../../core/values/dates';
import { BAND_HEIGHT } from '../../customers/activities/compact/CompactPage';
import { useVisitStatusLabel } from '../../customers/activities/visits/visitLabels';
import { statusColor } from '../../customers/activities/visits/visitStatus';

const { Glyph } = lookOf(ResourceKind.Visit);

const Band = styled('div')({
  position: 'sticky',
  top: 0,
  zIndex: 3,
  display: 'flex',
  alignItems: 'center',
  gap: '0.375rem',
  boxSizing: 'border-box',
  width: '100%',
  height: BAND_HEIGHT,
  padding: '2px 8px',
  fontSize: '0.75rem',
  fontWeight: 600,
  whiteSpace: 'nowrap',
  transition: 'opacity 0.5s',
  '&[inert]': { opacity: 0 },
});

interface VisitHeaderBandProps {
  visit: VisitRecord;
  /** False makes the band transparent: it takes no tap, and is not read aloud. */
  isShown: boolean;
  style?: CSSProperties;
}

/** Shows which visit this is, and its status, while the visit's information is scrolled out of sight. */
export function VisitHeaderBand({ visit, isShown, style }: VisitHeaderBandProps) {
  const { t } = useTranslation();
  const status = useVisitStatusLabel(visit);
  const times = `${trimSeconds(visit['cll-start-time'])}-${trimSeconds(visit['cll-end-time'])}`;
  const background = statusColor(visit['cll-status']);
  return (
    <Band data-testid="visit-band" inert={!isShown} style={{ background, color: textColorOn(background), ...style }}>
      <Glyph style={{ fontSize: '1.125rem' }} />
      {`${t('visit-of')} ${formatDayMonthYear(visit['cll-date'])} ${times}`}
      <span style={{ ...oneLine, marginLeft: 'auto' }}>{status}</span>
    </Band>
  );
}
