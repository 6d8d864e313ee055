import ButtonBase from '@mui/material/ButtonBase';
import { keyframes, styled } from '@mui/material/styles';
import { type CSSProperties, type ReactNode, type RefObject, useEffect, useState } from 'react';
import imageNotFoundUrl from './image-not-found-crv.png';

interface LazyImageProps {
  src: string;
  alt?: string;
  /** The element whose coming into view starts the download. */
  myRef: RefObject<Element | null>;
  /** Stands in the picture's place until it is there. */
  imgLoader?: ReactNode;
  maxWidth?: string;
  $maxHeight?: string;
  width?: string;
  noClick?: boolean;
  onClick?: () => void;
  /** Style of the picture's box. */
  style?: CSSProperties;
  /** Takes no height when there is no picture to show. */
  hiddenIfNoImage?: boolean;
}

const fadeIn = keyframes({ from: { opacity: 0.1 }, to: { opacity: 1 } });

const FadingImage = styled('img')({
  objectFit: 'cover',
  objectPosition: 'center',
  animation: `${fadeIn} 0.3s ease-in-out`,
});

const centred: CSSProperties = { display: 'flex', justifyContent: 'center', alignItems: 'center' };

/** Resolves once the browser has the picture, so that it appears as a whole. */
function preloadImage(address: string): Promise<'loaded'> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve('loaded');
    image.onerror = reject;
    image.src = address;
  });
}

/** The address to show for `src`: none until `ref` came near the screen and the picture is there. */
function useLazyAddress(src: string, ref: LazyImageProps['myRef']) {
  const [loaded, setLoaded] = useState<{ src: string; address: string }>();

  useEffect(() => {
    if (!ref?.current) return;
    let isCurrent = true;
    const show = (address: string) => isCurrent && setLoaded({ src, address });
    const watcher = new IntersectionObserver(
      (entries) => {
        if (!entries.some((entry) => entry.isIntersecting)) return;
        watcher.disconnect();
        const address = src || imageNotFoundUrl;
        preloadImage(address).then(
          () => show(address),
          () => show(imageNotFoundUrl),
        );
      },
      { threshold: 0.01, rootMargin: '75%' },
    );
    watcher.observe(ref.current);
    return () => {
      isCurrent = false;
      watcher.disconnect();
    };
  }, [src, ref]);

  return loaded?.src === src ? loaded.address : undefined;
}

/** A large picture, downloaded when its block comes near the screen. */
export function LazyImage({
  src,
  alt = '',
  myRef,
  imgLoader,
  maxWidth,
  $maxHeight,
  width = 'auto',
  noClick,
  onClick,
  style,
  hiddenIfNoImage,
}: LazyImageProps) {
  const address = useLazyAddress(src, myRef);
  if (!address) {
    return <div style={{ ...centred, maxWidth: maxWidth ?? '100%', maxHeight: $maxHeight ?? '100%' }}>{imgLoader}</div>;
  }

  const isHidden = hiddenIfNoImage && address === imageNotFoundUrl;
  const picture = (
    <FadingImage
      src={address}
      alt={alt}
      style={{
        width,
        maxWidth: maxWidth ?? '100%',
        maxHeight: $maxHeight,
        height: isHidden ? 0 : undefined,
        cursor: noClick ? 'default' : 'pointer',
      }}
    />
  );
  return (
    <div style={{ ...centred, ...style }}>
      {onClick && !noClick ? <ButtonBase onClick={onClick}>{picture}</ButtonBase> : picture}
    </div>
  );
}
