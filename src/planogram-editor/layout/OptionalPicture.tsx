import { useState } from 'react';

/** A picture that fills its box, loaded once in view. The box stays empty when it is missing or fails to load. */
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
