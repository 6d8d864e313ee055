import { useEffect, useState } from 'react';
import { notify } from '../../../core/page/notify';
import { asError } from '../../../core/values/asError';
import { cameraErrorText, noCameraText } from './cameraErrorText';

export interface CameraDevice {
  value: string;
  label: string;
}

function stop(stream: MediaStream | undefined) {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

/** Asks for access, and lists the cameras. Rejects with an error whose message is meant for the user. */
async function listCameras(): Promise<CameraDevice[]> {
  try {
    // A page that came without HTTPS has no devices at all.
    if (!navigator.mediaDevices) throw new DOMException('No secure context', 'SecurityError');
    // The browser names its cameras only once the user has allowed one.
    stop(await navigator.mediaDevices.getUserMedia({ video: true, audio: false }));
  } catch (refusal) {
    // Another application may hold the first camera and leave the second free.
    if (asError(refusal).name !== 'NotReadableError') throw new Error(cameraErrorText(refusal));
  }
  const devices = await navigator.mediaDevices.enumerateDevices().catch(() => {
    throw new Error('Impossible de lister les périphériques vidéo.');
  });
  const cameras = devices.filter(({ kind, deviceId }) => kind === 'videoinput' && deviceId);
  if (cameras.length === 0) throw new Error(noCameraText);
  return cameras.map(({ deviceId, label }) => ({ value: deviceId, label }));
}

/** Plays the chosen camera in `video` until the component unmounts. Starts with the device's first camera. */
export function useCamera(video: HTMLVideoElement | null) {
  const [devices, setDevices] = useState<CameraDevice[]>([]);
  const [deviceId, setDeviceId] = useState('');
  const [state, setState] = useState<'opening' | 'streaming' | 'failed'>('opening');

  useEffect(() => {
    let isWanted = true;
    listCameras().then(
      (cameras) => {
        setDevices(cameras);
        setDeviceId(cameras[0]?.value ?? '');
      },
      (failure: Error) => {
        if (!isWanted) return;
        notify('error', failure.message);
        setState('failed');
      },
    );
    return () => {
      isWanted = false;
    };
  }, []);

  useEffect(() => {
    if (!video || !deviceId) return;
    let isWanted = true;
    let stream: MediaStream | undefined;
    const start = async () => {
      setState('opening');
      stream = await navigator.mediaDevices.getUserMedia({ video: { deviceId: { exact: deviceId } }, audio: false });
      // The user may have left while the camera started: its light must go out.
      if (!isWanted) return stop(stream);
      video.srcObject = stream;
      await video.play();
      if (isWanted) setState('streaming');
    };
    start().catch((failure: unknown) => {
      stop(stream);
      if (!isWanted) return;
      notify('error', cameraErrorText(failure));
      setState('failed');
    });
    return () => {
      isWanted = false;
      stop(stream);
    };
  }, [video, deviceId]);

  return { devices, deviceId, setDeviceId, state };
}
