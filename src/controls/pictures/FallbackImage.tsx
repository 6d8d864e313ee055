import Skeleton from '@mui/material/Skeleton';
import { type CSSProperties, type SyntheticEvent, useState } from 'react';
import imageNotFoundUrl from './image-not-found-crv.png';

interface FallbackImageProps {
  src?: string;
  /** Null shows nothing in place of a picture that can't be loaded. */
  imgNotFound?: string | null;
  containerHeight?: string;
  containerWidth?: string;
  /** Shows the whole picture instead of covering the box. */
  isLogo?: boolean;
  /** Changes nothing: the picture covers its box anyway. */
  coverSpace?: boolean;
  style?: CSSProperties;
}

/** Lower pictures than this, in pixels, are logos or icons: cropping would spoil them. */
const cropFromHeight = 100;

function Picture({
  src,
  imgNotFound = imageNotFoundUrl,
  containerHeight = '100%',
  containerWidth = '100%',
  isLogo = false,
  style,
}: FallbackImageProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [isWhole, setIsWhole] = useState(isLogo);
  const shownUrl = state === 'failed' ? imgNotFound : src;
  const isLoading = state === 'loading' && src !== '';

  function showLoaded({ currentTarget }: SyntheticEvent<HTMLImageElement>) {
    setIsWhole(isLogo || currentTarget.naturalHeight < cropFromHeight);
    if (state === 'loading') setState('loaded');
  }

  return (
    <div
      style={{
        position: 'relative',
        overflow: 'hidden',
        height: containerHeight,
        width: containerWidth,
        background: isLoading ? '#e2e2e2' : undefined,
        ...style,
      }}
    >
      {src && shownUrl && (
        <img
          src={shownUrl}
          alt=""
          loading="lazy"
          onLoad={showLoaded}
          onError={() => setState('failed')}
          style={{
            display: 'block',
            width: '100%',
            height: '100%',
            background: '#fff',
            objectFit: isWhole ? 'contain' : 'cover',
          }}
        />
      )}
      {src && isLoading && (
        <Skeleton variant="rectangular" style={{ position: 'absolute', inset: 0, height: '100%' }} />
      )}
    </div>
  );
}

/** A small picture or logo, with a placeholder while it loads and another picture when it can't. */
export function FallbackImage(props: FallbackImageProps) {
  // A new address starts afresh, also after a failure.
  return <Picture key={props.src} {...props} />;
}
