import type { CSSProperties } from 'react';
import { Link } from 'react-router';

type LogoVersion = 'black' | 'corvia' | 'corvia-icon' | 'mentrel' | 'mentrel-icon';

interface LogoProps {
  version: LogoVersion;
  height?: string | number;
  style?: CSSProperties;
  /** Makes the logo a mere picture. Otherwise a click leads home, which needs a router around it. */
  noClick?: boolean;
}

interface Drawing {
  mark: 'maker' | 'product';
  /** The name written beside the mark, and how wide it is drawn. */
  word?: readonly [text: string, width: number];
}

const drawings: Record<LogoVersion, Drawing> = {
  black: { mark: 'maker', word: ['orlatek', 118] },
  corvia: { mark: 'product', word: ['corvia', 104] },
  'corvia-icon': { mark: 'product' },
  mentrel: { mark: 'product', word: ['mentrel', 126] },
  'mentrel-icon': { mark: 'product' },
};

/** A route with two stops; its open end points on to the next shop. */
const productMark = (
  <g fill="none" strokeLinecap="round" strokeWidth="5">
    <path stroke="var(--primary)" d="M31 10.5A15 15 0 1 0 31 29.5" />
    <circle cx="20" cy="20" r="3.5" fill="var(--red-logo)" stroke="none" />
    <path stroke="var(--red-logo)" d="M29 20h6" />
  </g>
);

/** A ring around a shelf. */
const makerMark = (
  <g fill="none" stroke="var(--text-high-contrast)" strokeWidth="4">
    <circle cx="20" cy="20" r="15" />
    <path strokeLinecap="round" d="M13 20h14M20 13v7" />
  </g>
);

export function Logo({ version, height = '100%', style, noClick }: LogoProps) {
  const drawing = drawings[version];
  if (!drawing) return null;
  const { mark, word } = drawing;

  const picture = (
    <svg
      role="img"
      aria-label="Orlatek"
      viewBox={`0 0 ${40 + (word ? word[1] + 8 : 0)} 40`}
      style={{ height, maxHeight: '100%', maxWidth: '100%', ...style }}
    >
      {mark === 'maker' ? makerMark : productMark}
      {word && (
        <text
          x="46"
          y="29.5"
          textLength={word[1]}
          fill={mark === 'maker' ? 'var(--text-high-contrast)' : 'var(--primary)'}
          fontFamily="inherit"
          fontSize="30"
          fontWeight="700"
        >
          {word[0]}
        </text>
      )}
    </svg>
  );

  const frame = { display: 'flex', alignItems: 'center', width: '100%', height: '100%' };
  return noClick ? (
    <span style={frame}>{picture}</span>
  ) : (
    <Link to="/" style={frame}>
      {picture}
    </Link>
  );
}
