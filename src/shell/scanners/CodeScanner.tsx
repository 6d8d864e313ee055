import { styled } from '@mui/material/styles';
import useMediaQuery from '@mui/material/useMediaQuery';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { type ReaderFailure, startCodeReader } from '../../core/scanning/codeReader';

export interface CodeScannerProps {
  /** Receives the one code that is read. */
  setValue: (text: string) => void;
  /** Called with false after `setValue`, so that its owner hides the scanner. */
  setShow: (show: false) => void;
  /** Turns the camera off while it is set. */
  pause?: boolean;
  qrOnly?: boolean;
}

const uprightBox = { width: 300, height: 300 };
const sidewaysBox = { width: 400, height: 300 };

const Preview = styled('div')({
  position: 'relative',
  display: 'grid',
  flexShrink: 0,
  minWidth: `min(100%, ${uprightBox.width + 24}px)`,
  height: `clamp(${uprightBox.height + 24}px, 55dvh, 28rem)`,
  maxHeight: '75dvh',
  overflow: 'hidden',
  borderRadius: 12,
  background: 'var(--text-color)',
  boxShadow: '0 4px 12px rgba(0, 0, 0, 0.15)',
  '& video': { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' },
});

/** The frame within which codes are read. Shades the rest of the preview. */
const Box = styled('div')({
  position: 'absolute',
  inset: 0,
  boxSizing: 'border-box',
  maxWidth: '100%',
  maxHeight: '100%',
  margin: 'auto',
  border: '3px solid #fff',
  borderRadius: 12,
  boxShadow: '0 0 0 100vmax rgba(0, 0, 0, 0.4)',
});

/** Shows the back camera until one code has been read. */
export function CodeScanner({ setValue, setShow, pause = false, qrOnly }: CodeScannerProps) {
  const { t } = useTranslation();
  const video = useRef<HTMLVideoElement>(null);
  const [failure, setFailure] = useState<ReaderFailure>();
  const isUpright = useMediaQuery('(orientation: portrait)', { noSsr: true });
  const scanBox = isUpright ? uprightBox : sidewaysBox;

  const handOver = useEffectEvent((text: string) => {
    setValue(text);
    setShow(false);
  });
  useEffect(() => {
    if (pause || failure || !video.current) return;
    return startCodeReader(video.current, { qrOnly, scanBox, onCode: (text) => handOver(text), onFailure: setFailure });
  }, [pause, failure, qrOnly, scanBox]);

  if (failure) return <LoadFailure failure={new Error(t(`scanner-${failure}`))} retry={() => setFailure(undefined)} />;
  return (
    <Preview id="reader" style={{ width: isUpright ? '80%' : '60%', visibility: pause ? 'hidden' : undefined }}>
      <video ref={video} muted playsInline aria-label={t('camera')} />
      <Box style={scanBox} />
    </Preview>
  );
}
