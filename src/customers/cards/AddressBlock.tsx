import DirectionsIcon from '@mui/icons-material/Directions';
import type { MouseEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { AppButton } from '../../controls/buttons/AppButton';
import { EmptyText } from '../../controls/EmptyText';
import { directionsRoute, openDirections } from '../../core/customers/directions';
import type { TypeVariant } from '../../core/style/typeSizes';
import { AddressBlockRow, CustomerCardTextColumn } from './cardBoxes';

interface AddressBlockProps {
  line1?: string;
  line2?: string;
  line3?: string;
  line4?: string;
  /** The destination of the directions button. */
  address: string;
  hideBtn?: boolean;
  variant?: TypeVariant;
  textColor?: string;
}

export function AddressBlock({
  line1,
  line2,
  line3,
  line4,
  address,
  hideBtn,
  variant = 'body1',
  textColor = 'var(--text-secondary)',
}: AddressBlockProps) {
  const isEmpty = !line1 && !line4 && [line2, line3].every((line) => !line || line === ' ');
  if (isEmpty) return <EmptyText />;

  const lines = Object.entries({ line1, line2, line3, line4 }).filter(([, text]) => text);
  return (
    <AddressBlockRow>
      <CustomerCardTextColumn $variant={variant} style={{ color: textColor }}>
        {lines.map(([place, text]) => (
          <span key={place}>{text}</span>
        ))}
      </CustomerCardTextColumn>
      {!hideBtn && <DirectionsButton address={address} />}
    </AddressBlockRow>
  );
}

function DirectionsButton({ address }: { address: string }) {
  const { t } = useTranslation();
  const navigate = useNavigate();

  const open = (event: MouseEvent) => {
    event.preventDefault(); // Keeps a link around the block from opening.
    openDirections(address, () => void navigate(directionsRoute(address)));
  };

  return (
    <AppButton
      squareBtn
      variant="outlined"
      stopPropagation
      startIcon={<DirectionsIcon />}
      onClick={open}
      // Lies above the link that covers a customer's card.
      style={{ position: 'relative', zIndex: 1, flexShrink: 0, color: '#666', borderColor: '#666' }}
    >
      {t('directions')}
    </AppButton>
  );
}
