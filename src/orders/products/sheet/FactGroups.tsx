import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { InfoLine } from '../../../controls/InfoLine';
import type { ProductRecord } from '../../../core/records/product';
import { formatDayMonthYear, formatLongDate } from '../../../core/values/dates';
import { type FactName, productFacts, productPeriods } from './productFacts';

interface FactsProps {
  product: ProductRecord;
  /** True in `ProductDetailPanel`, which has short dates and its own labels with the unit in them. */
  isPanel?: boolean;
}

const Group = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.75rem 1rem',
  '& > *': { flex: '1 1 6rem' },
});

export const FactHeading = styled('h3')({ margin: '1rem 0 0', fontSize: '1rem', color: 'var(--text-primary)' });

const cell = { minWidth: 'fit-content' };

/** Facts side by side. */
export function FactGroup({ product, isPanel, names }: FactsProps & { names: FactName[] }) {
  const { t } = useTranslation();
  return (
    <Group>
      {names.map((name) => {
        const { label, panelLabel = label, unit, pageBlank = '', read } = productFacts[name];
        const value = read(product) ?? (isPanel ? '' : pageBlank);
        const text = unit && !isPanel ? `${value} ${t(unit)}` : value;
        return (
          <InfoLine
            key={name}
            label={t(isPanel ? panelLabel : label)}
            value={value === '' ? t('not-filled-out') : text}
            isEmpty={value === ''}
            style={cell}
          />
        );
      })}
    </Group>
  );
}

/** When the product is on the market, and when it is out of stock. */
export function PeriodGroups({ product, isPanel }: FactsProps) {
  const { t, i18n } = useTranslation();
  const dayLine = (label: string, day?: string) => {
    const text = day && (isPanel ? formatDayMonthYear(day) : formatLongDate(day, i18n.language, true));
    return <InfoLine label={t(label)} value={text || '--'} isEmpty={!text} style={cell} />;
  };
  return productPeriods.map(({ label, panelLabel, start, end }) => (
    <section key={label}>
      <FactHeading as={isPanel ? 'h3' : 'h4'} style={{ margin: '0.25rem 0', fontSize: '0.875rem', fontWeight: 600 }}>
        {t(isPanel ? panelLabel : label)}
      </FactHeading>
      <Group>
        {dayLine('start-date', product[start])}
        {dayLine('end-date', product[end])}
      </Group>
    </section>
  ));
}
