import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { CoveringLink } from '../../controls/cards/CardLink';
import { StatusStripeCard } from '../../controls/cards/StatusStripeCard';
import { oneLine } from '../../controls/oneLine';
import { pathPart } from '../../core/server/urls';
import { ProductPicture } from '../../orders/products/ProductPicture';
import { smallPrint } from '../litigations/cards/cardPieces';
import { ClientPill } from '../tickets/ticketPieces';
import type { InventoryElement } from './locationRequests';

const ELEMENT_STRIPE = '#CF3C26';

const NameLink = styled(CoveringLink)({ display: 'block', ...oneLine });

/** Shows a product's name and code. With `to`, a tap anywhere on the card around it opens that address. */
export function ProductIdentity({ name, code, to }: { name?: string; code?: string; to?: string }) {
  const { t } = useTranslation();
  return (
    <div>
      <strong>{to ? <NameLink to={to}>{name || code}</NameLink> : name}</strong>
      <div style={smallPrint}>
        {t('product-code')} {code}
      </div>
    </div>
  );
}

interface InventoryElementCardProps {
  inventoryEl: InventoryElement;
  /** The location that has the element. */
  cmrUid: string;
  noDivider?: boolean;
}

export function InventoryElementCard({ inventoryEl: element, cmrUid, noDivider }: InventoryElementCardProps) {
  const inventory = `${element['dtb-id']},${element.uid}`;
  const path = `/subcustomer/${pathPart(cmrUid)}/inventory/${inventory}/${pathPart(element['id-resource'])}`;
  return (
    <StatusStripeCard $statusColor={ELEMENT_STRIPE} $divider={!noDivider} $padding="0.5rem 0">
      <div style={{ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr) auto', alignItems: 'center', gap: '0.5rem' }}>
        <div>
          <ProductIdentity name={element['prd-name']} code={element['prd-code']} to={path} />
          <ClientPill name="InventoryStatus" value={element.value7} />
        </div>
        {/* Takes no taps itself, so that they reach the link that covers the card. */}
        <div style={{ pointerEvents: 'none' }}>
          <ProductPicture pictureKey={element['prd-code']} width="62px" height="60px" />
        </div>
      </div>
    </StatusStripeCard>
  );
}
