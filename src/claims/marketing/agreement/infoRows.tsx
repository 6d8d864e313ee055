import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { InitialsDisc } from '../../../controls/InitialsAvatar';
import { formatDayMonthYear } from '../../../core/values/dates';

const Row = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(min-content, 2fr) minmax(0, 3fr)',
  alignItems: 'center',
  gap: '0.5rem',
  minHeight: '1.75rem',
  fontSize: '0.875rem',
});

export const ContractInfoRow = ({ label, children }: { label: string; children: ReactNode }) => (
  <Row>
    <span style={{ color: 'var(--text-tertiary)' }}>{label}</span>
    <div>{children}</div>
  </Row>
);

export const Day = ({ day }: { day?: string | null }) => <b>{formatDayMonthYear(day)}</b>;

export const Person = ({ id, name }: { id?: number | string; name: string }) => (
  <span style={{ display: 'flex', alignItems: 'center', gap: '0.5rem', fontSize: '0.875rem' }}>
    <span aria-hidden style={{ display: 'flex' }}>
      <InitialsDisc numberId={id} name={name} size={28} style={{ fontSize: 12 }} />
    </span>
    <b>{name}</b>
  </span>
);
