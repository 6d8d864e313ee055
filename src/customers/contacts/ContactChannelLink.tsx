import { styled } from '@mui/material/styles';
import { EmptyText } from '../../controls/EmptyText';
import { filledChannel, mailLink, phoneLink } from '../../core/customers/customerDisplay';

interface ContactChannelLinkProps {
  kind: 'tel' | 'mailto';
  value?: string | null;
  /** Replaces the usual text for a missing value. */
  noneText?: string;
}

const ChannelLink = styled('a')({
  display: 'inline-block',
  maxWidth: '100%',
  // Makes the link's touch target higher than its line.
  margin: '-0.6rem 0',
  padding: '0.6rem 0',
  color: 'var(--text-link)',
  overflowWrap: 'anywhere',
});

/** A link that calls the number or writes to the e-mail address. */
export function ContactChannelLink({ kind, value, noneText }: ContactChannelLinkProps) {
  const filled = filledChannel(value);
  if (!filled) return <EmptyText text={noneText} />;
  return <ChannelLink href={kind === 'tel' ? phoneLink(filled) : mailLink(filled)}>{filled}</ChannelLink>;
}
