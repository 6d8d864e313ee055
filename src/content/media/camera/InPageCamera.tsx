import Cameraswitch from '@mui/icons-material/Cameraswitch';
import Close from '@mui/icons-material/Close';
import ButtonBase from '@mui/material/ButtonBase';
import Dialog from '@mui/material/Dialog';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { notify } from '../../../core/page/notify';
import { logError } from '../../../core/server/envelope';
import { canvasToBlob } from '../adding/compressImage';
import { CameraDevicePicker } from './CameraDevicePicker';
import { useCamera } from './useCamera';

interface InPageCameraProps {
  openCamera: boolean;
  setOpenCamera: (open: false) => void;
  /** Called with the photo, a PNG in the camera's own resolution. */
  onLoadCapture: (file: File) => unknown;
}

const Column = styled('div')({
  display: 'grid',
  gridTemplateRows: '1fr auto 1fr',
  justifyItems: 'center',
  alignItems: 'start',
  padding: '1rem',
});

const Shutter = styled(ButtonBase)({
  width: 72,
  height: 72,
  border: '4px solid #fff',
  borderRadius: '50%',
  background: '#fff',
  boxShadow: 'inset 0 0 0 3px #272727',
  '&.Mui-disabled': { opacity: 0.3 },
});

async function grabFrame(video: HTMLVideoElement): Promise<File> {
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  return new File([await canvasToBlob(canvas, 'image/png')], `capture_${Date.now()}.png`, { type: 'image/png' });
}

/** A camera inside the page, for Windows, whose file chooser offers none. The camera runs only while this is open. */
export function InPageCamera({ openCamera, ...camera }: InPageCameraProps) {
  return openCamera ? <LiveCamera {...camera} /> : null;
}

function LiveCamera({ setOpenCamera, onLoadCapture }: Omit<InPageCameraProps, 'openCamera'>) {
  const { t } = useTranslation();
  const [video, setVideo] = useState<HTMLVideoElement | null>(null);
  const [deviceButton, setDeviceButton] = useState<Element | null>(null);
  const [isShooting, setIsShooting] = useState(false);
  const { devices, deviceId, setDeviceId, state } = useCamera(video);
  const close = () => setOpenCamera(false);

  async function shoot() {
    if (!video) return;
    setIsShooting(true);
    try {
      onLoadCapture(await grabFrame(video));
      close();
    } catch (failure) {
      logError(failure);
      notify('error', t('error-no-image-added'));
    }
    setIsShooting(false);
  }

  const surface = { flexDirection: 'row', background: '#272727', color: '#fff' } as const;
  return (
    <Dialog
      id="camerapopup"
      open
      fullScreen
      onClose={close}
      slotProps={{ paper: { 'aria-label': t('camera'), style: surface } }}
    >
      <div style={{ position: 'relative', flex: 1, minWidth: 0 }}>
        <video ref={setVideo} playsInline muted style={{ display: 'block', width: '100%', height: '100%' }} />
        <p role="status" style={{ position: 'absolute', inset: '1rem 0 auto', textAlign: 'center' }}>
          {state === 'opening' && 'Ouverture de la caméra…'}
        </p>
      </div>
      <Column>
        <IconButton aria-label={t('close')} color="inherit" size="large" onClick={close}>
          <Close />
        </IconButton>
        <Shutter
          aria-label={t('take-photo')}
          disabled={state !== 'streaming' || isShooting}
          onClick={() => void shoot()}
        />
        <IconButton
          aria-label={t('change-camera')}
          aria-haspopup="dialog"
          color="inherit"
          size="large"
          onClick={(event) => setDeviceButton(event.currentTarget)}
          sx={{ alignSelf: 'end' }}
        >
          <Cameraswitch />
        </IconButton>
      </Column>
      <CameraDevicePicker
        anchorElButton={deviceButton}
        close={() => setDeviceButton(null)}
        options={devices}
        selectedDevice={deviceId}
        setSelectedDevice={setDeviceId}
      />
    </Dialog>
  );
}
