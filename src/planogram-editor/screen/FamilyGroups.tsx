import type { RgbColor } from '../model/colours';
import { FamilySquare } from '../panels/FamilySquare';

/** Families under a heading that folds them away. */
export const FamilyGroup = ({ label, children }: { label: string; children: React.ReactNode }) => (
  <details open>
    <summary style={{ padding: '0.75rem 0', fontWeight: 600, cursor: 'pointer' }}>{label}</summary>
    <ul style={{ listStyle: 'none', margin: 0, padding: '0 0 0 1rem' }}>{children}</ul>
  </details>
);

export const FamilyName = ({ name, color }: { name: string; color?: RgbColor }) => (
  <span style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
    <FamilySquare color={color} size="2rem" />
    {name}
  </span>
);

export const FamilyEntry = ({ children }: { children: React.ReactNode }) => (
  <li style={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '0.5rem', padding: '0.25rem 0' }}>
    {children}
  </li>
);
