import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useAppSelector } from '../../core/store/appStore';
import { hasOrderScreen } from '../hasOrderScreen';
import type { InvoiceRecord } from './invoiceRecord';

interface AttachedOrderProps {
  invoice: InvoiceRecord;
  /** Text before the order's number. */
  prefix?: string;
  isIconLast?: boolean;
  noClick?: boolean;
}

const look = { display: 'inline-flex', alignItems: 'center', gap: '0.4rem', width: 'fit-content', fontWeight: 600 };

const OrderLink = styled(Link)({
  ...look,
  // Lies above the link that covers the card, and can be tapped a little above and below its text.
  position: 'relative',
  color: 'var(--text-link)',
  textDecoration: 'none',
  '&::after': { content: '""', position: 'absolute', inset: '-6px 0' },
});

const iconSquare = { width: '1.25rem', height: '1.25rem', padding: '0.2rem', borderRadius: 4 };

/** The order that an invoice settles: a link wherever the app has a screen for orders. */
export function AttachedOrder({ invoice, prefix = '', isIconLast, noClick }: AttachedOrderProps) {
  const { t } = useTranslation();
  const hasScreen = useAppSelector(({ user }) => hasOrderScreen(user.config));
  const orfUid = Number(invoice['orf-uid']);
  if (!orfUid) return <i style={{ color: 'var(--text-tertiary)' }}>{t('no-linked-order')}</i>;

  const content = (
    <>
      <RecordKindIcon kind={ResourceKind.Order} style={{ ...iconSquare, order: isIconLast ? 1 : 0 }} />
      {`${prefix}${orfUid}`}
    </>
  );
  if (noClick || !hasScreen) return <span style={look}>{content}</span>;
  return (
    <OrderLink to={`/order/${invoice['orf-dtb-id']},${orfUid}`} onClick={(event) => event.stopPropagation()}>
      {content}
    </OrderLink>
  );
}
