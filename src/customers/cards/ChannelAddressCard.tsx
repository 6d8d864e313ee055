import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { townLine } from '../../core/customers/customerDisplay';
import type { CustomerAddressRecord, CustomerChannelRecord } from '../../core/records/customer';

interface ChannelAddressCardProps {
  cmrChannel: CustomerAddressRecord;
  noPaddingLeft?: boolean;
}

const addressKinds = ['shipto-address', 'invoicedto-address', 'payby-address'] as const;
const purposes: Record<string, string> = { 'invoicedto-address': 'Invoiced-To', 'payby-address': 'Pay-By' };

/** An address of a channel, with its purpose, such as "Ship-To". */
function ChannelAddressCard({ cmrChannel, noPaddingLeft }: ChannelAddressCardProps) {
  const { t } = useTranslation();
  const details = [cmrChannel.code, cmrChannel['address-1'], townLine(cmrChannel)];
  return (
    <Typography
      component="address"
      sx={{ padding: '0.5rem', fontStyle: 'normal', color: 'var(--text-secondary)', overflowWrap: 'anywhere' }}
      style={{ paddingLeft: noPaddingLeft ? 0 : undefined }}
    >
      <span style={{ color: 'var(--text-tertiary)' }}>{t(purposes[cmrChannel['@rel'] ?? ''] ?? 'Ship-To')}</span>
      <br />
      <strong style={{ color: 'var(--text-primary)' }}>{cmrChannel.name}</strong>
      {details.map((text, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line has nothing but its place
        <div key={line}>{text}</div>
      ))}
    </Typography>
  );
}

const Grid = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(min(300px, 100%), 1fr))',
  gap: '1rem',
});

interface ChannelAddressesProps extends Pick<ChannelAddressCardProps, 'noPaddingLeft'> {
  channel: CustomerChannelRecord;
}

/** Shows where a channel's goods and invoices go, and who pays. */
export function ChannelAddresses({ channel, noPaddingLeft }: ChannelAddressesProps) {
  return (
    <Grid>
      {addressKinds.map(
        (kind) =>
          channel[kind] && <ChannelAddressCard key={kind} cmrChannel={channel[kind]} noPaddingLeft={noPaddingLeft} />,
      )}
    </Grid>
  );
}
