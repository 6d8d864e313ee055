import ContactsIcon from '@mui/icons-material/ContactsOutlined';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { CoveringLink } from '../../controls/cards/CardLink';
import { CardRows } from '../../controls/cards/CardRows';
import { StatusStripeCard } from '../../controls/cards/StatusStripeCard';
import { tintWhenLinked } from '../../controls/lists/underMouse';
import { oneLine } from '../../controls/oneLine';
import { Pill } from '../../controls/Pill';
import { formatDayMonthYear } from '../../core/values/dates';
import { type Training, trainingFacts } from './trainingRecords';

interface TrainingListProps {
  formationList: readonly Training[];
  /** The customer for whom a card opens its training. Without him cards are no links, as on the training's screen. */
  cmrUid?: string;
}

type CardProps = Pick<TrainingListProps, 'cmrUid'> & { training: Training };

const Card = styled(StatusStripeCard)({
  containerType: 'inline-size',
  minHeight: '4rem',
  padding: '0.5rem 0.25rem',
  cursor: 'auto',
  color: 'var(--text-primary)',
  ...tintWhenLinked,
});

const TrainingCardRow = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0 0.5rem',
});

/** A card's name, dates and kind. The dates stand beside the name where there is room, otherwise under it. */
const Heading = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) auto',
  gridTemplateAreas: '"name kind" "dates dates"',
  alignItems: 'center',
  columnGap: '0.5rem',
  '@container (min-width: 36rem)': {
    gridTemplateColumns: 'minmax(0, 1fr) 14rem 6.5rem',
    gridTemplateAreas: '"name dates kind"',
  },
});

const Name = styled('strong')({ gridArea: 'name', ...oneLine });

const Detail = ({ area, children }: { area?: string; children: ReactNode }) => (
  <Typography variant="body2" sx={{ gridArea: area, color: 'var(--text-secondary)' }}>
    {children}
  </Typography>
);

const kindColor = (training: Training) => (trainingFacts(training).isVod ? 'var(--action)' : '#482bf9');

function TrainingName({ training, cmrUid }: CardProps) {
  const { name } = trainingFacts(training);
  if (!cmrUid) return <Name style={{ whiteSpace: 'normal' }}>{name}</Name>;
  return (
    <Name>
      <CoveringLink
        to={`/formation/${cmrUid}/${training['dtb-id']},${training['mko-uid']}`}
        state={{ formation: training }}
      >
        {name}
      </CoveringLink>
    </Name>
  );
}

function KindPill({ training }: CardProps) {
  const { t } = useTranslation();
  const text = trainingFacts(training).isVod ? 'VOD' : t('training-external');
  return (
    <Pill text={text} color={kindColor(training)} style={{ gridArea: 'kind', justifySelf: 'end', flex: 'none' }} />
  );
}

function TrainingDates({ training, lng }: CardProps & { lng?: string }) {
  const { t } = useTranslation();
  const { start, end } = trainingFacts(training);
  return (
    <Detail area="dates">
      {t(end ? 'From' : 'the', { lng })} <b>{formatDayMonthYear(start) ?? (end ? '' : '--/--/--')}</b>
      {end && (
        <>
          {' '}
          {t('to', { lng })} <b>{formatDayMonthYear(end)}</b>
        </>
      )}
    </Detail>
  );
}

const keyOf = (training: Training, place: number) => `${training['mko-uid']}-${place}`;

export const TrainingList = ({ formationList, cmrUid }: TrainingListProps) => (
  <CardRows records={formationList}>
    {(training, place) => (
      <Card key={keyOf(training, place)} $statusColor={kindColor(training)} $divider={place < formationList.length - 1}>
        <Heading>
          <TrainingName training={training} cmrUid={cmrUid} />
          <TrainingDates training={training} />
          <KindPill training={training} />
        </Heading>
        <Typography variant="body2">{training.session}</Typography>
        <Detail>{training.axe}</Detail>
      </Card>
    )}
  </CardRows>
);

/** The Norvane client's cards, which show the free places. */
export function TrainingCardList({ formationList, cmrUid }: TrainingListProps) {
  const { t } = useTranslation();
  if (formationList.length === 0) {
    return <Typography sx={{ p: '1rem', fontWeight: 700, textAlign: 'center' }}>{t('no-formation')}</Typography>;
  }
  return (
    <CardRows records={formationList}>
      {(training, place) => {
        const hasPlaces = !trainingFacts(training).isVod;
        return (
          <Card
            key={keyOf(training, place)}
            $statusColor={kindColor(training)}
            $divider={place < formationList.length - 1}
          >
            <TrainingCardRow>
              <TrainingName training={training} cmrUid={cmrUid} />
              <KindPill training={training} />
            </TrainingCardRow>
            <Typography variant="body2">{training.session}</Typography>
            <TrainingCardRow>
              <TrainingDates training={training} lng="fr" />
              {hasPlaces && (
                <ContactsIcon titleAccess={t('free-places')} sx={{ fontSize: 18, color: 'var(--text-secondary)' }} />
              )}
            </TrainingCardRow>
            <TrainingCardRow>
              <Detail>{training.axe}</Detail>
              {hasPlaces && <Detail>{training['place-disponible']}</Detail>}
            </TrainingCardRow>
          </Card>
        );
      }}
    </CardRows>
  );
}
