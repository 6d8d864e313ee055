import EditOutlined from '@mui/icons-material/EditOutlined';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate, useParams } from 'react-router';
import { StatusStripeCard } from '../../controls/cards/StatusStripeCard';
import { NoteText } from '../../controls/forms/EditableNote';
import { DeleteEntry, MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { OnceRead } from '../../controls/lists/OnceRead';
import { kindSquare } from '../../controls/pictures/RecordKindIcon';
import { Column, Heading } from '../../controls/sections/Column';
import { fetchProduct } from '../../core/products/products';
import { useRead } from '../../core/reading/useRead';
import { pathPart } from '../../core/server/urls';
import { Screen } from '../../shell/screen/Screen';
import { DeletionDialog } from '../litigations/detail/Deletion';
import { elementKeyOf, type LitigationRecord, litigationNumber } from '../litigations/litigationRecord';
import { SavedPictures } from '../litigations/screenPieces';
import { type LitigationScreen, useLitigationScreen } from '../litigations/useLitigationScreen';
import { CustomerLocationCard } from '../locations/CustomerLocationCard';
import { ProductIdentity } from '../locations/InventoryElementCard';
import { fetchLocationPicture } from '../locations/locationRequests';
import { TICKET_STRIPE, TicketState, TicketsIcon } from './ticketPieces';
import { canChangeTicket, canDeleteTicket } from './ticketRules';

/** The screen of a ticket. It is read at every display, because the maintenance team changes its status. */
export function TicketDetailScreen() {
  const { t } = useTranslation();
  const { id_resource: id = '' } = useParams();
  const navigate = useNavigate();
  const screen = useLitigationScreen(id, canChangeTicket);
  const [isDeleting, setIsDeleting] = useState(false);
  const { answer: record } = screen.litigation;

  const menu = record && canChangeTicket(record) && (
    <MoreActionsButton>
      {(run) => (
        <>
          <MenuEntry
            icon={<EditOutlined />}
            text={t('edit')}
            $divider
            onClick={run(() => void navigate(`/edit-ticket/${pathPart(record['cmr-uid'])}/${pathPart(id)}`))}
          />
          <DeleteEntry disabled={!canDeleteTicket(record)} onClick={run(() => setIsDeleting(true))} />
        </>
      )}
    </MoreActionsButton>
  );

  return (
    <Screen
      title={t('ticket')}
      hideBottomMenu
      hideSettings
      customActionBtns={menu}
      {...screen.history}
      restoreFromBreadcrumb={undefined}
    >
      <OnceRead read={screen.litigation}>{(ticket) => <Ticket screen={screen} ticket={ticket} />}</OnceRead>
      <DeletionDialog
        screen={screen}
        kind="ticket"
        canDelete={canDeleteTicket}
        confirmText="confirm"
        isOpen={isDeleting}
        close={() => setIsDeleting(false)}
      />
    </Screen>
  );
}

function Ticket({ screen, ticket }: { screen: LitigationScreen; ticket: LitigationRecord }) {
  const { t } = useTranslation();
  const product = useRead(elementKeyOf(ticket), fetchProduct);
  const location = screen.customer.answer;
  const imageUrl = useRead(location?.['cmr-uid'], fetchLocationPicture).answer;

  return (
    <Column>
      <OnceRead read={product} placeholder={null}>
        {(known) => <ProductIdentity name={known.name} code={known['prd-code']} />}
      </OnceRead>
      {location && (
        <NoteText>{[location['lsa-code'], location['registered-name']].filter(Boolean).join(' - ')}</NoteText>
      )}
      <StatusStripeCard $statusColor={TICKET_STRIPE} $margin="0.75rem 0" $padding="0" style={{ cursor: 'auto' }}>
        <strong style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', marginBottom: '0.25rem' }}>
          <TicketsIcon style={kindSquare} />
          {t('ticket')} #{litigationNumber(ticket)}
        </strong>
        <TicketState ticket={ticket} />
      </StatusStripeCard>
      <Heading>{t('ticket-description')}</Heading>
      <NoteText>{ticket['lit-note']}</NoteText>
      <Heading>{t('location')}</Heading>
      <OnceRead read={screen.customer} placeholder={null}>
        {(location) => <CustomerLocationCard location={{ ...location, imageUrl }} />}
      </OnceRead>
      {screen.pictures.answer?.resource.length !== 0 && (
        <>
          <Heading>{t('medias')}</Heading>
          <SavedPictures pictures={screen.pictures} />
        </>
      )}
    </Column>
  );
}
