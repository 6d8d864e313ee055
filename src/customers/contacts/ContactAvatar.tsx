import { InitialsDisc } from '../../controls/InitialsAvatar';
import type { ContactRecord } from './contactRecord';

interface ContactAvatarProps {
  contact: ContactRecord;
  /** Diameter in pixels. */
  size: number;
}

/** The text from which the initials are taken. A first name of two words, such as "Marie Anne", gives one letter. */
const letters = ({ 'first-name': first, 'last-name': last }: ContactRecord) =>
  `${first?.trim().split(' ')[0] ?? ''} ${last ?? ''}`;

/** The contact's initials on his colour. Hidden from screen readers, because the name always stands beside them. */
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
