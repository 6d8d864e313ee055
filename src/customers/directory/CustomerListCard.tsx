import Divider from '@mui/material/Divider';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsMediumUp } from '../../controls/breakpoints';
import { EmptyText } from '../../controls/EmptyText';
import { FallbackImage } from '../../controls/pictures/FallbackImage';
import { customerClassificationLabel } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { formatCurrency } from '../../core/values/amounts';
import type { CustomerBagRecord } from '../bags/customerBagRecord';
import { CustomerCardAddress } from '../cards/CustomerCard';
import { CustomerCardSkeleton } from '../cards/CustomerCardSkeleton';
import { useChainLogo } from '../cards/useChainLogo';
import { CustomerActionsMenu } from './CustomerActionsMenu';
import { CustomerFigure } from './CustomerFigure';
import { isFigure } from './customerFigures';
import { AboveEntryLink, CodeLine, EntryCheckbox, EntryLink, type EntrySelection } from './listEntry';

export interface CustomerEntryProps extends EntrySelection {
  /** While it is missing, the entry shows its placeholder. */
  customer?: CustomerRecord;
  $divider?: boolean;
  $paddingSides?: boolean;
  hideActionButton?: boolean;
  disableLink?: boolean;
  /** The user opens the customer. */
  onOpen?: () => void;
  /** The user's own lists, and what to call once one of them changed. */
  listBag?: CustomerBagRecord[];
  callbackUpdate?: () => unknown;
}

interface CustomerListCardProps extends CustomerEntryProps {
  hideCheckBox?: boolean;
  hideMapBtn?: boolean;
}

/** One line on a wide screen; on a phone the figures stand below name and address. */
const Card = styled('div')<{ $isSelected?: boolean; $paddingSides?: boolean }>(
  ({ theme, $isSelected, $paddingSides }) => ({
    position: 'relative',
    display: 'grid',
    gridTemplate: `
      "check name name menu" auto
      ". place place logo" auto
      ". kind sales sales" auto / auto minmax(0, 1.2fr) minmax(0, 1fr) auto`,
    alignItems: 'center',
    gap: '0.25rem 0.5rem',
    boxSizing: 'border-box',
    padding: $paddingSides ? '0.5rem' : '0.5rem 0',
    background: $isSelected ? 'var(--blue-selection)' : undefined,
    [theme.breakpoints.up('sm')]: {
      gridTemplate: `
        "check name logo place menu" auto
        "check kind . sales menu" auto / auto minmax(0, 1fr) auto minmax(0, 1fr) auto`,
    },
    [theme.breakpoints.up('md')]: {
      gridTemplate: `
        "check name logo place kind sales score menu" minmax(5rem, auto)
        / auto minmax(0, 2fr) 70px minmax(0, 2fr) minmax(0, 1.2fr) minmax(0, 1.2fr) minmax(0, 1.1fr) auto`,
      gap: '0 1rem',
    },
  }),
);

const ChainLogo = styled('div')(({ theme }) => ({
  gridArea: 'logo',
  width: 44,
  height: 44,
  [theme.breakpoints.up('sm')]: { width: 70, height: 70 },
}));

const longWords = { minWidth: 0, hyphens: 'auto', overflowWrap: 'anywhere' } as const;

/** A customer in a list: who it is, where, and how it does. */
export function CustomerListCard({ customer, $divider, ...props }: CustomerListCardProps) {
  if (!customer) return <CustomerCardSkeleton $divider={$divider} />;
  return (
    <>
      <FilledCard customer={customer} {...props} />
      {$divider && <Divider />}
    </>
  );
}

function FilledCard(props: CustomerListCardProps & { customer: CustomerRecord }) {
  const { customer, hideCheckBox, isItemSelected, handleSelect, disableLink, onOpen } = props;
  const { t } = useTranslation();
  const config = useAppSelector((state) => state.user.config);
  const logoUrl = useChainLogo(customer);

  return (
    <Card $isSelected={isItemSelected && !hideCheckBox} $paddingSides={props.$paddingSides}>
      {!disableLink && customer['@href'] && (
        <EntryLink to={customer['@href']} aria-label={customer.name} onClick={onOpen} />
      )}
      {!hideCheckBox && (
        <AboveEntryLink style={{ gridArea: 'check' }}>
          <EntryCheckbox customer={customer} isItemSelected={isItemSelected} handleSelect={handleSelect} />
        </AboveEntryLink>
      )}
      <div style={{ gridArea: 'name' }}>
        <Typography sx={{ fontWeight: 700, ...longWords }}>{customer.name}</Typography>
        {!customer.prospect && customer['registered-name'] && (
          <Typography variant="body2" noWrap>
            {customer['registered-name']}
          </Typography>
        )}
        <CodeLine customer={customer} />
      </div>
      <ChainLogo>
        <FallbackImage src={logoUrl} isLogo imgNotFound={null} />
      </ChainLogo>
      <div style={{ gridArea: 'place' }}>
        <CustomerCardAddress customer={customer} hideBtn={props.hideMapBtn} />
      </div>
      <Labelled area="kind" label={t('type')}>
        <strong>{customerClassificationLabel(config, customer)}</strong>
      </Labelled>
      {isFigure(customer.RT) ? <VisitCoverage customer={customer} /> : <Achievements customer={customer} />}
      {!props.hideActionButton && (
        <AboveEntryLink style={{ gridArea: 'menu' }}>
          <CustomerActionsMenu
            customer={customer}
            listBag={props.listBag ?? []}
            callbackUpdate={props.callbackUpdate}
          />
        </AboveEntryLink>
      )}
    </Card>
  );
}

interface LabelledProps {
  area: string;
  label?: string;
}

const Labelled = ({ area, label, children }: PropsWithChildren<LabelledProps>) => (
  <Typography component="div" variant="body2" style={{ gridArea: area, ...longWords }}>
    <div style={{ color: 'var(--text-tertiary)' }}>{label}</div>
    {children}
  </Typography>
);

interface CustomerProps {
  customer: CustomerRecord;
}

/** How many of the visits due were made. */
const VisitCoverage = ({ customer: { prospect, R, T, RT } }: CustomerProps) =>
  !prospect && (
    <Typography variant="body2" style={{ gridArea: 'sales' }}>
      {R}/{T} ({Number(RT).toFixed(1)}%)
    </Typography>
  );

/** Turnover, and the store's score where there is room for it. A prospect has neither to fill in. */
function Achievements({ customer }: CustomerProps) {
  const { t } = useTranslation();
  const hasScore = useAppSelector((state) => state.user.config.perfectStore.showModule);
  const isMedium = useIsMediumUp();
  const { prospect, ca, 'ca-1': lastYear, 'shelf-length': score } = customer;
  const empty = prospect ? null : <EmptyText />;
  return (
    <>
      <Labelled area="sales" label={prospect ? undefined : t('turnover')}>
        <div>{ca ? <strong>{formatCurrency(ca)}</strong> : empty}</div>
        <div>{lastYear ? `${formatCurrency(lastYear)} N-1` : empty}</div>
      </Labelled>
      {hasScore && isMedium && (
        <Labelled area="score" label={prospect ? undefined : t('store-score')}>
          {isFigure(score) || !prospect ? <CustomerFigure value={score} unit={t('points')} /> : null}
        </Labelled>
      )}
    </>
  );
}
