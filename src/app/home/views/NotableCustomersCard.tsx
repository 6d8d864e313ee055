import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { ChipPair } from '../../../controls/buttons/ChipPair';
import { oneLine } from '../../../controls/oneLine';
import { textColorOn } from '../../../controls/textColorOn';
import { pathPart } from '../../../core/server/urls';
import { scoreColourVar } from '../../../customers/scores/scoreColours';
import type { RatedCustomer } from '../../../customers/scores/scoreRecord';
import { ReviewCard } from './ReviewCard';

interface NotableCustomersCardProps {
  dataTopCustomers: RatedCustomer[];
  dataFlopCustomers: RatedCustomer[];
}

const topsAndFlops = [
  { value: 'Tops', text: 'Tops' },
  { value: 'Flops', text: 'Flops' },
] as const;

/** A card with the best or the worst customers. The server sends five worst ones, the very worst last: three show. */
export function NotableCustomersCard({ dataTopCustomers, dataFlopCustomers }: NotableCustomersCardProps) {
  const { t } = useTranslation();
  const [alignment, setAlignment] = useState<'Tops' | 'Flops'>('Tops');
  const customers = alignment === 'Tops' ? dataTopCustomers.slice(0, 3) : dataFlopCustomers.slice(2);
  return (
    <ReviewCard>
      <div style={{ display: 'flex', alignItems: 'center' }}>
        <h2 style={{ flex: 1 }}>{t('notable-customers')}</h2>
        <ChipPair choices={topsAndFlops} chosen={alignment} choose={setAlignment} />
      </div>
      <ul>
        {customers.map((customer) => (
          <NotableCustomerLine key={customer.cmrUid} {...customer} />
        ))}
      </ul>
    </ReviewCard>
  );
}

const Line = styled('li')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  fontSize: '0.875rem',
  fontWeight: 700,
  '& > a': { ...oneLine, flex: 1, lineHeight: '44px', color: 'inherit', textDecoration: 'none' },
  '& > span': { flexShrink: 0, padding: '0.25rem 0.5rem', borderRadius: 3 },
});

const NotableCustomerLine = ({ cmrUid, cmrName, score, scoreColor }: RatedCustomer) => (
  <Line>
    <Link to={`/customer/${pathPart(cmrUid)}`}>{cmrName}</Link>
    <span style={{ background: scoreColourVar(scoreColor), color: textColorOn(scoreColourVar(scoreColor)) }}>
      {score} pts
    </span>
  </Line>
);
