import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import type { PlanogramRecord, PlanogramRelation } from '../../core/records/planogramDocuments';
import { findByRel } from '../../core/server/envelope';
import { pathPart } from '../../core/server/urls';
import { fullName } from '../../core/values/people';
import { connexionManager } from '../connection/connexionManager';
import { StatusChip } from '../controls/StatusChip';
import { useConfigEnum } from '../controls/useConfigEnum';
import type { PlanogramTypeList } from '../controls/usePlanogramTypes';
import { BriselInitialsAvatar } from '../layout/BriselInitialsAvatar';
import { OptionalPicture } from '../layout/OptionalPicture';
import { formatAppDate } from '../texts/briselI18n';
import { PlanogramRowMenu } from './PlanogramRowMenu';
import { itemOf, thumbnailPath } from './planogramRules';

const oneLine = { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as const;

const PlanogramRowFrame = styled('li')({
  position: 'relative',
  display: 'grid',
  gridTemplate: `"identity identity menu" "thumbnail status status" "history history history" / minmax(0, 1fr) auto 44px`,
  alignItems: 'center',
  columnGap: '0.5rem',
  padding: '0.6rem 0.5rem 0.6rem 1.25rem',
  fontSize: '0.875rem',
  color: 'var(--text-primary)',
  '&:hover': { backgroundColor: '#f7f7f7' },
  '@container (min-width: 560px)': {
    gridTemplate: `"identity thumbnail status menu" "history history history history" / minmax(0, 3fr) minmax(0, 2fr) 7rem 44px`,
    columnGap: '1rem',
  },
  '@container (min-width: 960px)': {
    gridTemplate: `"identity thumbnail history status menu" / minmax(0, 30fr) minmax(0, 22fr) minmax(0, 40fr) 7rem 44px`,
  },
});

const StatusBar = styled('div')({
  position: 'absolute',
  inset: '5% auto 5% 0.4rem',
  width: '0.25rem',
  borderRadius: '1rem',
});

/** The link to the planogram, which takes a tap anywhere on its row. */
const RowLink = styled(Link)({
  fontSize: '1rem',
  color: 'var(--text-link-dark)',
  textDecoration: 'none',
  '&::after': { content: '""', position: 'absolute', inset: 0 },
});

interface PlanogramListItemProps {
  planogram: PlanogramRecord;
  types?: PlanogramTypeList;
  onDelete: (planogram: PlanogramRecord) => Promise<void>;
  hideCustomer?: boolean;
}

export function PlanogramListItem({ planogram, types, onDelete, hideCustomer }: PlanogramListItemProps) {
  const { t } = useTranslation();
  const status = itemOf(useConfigEnum('PlanogramStatus'), planogram.status);
  const related = (rel: string) => findByRel<PlanogramRelation>(planogram, rel);
  const thumbnailUrl = connexionManager.imgUrl(thumbnailPath(planogram));

  return (
    <PlanogramRowFrame>
      <StatusBar style={{ backgroundColor: status?.BackgroundColor ?? 'var(--info)' }} />
      <Box sx={{ gridArea: 'identity', display: 'grid', fontWeight: 600, '& > *': oneLine }}>
        <RowLink to={`/planogram/${pathPart(planogram['id-resource'])}`}>
          {planogram.name || t('customer:not-filled-out')}
        </RowLink>
        {!hideCustomer && <span>{related('customer')?.name}</span>}
        <span>{planogram['smtpl-uid']}</span>
        <span>{itemOf(types, planogram['smtpt-uid'])?.Text}</span>
      </Box>
      <Box sx={{ gridArea: 'thumbnail', marginBlock: '0.25rem', overflow: 'hidden' }}>
        <OptionalPicture src={thumbnailUrl} style={{ width: 'auto', maxWidth: '100%', height: 70 }} />
      </Box>
      <Box sx={{ gridArea: 'history', display: 'grid', gap: '0.25rem' }}>
        <HistoryLine
          label={t('PLANOGRAM:creation-date')}
          date={planogram.date}
          usrUid={planogram['usr-creator-uid']}
          author={related('user-data-creator')}
        />
        <HistoryLine
          label={t('PLANOGRAM:edited-at')}
          date={planogram['update-date']}
          usrUid={planogram['usr-creator-histo-uid']}
          author={related('user-data-update')}
        />
      </Box>
      <Box sx={{ gridArea: 'status', justifySelf: 'end' }}>
        {status && (
          <StatusChip text={status.Text} color={status.BackgroundColor} textColor={status.Color} $maxWidth="7rem" />
        )}
      </Box>
      <PlanogramRowMenu planogram={planogram} onDelete={onDelete} />
    </PlanogramRowFrame>
  );
}

interface HistoryLineProps {
  label: string;
  date?: string;
  usrUid?: number;
  author?: PlanogramRelation | null;
}

const HistoryLine = ({ label, date, usrUid, author }: HistoryLineProps) => (
  <Box sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', minWidth: 0 }}>
    <Box sx={{ width: '11rem', color: 'var(--text-secondary)', ...oneLine }}>
      {label} {formatAppDate(date)}
    </Box>
    {author && (
      <Box sx={{ display: 'flex', flex: '1 1 8rem', alignItems: 'center', gap: '0.4rem', minWidth: 0 }}>
        <BriselInitialsAvatar numberId={usrUid} name={fullName(author)} />
        <b style={{ maxWidth: '14rem', ...oneLine }}>{fullName(author)}</b>
      </Box>
    )}
  </Box>
);
