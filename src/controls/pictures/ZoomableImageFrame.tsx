import ZoomIn from '@mui/icons-material/ZoomIn';
import { styled } from '@mui/material/styles';
import { type CSSProperties, type ReactNode, Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyComponent } from '../lazyComponent';

const ZoomViewer = lazyComponent(async () => (await import('./ZoomViewer')).ZoomViewer);

interface ZoomableImageFrameProps {
  /** The picture in its full size. */
  src: string;
  /** Describes the picture, or names its file. */
  alt: string;
  /** The picture as the screen shows it. */
  children: ReactNode;
  style?: CSSProperties;
}

const Frame = styled('button')({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: '100%',
  padding: 0,
  overflow: 'hidden',
  border: 0,
  background: 'none',
  cursor: 'zoom-in',
});

const ZoomMark = styled(ZoomIn)({
  position: 'absolute',
  right: 8,
  bottom: 8,
  padding: 4,
  borderRadius: '50%',
  background: 'var(--backdrop-bg-color)',
  color: '#fff',
  fontSize: 32,
  boxSizing: 'border-box',
});

/** A picture that a tap opens over the whole screen. */
export function ZoomableImageFrame({ src, alt, children, style }: ZoomableImageFrameProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Frame type="button" aria-label={`${t('zoom-in')} : ${alt}`} onClick={() => setIsOpen(true)} style={style}>
        {children}
        <ZoomMark />
      </Frame>
      <Suspense>{isOpen && <ZoomViewer src={src} alt={alt} close={() => setIsOpen(false)} />}</Suspense>
    </>
  );
}
