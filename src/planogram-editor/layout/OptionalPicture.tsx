import { useState } from 'react';

/** Fills its box once it comes into view; one that is missing or fails to load leaves the box empty. */
export function OptionalPicture({ src, style }: { src?: string; style?: React.CSSProperties }) {
  const [failed, setFailed] = useState<string>();
  if (!src || src === failed) return null;
  return (
    <img
      src={src}
      alt=""
      loading="lazy"
      onError={() => setFailed(src)}
      style={{ display: 'block', width: '100%', height: '100%', objectFit: 'cover', objectPosition: 'left', ...style }}
    />
  );
}
