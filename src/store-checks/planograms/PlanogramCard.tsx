import Box from '@mui/material/Box';
import { useTranslation } from 'react-i18next';
import { CardLink } from '../../controls/cards/CardLink';
import { StatusStripeCard } from '../../controls/cards/StatusStripeCard';
import { InitialsAvatar } from '../../controls/InitialsAvatar';
import { Pill } from '../../controls/Pill';
import { useEnumColor, useEnumText } from '../../core/enums/enumHooks';
import type { PlanogramRelation } from '../../core/records/planogramDocuments';
import { findByRel } from '../../core/server/envelope';
import { pictureUrl } from '../../core/server/urls';
import { useAppSelector } from '../../core/store/appStore';
import { formatDayMonthYear } from '../../core/values/dates';
import { fullName } from '../../core/values/people';
import { PlanogramMenu, type PlanogramMenuProps } from './PlanogramMenu';

interface PlanogramCardProps extends PlanogramMenuProps {
  $divider?: boolean;
}

/** The card's layout by its width: a narrow card has no room for the picture beside the dates. */
const places = {
  display: 'grid',
  alignItems: 'center',
  gap: '0.25rem 0.5rem',
  padding: '0.5rem 0',
  gridTemplate: '"name name menu" "dates dates dates" "picture status status" / 1fr auto auto',
  '@container (min-width: 30rem)': {
    gridTemplate: '"name name status menu" "dates picture picture picture" / auto 1fr auto auto',
  },
  '@container (min-width: 54rem)': { gridTemplate: '"name dates picture status menu" / 34fr 30fr 16fr auto auto' },
};

/** The card of a planogram. Opens it in the editor. */
export function PlanogramCard({ planogram, $divider, ...menu }: PlanogramCardProps) {
  const { t } = useTranslation();
  const status = useEnumText('PlanogramStatus', planogram.status);
  const color = useEnumColor('PlanogramStatus', planogram.status);
  return (
    <StatusStripeCard $statusColor={color} $divider={$divider} style={{ containerType: 'inline-size' }}>
      <Box sx={places}>
        <div style={{ gridArea: 'name', minWidth: 0, fontWeight: 600 }}>
          <CardLink to={`/planogram/${planogram['id-resource']}`}>{planogram.name || t('not-filled-out')}</CardLink>
          <div>{planogram['smtpl-uid']}</div>
          <div>{planogram['type-plano']}</div>
        </div>
        <div style={{ gridArea: 'dates' }}>
          <ChangeLine
            text={t('creationt-date')}
            date={planogram.date}
            usrUid={planogram['usr-creator-uid']}
            user={findByRel(planogram, 'user-data-creator')}
          />
          <ChangeLine
            text={t('edited-at')}
            date={planogram['update-date']}
            usrUid={planogram['usr-creator-histo-uid']}
            user={findByRel(planogram, 'user-data-update')}
          />
        </div>
        <Thumbnail path={planogram.link?.['@href']} />
        <Pill
          text={status}
          color={color}
          style={{ gridArea: 'status', width: '6rem', paddingInline: 5, textAlign: 'center', whiteSpace: 'normal' }}
        />
        <PlanogramMenu planogram={planogram} {...menu} />
      </Box>
    </StatusStripeCard>
  );
}

interface ChangeLineProps {
  text: string;
  date?: string;
  usrUid?: number;
  user?: PlanogramRelation | null;
}

const ChangeLine = ({ text, date, usrUid, user }: ChangeLineProps) => (
  <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: '1.75rem' }}>
    {text} {formatDayMonthYear(date)}
    {user && <InitialsAvatar numberId={usrUid} name={fullName(user)} />}
  </div>
);

/** The picture of a planogram: its whole height, from the left end as far as there is room. */
function Thumbnail({ path }: { path?: string }) {
  const token = useAppSelector((state) => state.auth.token);
  if (!path) return null;
  return (
    <div style={{ gridArea: 'picture', height: 70, overflow: 'hidden' }}>
      <img src={pictureUrl(path, token)} alt="" loading="lazy" style={{ height: '100%' }} />
    </div>
  );
}
