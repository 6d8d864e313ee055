import { asError } from '../values/asError';

/** Why nothing can be read: no camera that starts, a camera that the user refused, or a decoder that did not arrive. */
export type ReaderFailure = 'no-camera' | 'camera-refused' | 'not-loaded';

interface ScanBox {
  width: number;
  height: number;
}

interface CodeReaderOptions {
  qrOnly?: boolean;
  /**
   * The middle of the preview, in its pixels, in which codes count: a shelf shows others around. Without it, all of it.
   */
  scanBox?: ScanBox;
  /** Called once, with the camera already off. */
  onCode: (text: string) => void;
  onFailure: (reason: ReaderFailure) => void;
}

const framesPerSecond = 10;

/** All settings are wishes: a device with one camera, or with a fixed focus, still gives what it has. */
const backCamera = {
  video: {
    facingMode: { ideal: 'environment' },
    width: { ideal: 1280 },
    advanced: [{ focusMode: 'continuous' } as MediaTrackConstraintSet],
  },
};

/** The latest request for a camera. The next one waits for it: many devices refuse two at a time. */
let lastOpening: Promise<unknown> = Promise.resolve();

const release = (stream?: MediaStream) => {
  for (const track of stream?.getTracks() ?? []) track.stop();
};

/** Opens the camera; undefined when the reader was stopped before the camera was ready. */
function openCamera(ended: AbortSignal): Promise<MediaStream | undefined> {
  const opening = lastOpening.then(async () => {
    if (ended.aborted) return undefined;
    const stream = await navigator.mediaDevices.getUserMedia(backCamera);
    if (ended.aborted) {
      release(stream);
      return undefined;
    }
    ended.addEventListener('abort', () => release(stream));
    return stream;
  });
  lastOpening = opening.catch(() => undefined);
  return opening;
}

/**
 * The part of the camera's picture within the box; undefined before its first frame. The preview must fill its element.
 */
function grabFrame(video: HTMLVideoElement, canvas: HTMLCanvasElement, box?: ScanBox): ImageData | undefined {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  if (video.readyState < video.HAVE_CURRENT_DATA || !videoWidth) return undefined;
  const zoom = Math.max(clientWidth / videoWidth, clientHeight / videoHeight);
  const width = Math.round(Math.min(videoWidth, box ? box.width / zoom : videoWidth));
  const height = Math.round(Math.min(videoHeight, box ? box.height / zoom : videoHeight));
  Object.assign(canvas, { width, height });
  const context = canvas.getContext('2d', { willReadFrequently: true });
  // Moves the picture by whole pixels: half a pixel would blur the thin bars.
  context?.drawImage(video, -Math.floor((videoWidth - width) / 2), -Math.floor((videoHeight - height) / 2));
  return context?.getImageData(0, 0, width, height);
}

const isRefusal = (failure: unknown) => ['NotAllowedError', 'SecurityError'].includes(asError(failure).name);

/**
 * Shows the back camera in `video`, which must be muted, until one code is read. Returns the function that stops it at
 * any moment, also while the camera is still starting; neither callback is called after that.
 */
export function startCodeReader(video: HTMLVideoElement, options: CodeReaderOptions): () => void {
  const end = new AbortController();
  const ended = end.signal;
  const stop = () => end.abort();

  const fail = (reason: ReaderFailure, failure: unknown) => {
    if (ended.aborted) return;
    console.error('Erreur lors du démarrage du scanner:', failure);
    stop();
    options.onFailure(reason);
  };

  async function showCamera() {
    const stream = await openCamera(ended);
    if (!stream || ended.aborted) return;
    video.srcObject = stream;
    ended.addEventListener('abort', () => {
      video.srcObject = null;
    });
    await video.play();
  }

  async function readFrames() {
    const detector = await (await import('./codeDetector')).loadCodeDetector(options.qrOnly ?? false);
    const canvas = document.createElement('canvas');
    while (!ended.aborted) {
      const frame = grabFrame(video, canvas, options.scanBox);
      // A frame that cannot be decoded is skipped.
      const [code] = frame ? await detector.detect(frame).catch(() => []) : [];
      if (code?.rawValue && !ended.aborted) return code.rawValue;
      await new Promise((next) => setTimeout(next, 1000 / framesPerSecond));
    }
    return undefined;
  }

  showCamera().catch((failure) => fail(isRefusal(failure) ? 'camera-refused' : 'no-camera', failure));
  readFrames().then(
    (text) => {
      if (!text || ended.aborted) return;
      stop();
      options.onCode(text);
    },
    (failure) => fail('not-loaded', failure),
  );
  return stop;
}
