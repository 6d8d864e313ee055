import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { narrowPhone } from '../../../controls/breakpoints';
import { oneLine } from '../../../controls/oneLine';
import { FallbackImage } from '../../../controls/pictures/FallbackImage';
import { customerClassificationLabel } from '../../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../../core/records/customer';
import { useAppSelector } from '../../../core/store/appStore';
import { typeStyle } from '../../../core/style/typeSizes';
import { CustomerCardAddress } from '../../cards/CustomerCard';
import { CustomerCardSkeleton } from '../../cards/CustomerCardSkeleton';
import { useChainLogo } from '../../cards/useChainLogo';
import { CustomerAchievements, LabelledValue } from './CustomerAchievements';
import { CodeLine, EntryActions, EntryCheckbox, EntryLink, type EntryProps, entryControls } from './listEntry';

interface CustomerListCardProps extends EntryProps {
  $paddingSides?: boolean;
  hideCheckBox?: boolean;
  hideMapBtn?: boolean;
}

/** The layout of a card: one line on a wide screen; on a phone, the figures stand below name and address. */
const Card = styled('div')({
  ...typeStyle('body2'),
  position: 'relative',
  display: 'grid',
  gridTemplate: `
      "check name name menu" auto
      ". place place logo" auto
      ". kind sales sales" auto / auto minmax(0, 1.5fr) minmax(0, 1fr) auto`,
  alignItems: 'center',
  gap: '0.25rem 0.5rem',
  boxSizing: 'border-box',
  hyphens: 'auto',
  overflowWrap: 'anywhere',
  ...entryControls,
  '& > div': { minWidth: 0 },
  '& > .check': { gridArea: 'check' },
  '& > .place': { gridArea: 'place' },
  '& > .kind': { gridArea: 'kind' },
  '& > .sales': { gridArea: 'sales' },
  '& > .menu': { gridArea: 'menu' },
  '& .label': { color: 'var(--text-tertiary)' },
  '& > .name': { gridArea: 'name', fontWeight: 700, fontSize: '1rem', lineHeight: '1.25rem' },
  '& > .name > .details': { ...oneLine, ...typeStyle('body2'), fontWeight: 400 },
  '& > .logo': { gridArea: 'logo', width: 44, height: 44 },
  '& > .score': { gridArea: 'score', display: 'none' },
  // Keeps "Supermarché" on one line, even on the narrowest phones.
  [narrowPhone]: { gridTemplateColumns: 'auto minmax(0, 2fr) minmax(0, 1fr) auto' },
  // Without a logo, gives its room to a long address. The rules for wide screens below do the same.
  '@media (max-width: 599px)': { '& > .name + .place': { gridColumnEnd: 'logo-end' } },
  '@media (min-width: 600px)': {
    gridTemplate: `
        "check name logo place menu" auto
        "check kind . sales menu" auto / auto minmax(0, 1fr) auto minmax(0, 1fr) auto`,
    '& > .logo': { width: 70, height: 70 },
  },
  '@media (min-width: 900px)': {
    gridTemplate: `
        "check name logo place kind sales score menu" minmax(5rem, auto)
        / auto minmax(0, 2fr) 70px minmax(0, 2fr) minmax(0, 1.2fr) minmax(0, 1.2fr) minmax(0, 1.1fr) auto`,
    gap: '0 1rem',
    '& > .score': { display: 'block' },
    '& > .name + .place': { gridColumnStart: 'logo-start', display: 'flex', justifyContent: 'flex-end' },
    '& > .name + .place > *': { width: 'auto', minWidth: 'calc(100% - 70px - 1rem)' },
  },
});

/** The card of a customer in a list: who and where he is, and his results. */
export const CustomerListCard = memo(({ customer, ...props }: CustomerListCardProps) =>
  customer ? <FilledCard customer={customer} {...props} /> : <CustomerCardSkeleton $divider={props.$divider} />,
);

function FilledCard(props: CustomerListCardProps & { customer: CustomerRecord }) {
  const { customer, hideCheckBox, isItemSelected, $divider, $paddingSides } = props;
  const { t } = useTranslation();
  const config = useAppSelector((state) => state.user.config);
  const logoUrl = useChainLogo(customer);

  return (
    <Card
      style={{
        padding: $paddingSides ? '0.5rem' : '0.5rem 0',
        borderBottom: $divider ? '1px solid var(--divider)' : undefined,
        background: isItemSelected && !hideCheckBox ? 'var(--blue-selection)' : undefined,
      }}
    >
      <EntryLink {...props} customer={customer} t={t} />
      {!hideCheckBox && <EntryCheckbox {...props} customer={customer} t={t} />}
      <div className="name">
        {customer.name}
        <div className="details">
          {!customer.prospect && customer['registered-name']}
          <CodeLine customer={customer} t={t} />
        </div>
      </div>
      {logoUrl && (
        <div className="logo">
          <FallbackImage src={logoUrl} isLogo imgNotFound={null} />
        </div>
      )}
      <div className="place">
        <CustomerCardAddress customer={customer} hideBtn={props.hideMapBtn} />
      </div>
      <LabelledValue area="kind" label={t('type')}>
        <strong>{customerClassificationLabel(config, customer)}</strong>
      </LabelledValue>
      <CustomerAchievements customer={customer} t={t} />
      <EntryActions {...props} customer={customer} t={t} />
    </Card>
  );
}
