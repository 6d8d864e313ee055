import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { CSSProperties } from 'react';
import type { UserRecord } from '../../core/records/user';
import { useAppSelector } from '../../core/store/appStore';
import { avatarColor, initials } from '../../core/values/people';

export const fullName = (user: UserRecord | null) => `${user?.['first-name'] ?? ''} ${user?.['last-name'] ?? ''}`;

export function UserAvatar({ user, size = 30 }: { user: UserRecord; size?: number }) {
  return (
    <Avatar
      sx={{
        width: size,
        height: size,
        mr: '10px',
        fontSize: size * 0.4,
        color: '#fff',
        backgroundColor: avatarColor(String(user['usr-uid'])),
      }}
    >
      {initials(fullName(user))}
    </Avatar>
  );
}

/** Who is signed in. */
export function UserNameBlock({ style }: { style?: CSSProperties }) {
  const user = useAppSelector((state) => state.user.user);
  return (
    <Box sx={{ display: 'flex', alignItems: 'center' }} style={style}>
      {user && <UserAvatar user={user} size={40} />}
      <Typography sx={{ fontWeight: 'bold', fontSize: '18px !important', color: 'var(--primary)' }}>
        {fullName(user)}
      </Typography>
    </Box>
  );
}
