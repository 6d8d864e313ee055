import type { CSSProperties } from 'react';
import { lookOf, type RecordKind, ResourceKind } from './recordKinds';

interface IconProps {
  style?: CSSProperties;
}

/** The small rounded square in which titles and section headers show a kind. */
export const kindSquare: CSSProperties = { width: '1.5rem', height: '1.5rem', padding: '0.25rem', borderRadius: 5 };

/** The kind's glyph in white on its colour. The caller's style sets size, corners and margins, never the colours. */
export function RecordKindIcon({ kind, style }: IconProps & { kind: RecordKind }) {
  const { Glyph, color = 'var(--text-tertiary)' } = lookOf(kind);
  return <Glyph style={{ boxSizing: 'border-box', flexShrink: 0, ...style, background: color, color: '#fff' }} />;
}

const iconOf = (kind: ResourceKind) => (props: IconProps) => <RecordKindIcon kind={kind} {...props} />;

// The kinds' icons as components, for controls that take no element as their icon.
export const OrdersTabIcon = iconOf(ResourceKind.Order);
export const LitigationsTabIcon = iconOf(ResourceKind.Litigation);
export const VisitSurveysTabIcon = iconOf(ResourceKind.VisitSurvey);
export const TrainingsTabIcon = iconOf(ResourceKind.Training);
export const InvoicesTabIcon = iconOf(ResourceKind.Invoice);
export const CollectionIcon = iconOf(ResourceKind.Collection);
export const MediaIcon = iconOf(ResourceKind.Media);
