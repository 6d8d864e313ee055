import { styled } from '@mui/material/styles';
import { EmptyText } from '../../controls/EmptyText';
import { filledChannel } from '../../core/customers/customerDisplay';

interface ContactChannelLinkProps {
  kind: 'tel' | 'mailto';
  value?: string | null;
}

const ChannelLink = styled('a')({
  color: 'var(--text-link)',
  overflowWrap: 'anywhere',
  // The finger's target is higher than the line.
  position: 'relative',
  '&::after': { content: '""', position: 'absolute', inset: '-10px 0' },
});

/** Calls the number, or writes to the address. */
export function ContactChannelLink({ kind, value }: ContactChannelLinkProps) {
  const filled = filledChannel(value);
  return filled ? <ChannelLink href={`${kind}:${filled}`}>{filled}</ChannelLink> : <EmptyText />;
}
