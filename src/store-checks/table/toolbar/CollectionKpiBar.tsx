import AddCircleOutline from '@mui/icons-material/AddCircleOutlineOutlined';
import DonutLargeOutlined from '@mui/icons-material/DonutLargeOutlined';
import RemoveShoppingCartOutlined from '@mui/icons-material/RemoveShoppingCartOutlined';
import SearchOffOutlined from '@mui/icons-material/SearchOffOutlined';
import TaskAltOutlined from '@mui/icons-material/TaskAltOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import ClickAwayListener from '@mui/material/ClickAwayListener';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { CollectionKpis } from '../../collections/lines/collectionKpis';
import { differenceText, TrendArrow } from '../../collections/lines/PreviousValueHint';
import { arrowOf } from '../../collections/lines/previousValues';

interface Kpi {
  /** `label` and `description` are text keys. */
  label: string;
  description: string;
  field: keyof CollectionKpis;
  Icon: typeof DonutLargeOutlined;
  unit?: string;
  /** True when any value but 0 is bad news. */
  warns?: boolean;
}

const kpis: Kpi[] = [
  {
    label: 'taux-dn',
    description: 'pourcentage-de-produits-dn-obligatoire-parmi-les-produits',
    field: 'kpi04_tauxDN',
    Icon: DonutLargeOutlined,
    unit: '%',
  },
  {
    label: 'references',
    description: 'nombre-produits-references-obligatoires',
    field: 'kpi01_references',
    Icon: TaskAltOutlined,
  },
  {
    label: 'absences-plurel',
    description: 'nombre-de-produits-absents-parmi-les-produits-references',
    field: 'kpi02_absences',
    Icon: SearchOffOutlined,
    warns: true,
  },
  {
    label: 'dn-additionnelle',
    description: 'nombre-de-produits-presents-et-non-obligatoires-parmi-les-produits',
    field: 'kpi06_dnAdditionnelle',
    Icon: AddCircleOutline,
  },
  {
    label: 'ruptures',
    description: 'nombre-de-produits-references-mais-en-rupture-parmi-les-produits',
    field: 'kpi11_ruptures',
    Icon: RemoveShoppingCartOutlined,
    warns: true,
  },
];

const kpiTileVariants = {
  default: { borderColor: '#e8eaf0', background: '#fff', color: 'var(--text-primary)' },
  danger: { borderColor: '#ffcdd2', background: '#fff5f5', color: '#c62828' },
  dirty: { borderColor: '#d0d0d0', background: '#f5f5f5', color: '#9e9e9e', opacity: 0.45, filter: 'grayscale(0.6)' },
};

/** One row that scrolls sideways. */
export const SidewaysRow = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minWidth: 0,
  overflowX: 'auto',
  scrollbarWidth: 'thin',
  '& > *': { flexShrink: 0 },
});

const Tile = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: '0.6rem',
  minWidth: '8rem',
  padding: '0.4rem 0.75rem',
  border: '1px solid',
  borderRadius: 10,
  fontFamily: 'inherit',
  textAlign: 'start',
  whiteSpace: 'nowrap',
});

const Small = styled('span')({
  display: 'inline-flex',
  alignItems: 'center',
  gap: 2,
  color: 'var(--text-tertiary)',
  fontSize: '0.75rem',
});

const tooltipLook = {
  tooltip: { sx: { maxWidth: 'none', padding: '0.75rem', borderRadius: 2, background: '#fff', boxShadow: 6 } },
  arrow: { sx: { color: '#fff' } },
};

interface CollectionKpiBarProps {
  stats: CollectionKpis;
  prevStats?: CollectionKpis;
  prevDate?: string | null;
  /** True when the lines have changed since the server computed the figures. */
  isDirty: boolean;
}

/** Five figures of the shelf; a tap on one explains it. */
export function CollectionKpiBar({ stats, prevStats, prevDate, isDirty }: CollectionKpiBarProps) {
  const { t } = useTranslation();
  const [explained, setExplained] = useState<Kpi>();
  const close = () => setExplained(undefined);
  return (
    <ClickAwayListener mouseEvent="onMouseDown" touchEvent="onTouchStart" onClickAway={close}>
      <SidewaysRow>
        {kpis.map((kpi) => {
          const figures = { kpi, value: stats[kpi.field], previous: prevStats?.[kpi.field] };
          const variant = kpi.warns && figures.value !== 0 ? 'danger' : 'default';
          const iconColor = kpi.warns ? '#c62828' : '#1a2b4a';
          return (
            <Tooltip
              key={kpi.field}
              open={explained === kpi}
              onClose={close}
              title={<KpiTooltipContent {...figures} prevDate={prevDate} />}
              describeChild
              arrow
              placement="bottom-start"
              disableFocusListener
              disableHoverListener
              disableTouchListener
              slotProps={tooltipLook}
            >
              <Tile
                aria-expanded={explained === kpi}
                onClick={() => setExplained(explained === kpi ? undefined : kpi)}
                style={kpiTileVariants[isDirty ? 'dirty' : variant]}
              >
                <kpi.Icon style={{ fontSize: 22, color: isDirty ? undefined : iconColor }} />
                <span style={{ display: 'grid' }}>
                  <Small>{t(kpi.label)}</Small>{' '}
                  <span>
                    <b style={{ marginRight: 2, fontSize: '1.125rem' }}>
                      {figures.value}
                      {kpi.unit}
                    </b>{' '}
                    {figures.previous !== undefined && (
                      <Small>
                        {figures.previous} <Evolution difference={figures.value - figures.previous} />
                      </Small>
                    )}
                  </span>
                </span>
              </Tile>
            </Tooltip>
          );
        })}
      </SidewaysRow>
    </ClickAwayListener>
  );
}

function Evolution({ difference }: { difference: number }) {
  const arrow = arrowOf(difference);
  return (
    <>
      <TrendArrow arrow={arrow} />
      {differenceText({ diffStr: String(difference), arrow })}
    </>
  );
}

const TooltipRow = ({ label, children }: PropsWithChildren<{ label: string }>) => (
  <div style={{ display: 'flex', justifyContent: 'space-between', gap: '1.5rem' }}>
    {label} <b style={{ display: 'inline-flex', alignItems: 'center' }}>{children}</b>
  </div>
);

function KpiTooltipContent(props: { kpi: Kpi; value: number; previous?: number; prevDate?: string | null }) {
  const { kpi, value, previous, prevDate } = props;
  const { t } = useTranslation();
  const written = (figure: number) => `${figure}${kpi.unit ?? ''}`;
  return (
    <div style={{ display: 'grid', gap: '0.35rem', color: 'var(--text-primary)', fontSize: '0.8125rem' }}>
      <b>{t(kpi.label)}</b>
      <Small style={{ maxWidth: '18rem' }}>{t(kpi.description)}</Small>
      <TooltipRow label={t('valeur-actuelle')}>{written(value)}</TooltipRow>
      {previous !== undefined && (
        <>
          <TooltipRow label={t('valeur-precedente')}>{written(previous)}</TooltipRow>
          <TooltipRow label={t('evolution')}>
            <Evolution difference={value - previous} />
          </TooltipRow>
          {prevDate && <TooltipRow label={t('releve-precedent')}>{prevDate}</TooltipRow>}
        </>
      )}
    </div>
  );
}
