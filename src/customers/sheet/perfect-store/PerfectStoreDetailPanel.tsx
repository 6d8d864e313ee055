import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { narrowPhone } from '../../../controls/breakpoints';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { ExpandableSectionAccordion } from '../../../controls/sections/ExpandableSectionAccordion';
import { ScoreCard } from '../../scores/ScoreCards';
import { ScoreColourBadge } from '../../scores/ScoreColourBadge';
import { scoreColourVar, scoreSecondaryColourVar } from '../../scores/scoreColours';
import { outOf, type ScoreEntry, type ScorePart, type ScoreTheme } from '../../scores/scoreRecord';
import type { CustomerScores } from '../../scores/useCustomerScores';
import { NoScores } from './PerfectStoreSummary';

/** The columns for name, percentage, colour and points. */
const Columns = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: '5fr 1fr 2fr 2fr',
  columnGap: '0.25rem',
  alignItems: 'center',
  flex: 1,
  minWidth: 0,
  '& > *': { minWidth: 0, overflowWrap: 'anywhere' },
  '& > :nth-of-type(2)': { textAlign: 'end' },
  '& > :nth-of-type(n + 3)': { textAlign: 'center' },
  [theme.breakpoints.down('sm')]: { gridTemplateColumns: '1fr 2.75rem 2.75rem 3.75rem', fontSize: '0.8125rem' },
  [narrowPhone]: { gridTemplateColumns: '1fr 2.5rem 2.5rem 3.5rem', fontSize: '0.75rem' },
}));

/**
 * The titles of the columns. Their words are not broken, because some languages have longer ones than a phone's columns
 * hold.
 */
const Head = styled(Columns)(({ theme }) => ({
  flex: 'none',
  '& > *': { overflowWrap: 'normal' },
  [theme.breakpoints.down('sm')]: { fontSize: '0.6875rem' },
}));

/** The width of the arrow that stands before the columns of a part. */
const arrow = { paddingLeft: 24 };

const percent = ({ scorePercent }: ScoreEntry) => `${scorePercent ?? 0} %`;

/** One part of the score, with its themes, which can be folded. */
function PerfectStoreScorePartRow({ scorePart, scoresThem = [] }: { scorePart: ScorePart; scoresThem?: ScoreTheme[] }) {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <ExpandableSectionAccordion
      expanded={isOpen}
      toggle={() => setIsOpen(!isOpen)}
      header={
        <Columns>
          <span style={{ fontWeight: 700 }}>{scorePart.name}</span>
          <span>{percent(scorePart)}</span>
          <span>
            <ScoreColourBadge color={scorePart.scoreColor} noMargin />
          </span>
          <span>
            <strong>{scorePart.value}</strong>
            {outOf(' / ', scorePart)}
          </span>
        </Columns>
      }
      style={{ border: '1px solid rgba(0, 0, 0, 0.05)', borderRadius: 3 }}
      headerStyle={{ minHeight: 48, background: scoreSecondaryColourVar(scorePart.scoreColor) }}
    >
      {scoresThem.map((theme) => (
        <Columns key={theme.name} style={{ ...arrow, minHeight: 44, borderTop: '1px solid rgba(0, 0, 0, 0.05)' }}>
          <span>{theme.name}</span>
          <span>{percent(theme)}</span>
          <Dot style={{ background: scoreColourVar(theme.scoreColor) }} />
          <span>
            {theme.value}
            {outOf(' / ', theme)}
          </span>
        </Columns>
      ))}
    </ExpandableSectionAccordion>
  );
}

const Dot = styled('span')({ justifySelf: 'center', width: 8, height: 8, borderRadius: '50%' });

const Page = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  padding: '1rem',
  borderRadius: '.25rem',
  background: '#fff',
  [theme.breakpoints.down('sm')]: { padding: '0.5rem 0.25rem' },
}));

/** The page with a customer's global score, and every part with its themes. */
export function PerfectStoreDetailPanel({ scores }: { scores: CustomerScores }) {
  const { t } = useTranslation();
  if (scores === undefined) return <ListSkeleton count={10} />;
  if ((scores?.score?.value ?? '') === '') return <NoScores />;
  const { score = {}, scores_part: parts = [], scores_them: themes = [] } = scores ?? {};
  return (
    <Page>
      <div style={{ maxWidth: '30rem' }}>
        <ScoreCard score={score} />
      </div>
      <Head style={arrow}>
        <span>{t('description')}</span>
        <span>{t('value')}</span>
        <span>{t('status')}</span>
        <span>{t('score')}</span>
      </Head>
      {parts.map((part) => (
        <PerfectStoreScorePartRow
          key={part.uid ?? part.name}
          scorePart={part}
          scoresThem={themes.filter(({ scorePart }) => scorePart === part.name)}
        />
      ))}
    </Page>
  );
}
