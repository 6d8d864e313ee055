import { useAppSelector } from '../../core/store/appStore';
import { isLastNameFirst } from './contactNames';
import type { ContactRecord } from './contactRecord';

interface ContactNameProps {
  contact: ContactRecord;
  /** Puts each name on a line of its own. */
  twoLines?: boolean;
}

/** A contact's first and last name in the configured order, the last name in bold. */
export function ContactName({ contact, twoLines }: ContactNameProps) {
  const sort = useAppSelector((state) => state.user.config.contact.sort);
  const first = contact['first-name'] && <span key="first">{contact['first-name']}</span>;
  const last = contact['last-name'] && <strong key="last">{contact['last-name']}</strong>;
  const [before, after] = isLastNameFirst(sort) ? [last, first] : [first, last];
  return (
    <>
      {before}
      {before && after && (twoLines ? <br /> : ' ')}
      {after}
    </>
  );
}
