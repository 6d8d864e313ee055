import { avatarColor } from '../../core/values/people';

/** First and last word count: "jean paul dupont" is "JD", and "Dupont" alone "DU". */
export function briselInitials(name: string): string {
  const [first = '', ...others] = name.trim().split(/\s+/);
  const last = others.at(-1);
  return (last ? first.charAt(0) + last.charAt(0) : first.slice(0, 2)).toUpperCase();
}

interface BriselInitialsAvatarProps {
  numberId?: number;
  name: string;
  size?: number;
}

/** Stands beside the person's name, so a screen reader leaves it out. */
export const BriselInitialsAvatar = ({ numberId = 0, name, size = 25 }: BriselInitialsAvatarProps) => (
  <span
    aria-hidden
    style={{
      display: 'inline-grid',
      placeItems: 'center',
      flex: 'none',
      width: size,
      height: size,
      borderRadius: '50%',
      fontSize: size * 0.4,
      fontWeight: 600,
      color: 'white',
      backgroundColor: avatarColor(numberId),
    }}
  >
    {briselInitials(name)}
  </span>
);
