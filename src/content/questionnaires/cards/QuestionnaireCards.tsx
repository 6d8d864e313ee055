import { Link } from 'react-router';
import { CardRows } from '../../../controls/cards/CardRows';
import { pathPart } from '../../../core/server/urls';
import type { ActivityCardsProps } from '../../../customers/activities/activityKind';
import type { QuestionnaireRecord } from '../questionnaire';
import { CompactQuestionnaireCard } from './CompactQuestionnaireCard';
import { QuestionnaireCard } from './QuestionnaireCard';

type Props = ActivityCardsProps<QuestionnaireRecord>;

const link = { display: 'block', color: 'inherit', textDecoration: 'none' };

/** Cards that link to their questionnaires. `below` stands in the link between the customer and the questionnaire. */
function LinkedCards({
  records,
  displayCount,
  host,
  below = '',
  hideStatus,
}: Props & { below?: string; hideStatus?: true }) {
  const { customer, visit, isCompact } = host;
  if (!customer) return null;
  const isOnOverview = displayCount !== undefined;
  const shown = records.slice(0, displayCount);
  // More than an overview shows: then its last card has a line under it too.
  const last = (isCompact ? shown : records).length - 1;

  const cardOf = (survey: QuestionnaireRecord, index: number) => {
    const card = { survey, customer, hideStatus, $divider: index < last };
    return (
      <Link
        key={survey['id-resource']}
        to={`/customer/${pathPart(host.cmrUid)}${below}${survey['@href']}`}
        style={link}
      >
        {isCompact ? (
          <CompactQuestionnaireCard {...card} />
        ) : (
          <QuestionnaireCard
            {...card}
            isLargeCard={!hideStatus && !(visit && isOnOverview)}
            paddingRight={isOnOverview ? undefined : '0.8rem'}
          />
        )}
      </Link>
    );
  };
  return <CardRows records={shown}>{cardOf}</CardRows>;
}

export const CustomerQuestionnaireCards = (props: Props) => <LinkedCards {...props} />;

/** Hides the status: a card can read only that of the customer, which says nothing about one visit. */
export const VisitQuestionnaireCards = (props: Props) => (
  <LinkedCards {...props} below={`/customer-interaction/${props.host.visit?.['id-resource']}`} hideStatus />
);
