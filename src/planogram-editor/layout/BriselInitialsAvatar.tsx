import { avatarColor } from '../../core/values/people';

/** The initials of the first and last word: "jean paul dupont" gives "JD", and "Dupont" alone "DU". */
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

/** A person's initials in a coloured circle. Hidden from screen readers, because the name stands beside it. */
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
