import { InitialsDisc } from '../../controls/InitialsAvatar';
import type { ContactRecord } from './contactRecord';

interface ContactAvatarProps {
  contact: ContactRecord;
  /** Diameter in pixels. */
  size: number;
}

/** One letter of each name: "Marie Anne" counts as one. */
const letters = ({ 'first-name': first, 'last-name': last }: ContactRecord) =>
  `${first?.trim().split(' ')[0] ?? ''} ${last ?? ''}`;

/** Initials in the contact's colour. They always stand beside the name, so a screen reader leaves them out. */
export const ContactAvatar = ({ contact, size }: ContactAvatarProps) => (
  <span aria-hidden style={{ display: 'flex', flexShrink: 0 }}>
    <InitialsDisc
      numberId={contact['cmrshct-uid']}
      name={letters(contact)}
      size={size}
      style={{ fontSize: size * 0.4 }}
    />
  </span>
);
