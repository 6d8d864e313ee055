import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type ReaderFailure, startCodeReader } from '../../core/scanning/codeReader';
import { BriselScreenLayout } from '../layout/BriselScreenLayout';
import { LoadFailureNotice } from '../layout/listNotices';

interface BriselQrScanScreenProps {
  onSuccess: (text: string) => void;
  onClose: () => void;
}

export function BriselQrScanScreen({ onSuccess, onClose }: BriselQrScanScreenProps) {
  const { t } = useTranslation();
  const [failure, setFailure] = useState<ReaderFailure>();

  return (
    <BriselScreenLayout title={t('session:scan-qr-code')} subtitle={t('session:connect-to-corvia')} onGoBack={onClose}>
      <Box sx={{ minHeight: '100%', paddingBottom: '1rem', backgroundColor: 'white' }}>
        {failure ? (
          <LoadFailureNotice text={t(`session:scanner-${failure}`)} retry={() => setFailure(undefined)} />
        ) : (
          <>
            <Typography component="h2" sx={{ padding: '1.5rem 1rem', fontWeight: 'bold', textAlign: 'center' }}>
              {t('session:help-qr-scan')}
            </Typography>
            <BriselQrScanner onSuccess={onSuccess} onFailure={setFailure} />
          </>
        )}
      </Box>
    </BriselScreenLayout>
  );
}

const Reader = styled('div')({
  position: 'relative',
  display: 'grid',
  placeItems: 'center',
  width: '60%',
  height: 'max(320px, 55vh)',
  margin: 'auto',
  overflow: 'hidden',
  borderRadius: 10,
  backgroundColor: 'black',
  '@media (orientation: portrait)': { width: '80%' },
  '& > *': { position: 'absolute', maxWidth: '100%' },
  '& video': { width: '100%', height: '100%', objectFit: 'cover' },
  '& div': { border: '3px solid white', borderRadius: 10, boxShadow: '0 0 0 100vmax var(--backdrop-bg-color)' },
});

interface BriselQrScannerProps {
  onSuccess: (text: string) => void;
  onFailure: (reason: ReaderFailure) => void;
}

/** Shows the back camera's picture until it has read one QR code. */
function BriselQrScanner({ onSuccess, onFailure }: BriselQrScannerProps) {
  const { t } = useTranslation();
  const video = useRef<HTMLVideoElement>(null);
  const [scanBox] = useState(() => ({ width: window.innerWidth < window.innerHeight ? 300 : 400, height: 300 }));

  const handOver = useEffectEvent(onSuccess);
  useEffect(() => {
    if (!video.current) return;
    return startCodeReader(video.current, { qrOnly: true, scanBox, onCode: (text) => handOver(text), onFailure });
  }, [scanBox, onFailure]);

  return (
    <Reader id="reader">
      <video ref={video} muted playsInline aria-label={t('session:camera')} />
      <div style={scanBox} />
    </Reader>
  );
}
