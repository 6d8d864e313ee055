import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { CSSProperties } from 'react';
import { InitialsDisc } from '../../controls/InitialsAvatar';
import type { UserRecord } from '../../core/records/user';
import { useAppSelector } from '../../core/store/appStore';
import { fullName } from '../../core/values/people';

export function UserAvatar({ user, size = 30 }: { user: UserRecord; size?: number }) {
  return (
    <InitialsDisc
      numberId={user['usr-uid']}
      name={fullName(user)}
      size={size}
      style={{ marginRight: 10, fontSize: size * 0.4 }}
    />
  );
}

/** The signed-in user's avatar and name. */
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
