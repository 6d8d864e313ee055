import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { CardFrame } from '../../../controls/cards/CardFrame';
import { BoldCardLink } from '../../../controls/cards/CardLink';
import { InitialsAvatar } from '../../../controls/InitialsAvatar';
import { Pill } from '../../../controls/Pill';
import { useConfigEnums } from '../../../core/enums/enumHooks';
import { formatDayMonthYear } from '../../../core/values/dates';
import { ownerName } from '../../../core/values/people';
import { ActionPill } from '../ActionPill';
import { ContractMenu } from '../ContractMenu';
import { ContractStatus, contractId, type MarketingContractRecord, operationPath } from '../marketingRecords';

interface MarketingContractCardProps {
  mkoct: MarketingContractRecord;
  cmrUid: string;
  /** Shows only the owner's initials. */
  hideName: boolean;
}

const Frame = styled(CardFrame)({ '&:not(:last-child)': { borderBottom: '1px solid var(--divider)' } });

const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) auto',
  gridTemplateAreas: '"name menu" "facts facts"',
  alignItems: 'center',
  gap: '0.25rem 0.5rem',
  '@container (min-width: 50rem)': {
    gridTemplateColumns: 'minmax(0, 1fr) auto 44px',
    gridTemplateAreas: '"name facts menu"',
  },
});

const Facts = styled('div')({
  gridArea: 'facts',
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.25rem 0.75rem',
});

/** The card of one agreement, inside the foldable block of its promotion. */
export function MarketingContractCard({ mkoct, cmrUid, hideName }: MarketingContractCardProps) {
  const { t } = useTranslation();
  const { lookupEnumStd } = useConfigEnums();
  const color = lookupEnumStd('MkoctStatusColor', String(mkoct.status));
  const number = mkoct['mkoct-uid'] ?? 0;
  const owner = ownerName(mkoct);
  const isDeletable = mkoct.status === ContractStatus.InPreparation && mkoct['@can-delete'] !== false;

  return (
    <Frame $statusColor={color}>
      <Columns>
        <div style={{ gridArea: 'name' }}>
          <div style={{ display: 'flex', alignItems: 'center', gap: '0.25rem' }}>
            <ActionPill mkoct={mkoct} />
            <BoldCardLink to={operationPath(cmrUid, contractId(mkoct))} aria-label={`${t('mko-contract')} ${number}`}>
              {number}
            </BoldCardLink>
          </div>
          <Typography variant="body2" noWrap sx={{ color: 'var(--text-secondary)' }}>
            {mkoct.note}
          </Typography>
        </div>
        <Facts>
          {mkoct['signature-date'] && (
            <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
              {t('created-on')} {formatDayMonthYear(mkoct['signature-date'])}
            </Typography>
          )}
          {mkoct['usr-uid'] && owner && (
            <InitialsAvatar numberId={mkoct['usr-uid']} name={owner} showName={!hideName} />
          )}
          <Pill text={lookupEnumStd('MkoctStatus', String(mkoct.status))} color={color} />
        </Facts>
        {isDeletable && (
          <div style={{ gridArea: 'menu' }}>
            <ContractMenu mkoct={mkoct} text={t('delete-mko-contract')} />
          </div>
        )}
      </Columns>
    </Frame>
  );
}
