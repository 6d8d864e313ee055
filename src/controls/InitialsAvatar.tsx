import Typography, { type TypographyProps } from '@mui/material/Typography';
import type { CSSProperties } from 'react';
import { avatarColor, initials } from '../core/values/people';

interface InitialsDiscProps {
  /** The person's id, which picks the colour. */
  numberId?: number | string;
  name: string;
  size?: number;
  variantText?: TypographyProps['variant'];
  style?: CSSProperties;
}

/** A person's initials in a coloured disc. */
export function InitialsDisc({ numberId = '', name, size = 25, variantText = 'body2', style }: InitialsDiscProps) {
  return (
    <Typography
      variant={variantText}
      component="span"
      role="img"
      aria-label={name}
      sx={{ display: 'inline-grid', placeItems: 'center', flexShrink: 0, borderRadius: '50%', color: '#fff' }}
      style={{ width: size, height: size, background: avatarColor(numberId), ...style }}
    >
      {initials(name)}
    </Typography>
  );
}

interface InitialsAvatarProps extends InitialsDiscProps {
  showName?: boolean;
  margin?: string;
}

/** A person's initials in a coloured disc. `showName` puts the name beside it. */
export function InitialsAvatar({ showName, margin, style, ...disc }: InitialsAvatarProps) {
  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', margin, ...style }}>
      <InitialsDisc {...disc} />
      {showName && <Typography variant={disc.variantText ?? 'body2'}>{disc.name}</Typography>}
    </div>
  );
}
