import DirectionsIcon from '@mui/icons-material/Directions';
import { styled } from '@mui/material/styles';
import { type MouseEventHandler, type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StatusStripeCard } from '../../controls/cards/StatusStripeCard';
import { InitialsAvatar } from '../../controls/InitialsAvatar';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { oneLine } from '../../controls/oneLine';
import { Pill } from '../../controls/Pill';
import { townLine } from '../../core/customers/customerDisplay';
import { destinationText, driveTo } from '../../core/customers/directions';
import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';
import { useVisitStatusLabel } from '../../customers/activities/visits/visitLabels';
import { statusColor } from '../../customers/activities/visits/visitStatus';
import { MapDialog } from '../../shell/directions/MapDialog';
import { type AgendaEvent, eventAuthor, type TaskRecord } from '../events/agendaEvent';
import { EventMarks } from '../events/EventMarks';
import { type EventLabels, eventTimeText, TASK_COLOR } from '../events/useEventLabels';

interface CardProps<Event> {
  event: Event;
  labels: EventLabels;
  /** Lays the card out as a row of columns, not as lines below each other. */
  isTablet: boolean;
  onClick?: MouseEventHandler<HTMLElement>;
  testId?: string;
}

const Content = styled('div')({
  display: 'grid',
  gap: '0.25rem 1rem',
  fontSize: '0.875rem',
  lineHeight: '1.25rem',
  '& > div': { minWidth: 0 },
  '& .line, & .spread > *': oneLine,
  '& .spread': { display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: '0.5rem' },
  '& .minor': { color: 'var(--text-secondary)' },
  '&.greyed, &.greyed .minor': { color: 'var(--text-disabled)' },
  '& strong': { fontSize: '1rem' },
});

interface FrameProps extends Pick<CardProps<unknown>, 'onClick' | 'testId'> {
  stripe: string;
  background?: string;
  /** Lays the card out in three columns that line up from card to card, with room for a menu button at the end. */
  isRow?: boolean;
  isGreyed?: boolean;
}

const Frame = ({
  stripe,
  background = stripe,
  isRow,
  onClick,
  testId,
  isGreyed,
  children,
}: PropsWithChildren<FrameProps>) => (
  <StatusStripeCard
    $statusColor={stripe}
    $bgColor={background}
    $padding={isRow ? '0.5rem 3rem 0.5rem 0.5rem' : '0.5rem'}
    $margin="0.5rem 0"
    onClick={onClick}
    data-testid={testId}
    style={{ cursor: onClick ? undefined : 'default' }}
  >
    <Content
      className={isGreyed ? 'greyed' : undefined}
      style={{ gridTemplateColumns: isRow ? 'minmax(6rem, 3fr) minmax(0, 5fr) minmax(0, 4fr)' : 'minmax(0, 1fr)' }}
    >
      {children}
    </Content>
  </StatusStripeCard>
);

const Title = ({ labels }: { labels: EventLabels }) => (
  <strong className="line" style={{ display: 'block' }}>
    {labels.title}
  </strong>
);

const Address = ({ customer }: { customer: VisitRecord['resource'] }) => (
  <div className="minor">
    <div className="line">{customer?.['address-1']}</div>
    <div className="line">{customer?.['address-2']}</div>
    <div className="line">{townLine(customer)}</div>
  </div>
);

function Author({ event, showName }: { event: AgendaEvent; showName?: boolean }) {
  const { usrUid, name } = eventAuthor(event);
  return usrUid ? <InitialsAvatar numberId={usrUid} name={name} showName={showName} /> : null;
}

function DirectionsMenu({ customer }: { customer: CustomerRecord }) {
  const { t } = useTranslation();
  const [showsMap, setShowsMap] = useState(false);
  return (
    <div style={{ position: 'absolute', top: 4, right: 4 }}>
      <MoreActionsButton of={customer.name}>
        {(run) => (
          <MenuEntry
            icon={<DirectionsIcon />}
            text={t('directions')}
            onClick={run(() => driveTo(customer, () => setShowsMap(true)))}
          />
        )}
      </MoreActionsButton>
      {showsMap && <MapDialog destination={destinationText(customer)} show setShow={setShowsMap} />}
    </div>
  );
}

/** The card of a visit on the selected shelf. */
export function VisitCard({ event: visit, labels, isTablet, ...card }: CardProps<VisitRecord>) {
  const status = visit['cll-status'];
  const customer = visit.resource;
  const frame = { ...card, stripe: statusColor(status), background: statusColor(status, true) };
  const statusPill = <Pill text={useVisitStatusLabel(visit)} color={statusColor(status)} />;

  if (!isTablet) {
    return (
      <Frame {...frame}>
        <div className="spread">
          <Title labels={labels} />
          <EventMarks event={visit} />
        </div>
        <div className="spread">
          <span style={{ flex: 'none' }}>{eventTimeText(visit)}</span>
          <span className="minor">{labels.typeLabel}</span>
        </div>
        <Address customer={customer} />
        <div>{statusPill}</div>
      </Frame>
    );
  }
  return (
    // The menu lies beside the card, not in it: a button holds no other button.
    <div style={{ position: 'relative' }}>
      <Frame {...frame} isRow>
        <div>
          <div>{eventTimeText(visit)}</div>
          <div className="line minor">{labels.typeLabel}</div>
          <EventMarks event={visit} />
        </div>
        <div>
          <Title labels={labels} />
          <Address customer={customer} />
        </div>
        <div>
          <div
            style={{
              display: 'flex',
              flexWrap: 'wrap',
              alignItems: 'center',
              gap: '0.25rem 0.5rem',
              overflow: 'hidden',
            }}
          >
            {statusPill}
            <Author event={visit} showName />
          </div>
          <div className="line minor">{visit['cll-note']}</div>
        </div>
      </Frame>
      {customer && <DirectionsMenu customer={customer} />}
    </div>
  );
}

/** The card of a task, or of one day of it. */
export function TaskSummaryCard({ event: task, labels, isTablet, ...card }: CardProps<TaskRecord>) {
  const time = <div>{eventTimeText(task)}</div>;
  return (
    <Frame {...card} stripe={TASK_COLOR} isRow={isTablet}>
      {isTablet && time}
      <Title labels={labels} />
      {!isTablet && time}
      <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
        {isTablet && <Author event={task} />}
        <span className="line minor">{task.note}</span>
      </div>
    </Frame>
  );
}

/** The card of a visit on another of the user's shelves: it takes his time, but cannot be opened from here. */
export function OtherShelfVisitCard({ event: visit, labels, isTablet, testId }: CardProps<VisitRecord>) {
  const time = <div>{eventTimeText(visit)}</div>;
  return (
    <Frame testId={testId} stripe="var(--disabled-event-bg)" isGreyed isRow={isTablet}>
      <div>
        {isTablet && time}
        <div className="line">{labels.otherShelf}</div>
      </div>
      <div>
        <Title labels={labels} />
        {!isTablet && time}
        <Address customer={visit.resource} />
      </div>
    </Frame>
  );
}
