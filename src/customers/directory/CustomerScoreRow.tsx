import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsMediumUp } from '../../controls/breakpoints';
import { EmptyText } from '../../controls/EmptyText';
import { useIsDavelmoreClient } from '../../core/config/clientMode';
import { useEnum } from '../../core/enums/enumHooks';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';
import { CustomerCardSkeleton } from '../cards/CustomerCardSkeleton';
import { CustomerActionsMenu } from './CustomerActionsMenu';
import { CustomerFigure } from './CustomerFigure';
import type { CustomerEntryProps } from './CustomerListCard';
import { customerPotential, infoFigure } from './customerFigures';
import { AboveEntryLink, CodeLine, EntryCheckbox, EntryLink } from './listEntry';

/** The table of most makers: the store's score and ten figures. One maker has the potential and nine percentages. */
function useColumns() {
  const { t } = useTranslation();
  const isDavelmore = useIsDavelmoreClient();
  const names = useEnum('CmrInfo');
  const places = Array.from({ length: isDavelmore ? 9 : 10 }, (_, index) => index + 1);
  const figures = places.map((place) => ({
    title: names?.lookupText(`cmrin-n${place}`) ?? '',
    read: (customer: CustomerRecord) => infoFigure(customer, place),
  }));
  const score = { title: t('store-score'), read: (customer: CustomerRecord) => customer['shelf-length'] };
  return {
    hasPotential: isDavelmore,
    unit: isDavelmore ? '(%)' : `(${t('points')})`,
    figures: isDavelmore ? figures : [score, ...figures],
  };
}

type Columns = ReturnType<typeof useColumns>;

/** The same widths in head and rows, so that their cells line up. */
function widths({ hasPotential, figures }: Columns) {
  const middle = figures.length + Number(hasPotential);
  return {
    gridTemplateColumns: `15rem repeat(${middle}, minmax(8rem, 1fr)) 3.5rem`,
    minWidth: `${15 + middle * 8 + 3.5}rem`,
  };
}

const Line = styled('div')({
  position: 'relative',
  display: 'grid',
  alignItems: 'stretch',
  boxSizing: 'border-box',
  background: '#fff',
});

/** Stays at its edge while the figures scroll sideways. Presses go through to the link, but for the controls. */
const FixedCell = styled('div')({
  position: 'sticky',
  left: 0,
  right: 0,
  zIndex: 2,
  display: 'flex',
  alignItems: 'center',
  minWidth: 0,
  background: 'inherit',
  pointerEvents: 'none',
  '& > div': { pointerEvents: 'auto' },
  '& > span': { minWidth: 0 },
});

const Cell = styled('div')({ alignSelf: 'center', minWidth: 0, padding: '0.5rem' });

/** The titles above the rows. */
export function CustomerScoreTableHeader({ customCheckBox }: { customCheckBox: ReactNode }) {
  const { t } = useTranslation();
  const columns = useColumns();
  const title = (text: string, unit?: string) => (
    <Typography variant="body2" component="span" sx={{ color: 'var(--text-secondary)' }}>
      {text}
      {unit && <div>{unit}</div>}
    </Typography>
  );
  return (
    <Line role="row" style={{ ...widths(columns), borderBottom: '1px solid var(--divider)' }}>
      <FixedCell role="columnheader">
        <div>{customCheckBox}</div>
        {title(t('customer'))}
      </FixedCell>
      {columns.hasPotential && <Cell role="columnheader">{title(t('ca-potential'))}</Cell>}
      {columns.figures.map((figure, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: columns are known by their place, and never move
        <Cell key={place} role="columnheader">
          {title(figure.title, columns.unit)}
        </Cell>
      ))}
      <FixedCell role="columnheader" />
    </Line>
  );
}

/** A customer as a row of perfect-store figures. On a narrow screen only its name and its actions are there. */
export function CustomerScoreRow({ customer, $divider, ...props }: CustomerEntryProps) {
  const columns = useColumns();
  const isMedium = useIsMediumUp();
  const hasScores = useAppSelector((state) => state.user.config.perfectStore.showModule);
  if (!customer) return <CustomerCardSkeleton $divider={$divider} />;

  return (
    <Line
      role="row"
      style={{
        ...widths(columns),
        minHeight: 64,
        borderBottom: $divider ? '1px solid var(--divider)' : undefined,
        background: props.isItemSelected ? 'var(--blue-selection)' : undefined,
      }}
    >
      {!props.disableLink && customer['@href'] && (
        <EntryLink to={customer['@href']} aria-label={customer.name} onClick={props.onOpen} />
      )}
      <FixedCell role="cell">
        <div>
          <EntryCheckbox customer={customer} {...props} />
        </div>
        <span>
          <Typography variant="body2" sx={{ fontWeight: 700, overflowWrap: 'anywhere' }}>
            {customer.name}
          </Typography>
          <CodeLine customer={customer} />
        </span>
      </FixedCell>
      {columns.hasPotential && <Cell role="cell">{customerPotential(customer) ?? <EmptyText />}</Cell>}
      {columns.figures.map((figure, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: columns are known by their place, and never move
        <Cell key={place} role="cell">
          {isMedium && hasScores && (
            <CustomerFigure value={figure.read(customer)} inHundredths={columns.hasPotential} />
          )}
        </Cell>
      ))}
      <FixedCell role="cell">
        {!props.hideActionButton && (
          <AboveEntryLink>
            <CustomerActionsMenu
              customer={customer}
              listBag={props.listBag ?? []}
              callbackUpdate={props.callbackUpdate}
            />
          </AboveEntryLink>
        )}
      </FixedCell>
    </Line>
  );
}
