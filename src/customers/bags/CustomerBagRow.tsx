import MoreVertIcon from '@mui/icons-material/MoreVert';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { oneLine } from '../../controls/oneLine';
import { formatLongDate } from '../../core/values/dates';
import { type CustomerBagRecord, customerBagCustomerCount, customerBagDate } from './customerBagRecord';
import { GridRow } from './listRows';

interface CustomerBagRowProps {
  bag: CustomerBagRecord;
  showMenu: (button: HTMLElement) => void;
}

const NameLink = styled(Link)({
  display: 'block',
  ...oneLine,
  color: 'var(--primary)',
  fontSize: 16,
  fontWeight: 600,
  textDecoration: 'none',
  '&::after': { content: '""', position: 'absolute', inset: 0 },
  '&:focus-visible': { outline: 'none' },
  '&:focus-visible::after': { outline: '2px solid var(--primary)', outlineOffset: -2 },
});

/** One of the user's lists; a click anywhere opens it. */
export function CustomerBagRow({ bag, showMenu }: CustomerBagRowProps) {
  const { t } = useTranslation();
  const date = customerBagDate(bag);
  const count = customerBagCustomerCount(bag);
  return (
    <GridRow>
      <div>
        <NameLink to={`/customer-bag/${bag['id-resource']}`}>{bag.name}</NameLink>
        {bag.note && <div style={oneLine}>{bag.note}</div>}
      </div>
      <span>{date && formatLongDate(date, undefined, true)}</span>
      <span>{count !== undefined && t('customers-count', { count })}</span>
      <IconButton
        aria-label={`${t('more-actions')} : ${bag.name}`}
        aria-haspopup="menu"
        onClick={(event) => showMenu(event.currentTarget)}
        sx={{ zIndex: 1, width: 44, height: 44 }}
      >
        <MoreVertIcon />
      </IconButton>
    </GridRow>
  );
}
