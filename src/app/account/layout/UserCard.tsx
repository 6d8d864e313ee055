import Box from '@mui/material/Box';
import Typography, { type TypographyProps } from '@mui/material/Typography';
import type { UserPositionRecord, UserRecord } from '../../../core/records/user';
import { findByRel } from '../../../core/server/envelope';
import { useAppSelector } from '../../../core/store/appStore';
import { UserAvatar } from '../../../shell/top-bar/UserNameBlock';

const positionOf = (user: UserRecord) => findByRel<UserPositionRecord>(user, 'user-position')?.name;

function FullName({ user, ...look }: { user: UserRecord } & TypographyProps) {
  return (
    <Typography {...look} sx={{ overflowWrap: 'anywhere' }}>
      {user['first-name']} <b>{user['last-name']}</b>
    </Typography>
  );
}

/** Shows who is signed in, above the account's menu. */
export function UserLine() {
  const user = useAppSelector((state) => state.user.user);
  if (!user) return null;
  return (
    <Box sx={{ display: 'flex', alignItems: 'center', p: '1rem', flexShrink: 0 }}>
      <UserAvatar user={user} size={32} />
      <Box sx={{ minWidth: 0 }}>
        <FullName user={user} variant="body2" noWrap />
        <Typography variant="body2" noWrap sx={{ color: 'var(--text-tertiary)' }}>
          {positionOf(user)}
        </Typography>
      </Box>
    </Box>
  );
}

export function SettingsUserCard() {
  const user = useAppSelector((state) => state.user.user);
  if (!user) return null;
  return (
    <Box
      sx={{
        display: 'flex',
        alignItems: 'center',
        mb: '1.5rem',
        p: '1.5rem',
        borderRadius: '10px',
        border: '1px solid var(--divider)',
        background: 'linear-gradient(135deg, #fff, var(--blue-selection))',
      }}
    >
      <UserAvatar user={user} size={64} />
      <Box sx={{ minWidth: 0 }}>
        <FullName user={user} variant="subtitle1" component="h2" />
        <Typography variant="body2">{positionOf(user)}</Typography>
        <Typography variant="body2" sx={{ color: 'var(--text-tertiary)', overflowWrap: 'anywhere' }}>
          {user.email}
        </Typography>
      </Box>
    </Box>
  );
}
