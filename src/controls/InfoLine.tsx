import type { CSSProperties, ReactNode } from 'react';
import { oneLine } from './oneLine';

interface InfoLineProps {
  label: string;
  value: ReactNode;
  /** `value` is a text like "none": it is drawn grey. */
  isEmpty?: boolean;
  /** Breaks a long value into several lines instead of cutting it off, for narrow columns. */
  wraps?: boolean;
  style?: CSSProperties;
}

/** A small label above its value. */
export function InfoLine({ label, value, isEmpty, wraps, style }: InfoLineProps) {
  const look = isEmpty ? { color: 'var(--text-tertiary)' } : { color: 'var(--text-primary)', fontWeight: 700 };
  return (
    <div style={{ minWidth: 0, ...style }}>
      <div style={{ fontSize: '0.75rem', color: 'var(--text-tertiary)' }}>{label}</div>
      <div style={{ ...(wraps ? { overflowWrap: 'break-word' } : oneLine), ...look }}>{value}</div>
    </div>
  );
}
