import RefreshIcon from '@mui/icons-material/Refresh';
import ButtonBase from '@mui/material/ButtonBase';
import { keyframes, styled } from '@mui/material/styles';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppTooltip } from '../../../controls/AppTooltip';
import { useIsTablet } from '../../../controls/breakpoints';
import { AppButton } from '../../../controls/buttons/AppButton';
import { formatDayMonthYear } from '../../../core/values/dates';
import { computeCollectionKpis } from '../../collections/lines/collectionKpis';
import type { ShownLine } from '../../collections/lines/lineFilters';
import { saveCollection } from '../../collections/open/checkActions';
import { canEditCheck } from '../../collections/open/checkState';
import { useCheckState, useOpenCheck } from '../../collections/open/useOpenCheck';
import { CollectionKpiBar } from './CollectionKpiBar';
import { useAlerts } from './useAlerts';

const spin = keyframes({ to: { transform: 'rotate(360deg)' } });

const RefreshButton = styled(ButtonBase)({
  flexDirection: 'column',
  flexShrink: 0,
  minHeight: 44,
  padding: '0 0.25rem',
  borderRadius: 8,
  color: 'var(--text-link)',
  fontFamily: 'inherit',
  fontSize: '0.75rem',
  '&[aria-busy="true"] svg': { animation: `${spin} 1s linear infinite` },
});

interface KpiRowProps {
  /** The lines that match; undefined while no filter is active. Only these lines count in the figures. */
  matching?: readonly ShownLine[];
  askToValidate: () => unknown;
}

/** The figures of the shelf, and the two buttons that send the check. */
export function KpiRow({ matching, askToValidate }: KpiRowProps) {
  const { t } = useTranslation();
  const check = useOpenCheck();
  const isTablet = useIsTablet();
  const { alerts, previousAlerts, areOld, isLoading, reload } = useAlerts();
  const isUnsaved = useCheckState((state) => state.isUnsaved);
  const canValidate = useCheckState((state) => canEditCheck(state) && Boolean(state.lines?.length));
  const previousDate = useCheckState(({ previous }) => previous?.collection?.date);
  const [isPosting, setIsPosting] = useState(false);
  const isDirty = isUnsaved || areOld;

  const stats = useMemo(
    () => computeCollectionKpis(alerts, matching && new Set(matching.map(({ product }) => product['prd-code']))),
    [alerts, matching],
  );
  const prevStats = useMemo(
    () => (previousAlerts.length > 0 ? computeCollectionKpis(previousAlerts) : undefined),
    [previousAlerts],
  );

  const refresh = async () => {
    if (!canEditCheck(check.state) || !check.state.lines) return reload();
    setIsPosting(true);
    // `useAlerts` reads the alerts again after each post, so this need not.
    await saveCollection(check);
    setIsPosting(false);
  };

  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
      <CollectionKpiBar {...{ stats, prevStats, isDirty }} prevDate={formatDayMonthYear(previousDate)} />
      {isDirty && (
        <AppTooltip title={t('refresh')}>
          <RefreshButton aria-label={t('actualize')} aria-busy={isPosting || isLoading} onClick={() => void refresh()}>
            <RefreshIcon />
            {t('actualize')}
          </RefreshButton>
        </AppTooltip>
      )}
      <AppButton
        disabled={!canValidate}
        onClick={askToValidate}
        style={{ flexShrink: 0, marginLeft: 'auto', paddingInline: isTablet ? undefined : '1rem' }}
      >
        {t('validate')}
      </AppButton>
    </div>
  );
}
