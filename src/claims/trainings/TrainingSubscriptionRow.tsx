import PersonRemoveIcon from '@mui/icons-material/PersonRemoveOutlined';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { EditableNote } from '../../controls/forms/EditableNote';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { toArray } from '../../core/server/envelope';
import { formatDayMonthYear } from '../../core/values/dates';
import { ContactAvatar } from '../../customers/contacts/ContactAvatar';
import { ContactName } from '../../customers/contacts/ContactName';
import { contactName } from '../../customers/contacts/contactNames';
import type { ContactRecord } from '../../customers/contacts/contactRecord';
import type { MarketingContractRecord } from '../marketing/marketingRecords';
import { commentDraftName } from './registrations';
import type { TrainingActions } from './useTraining';

interface TrainingSubscriptionRowProps {
  contact: ContactRecord;
  /** The contact's position at the customer. */
  position: string | undefined;
  /** The contact's registration; undefined while he is not subscribed. */
  contract: MarketingContractRecord | undefined;
  isBusy: boolean;
  canModify: boolean;
  canDelete: boolean;
  canComment: boolean;
  actions: TrainingActions;
}

const ContactSelectAccordion = styled('li')({
  padding: '0.375rem 0.25rem',
  // A customer may have a thousand contacts: only those near the view are laid out.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 4.25rem',
});

const secondary = { color: 'var(--text-tertiary)' };

function SubscriptionContactCard({ contact, position, contract }: TrainingSubscriptionRowProps) {
  const customers = toArray(contact['cmr-shelf']).map((link) => link['cmr-name']);
  return (
    <>
      <ContactAvatar contact={contact} size={45} />
      <div style={{ flex: 1, minWidth: 0 }}>
        <Typography sx={{ overflowWrap: 'anywhere' }}>
          <ContactName contact={contact} />{' '}
          <small style={{ color: 'var(--text-disabled)', whiteSpace: 'nowrap' }}>
            {formatDayMonthYear(contract?.['signature-date'])}
          </small>
        </Typography>
        <Typography variant="body2" noWrap style={secondary}>
          {customers.join(', ')}
        </Typography>
        <Typography variant="body2" noWrap style={secondary}>
          {position}
        </Typography>
      </div>
    </>
  );
}

/** A contact, with the button that subscribes or unsubscribes him and the comment on his registration. */
export const TrainingSubscriptionRow = memo(function TrainingSubscriptionRow(props: TrainingSubscriptionRowProps) {
  const { contact, contract, isBusy, canModify, canDelete, canComment, actions } = props;
  const { t } = useTranslation();
  const name = contactName(contact);
  return (
    <ContactSelectAccordion aria-label={name} aria-busy={isBusy}>
      <div style={{ display: 'flex', alignItems: 'center', gap: '0.75rem' }}>
        <SubscriptionContactCard {...props} />
        {contract && canDelete && (
          <MoreActionsButton of={name} disabled={isBusy}>
            {(run) => (
              <MenuEntry
                icon={<PersonRemoveIcon />}
                text={t('unsubscribe-contact')}
                color="var(--action)"
                onClick={run(() => void actions.unsubscribe(contact, contract))}
              />
            )}
          </MoreActionsButton>
        )}
        {!contract && canModify && (
          <AppButton
            variant="outlined"
            aria-label={`${t('subscribe')} : ${name}`}
            disabled={isBusy}
            style={{ flexShrink: 0, paddingInline: '1rem' }}
            onClick={() => actions.subscribe(contact)}
          >
            {t('subscribe')}
          </AppButton>
        )}
      </div>
      {contract && canComment && (
        <div inert={isBusy} style={{ paddingLeft: 'calc(45px + 0.75rem)' }}>
          <EditableNote
            note={contract.note}
            draftName={commentDraftName(contract)}
            save={(note) => actions.saveComment(contract, note)}
            canEdit={canModify}
            canChange={canDelete}
            textStyle={{ fontStyle: 'italic' }}
          />
        </div>
      )}
    </ContactSelectAccordion>
  );
});
