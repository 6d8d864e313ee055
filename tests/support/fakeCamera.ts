import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserServer, Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach } from 'vitest';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import { launchBrowser } from './chromium';

const WIDTH = 640;
const HEIGHT = 480;
const PAPER = 235;
const INK = 16;

type CodeFormat = 'EAN13' | 'EAN8' | 'UPCA' | 'Code128' | 'QRCode';

/** A film of one uncompressed frame: brightness, then two planes without colour. */
const film = (brightness: Uint8Array) =>
  Buffer.concat([
    Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`),
    brightness,
    Buffer.alloc((WIDTH * HEIGHT) / 2, 128),
  ]);

const blankPaper = () => new Uint8Array(WIDTH * HEIGHT).fill(PAPER);

/** Prints a code in the middle of white paper, small enough for the scan box of a phone. */
async function printed(text: string, format: CodeFormat): Promise<Uint8Array> {
  const wasmBinary = readFileSync(createRequire(import.meta.url).resolve('zxing-wasm/writer/zxing_writer.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasmBinary).buffer } });
  const { symbol, error } = await writeBarcode(text, { format });
  if (error) throw new Error(error);
  const dot = format === 'QRCode' ? 5 : 2;
  const width = symbol.width * dot;
  const height = format === 'QRCode' ? width : 120;
  const corner = Math.floor((HEIGHT - height) / 2) * WIDTH + Math.floor((WIDTH - width) / 2);
  const paper = blankPaper();
  for (let y = 0; y < height; y++) {
    const row = Math.floor((y * symbol.height) / height) * symbol.width;
    for (let x = 0; x < width; x++) if (!symbol.data[row + Math.floor(x / dot)]) paper[corner + y * WIDTH + x] = INK;
  }
  return paper;
}

export type FakeCamera = ReturnType<typeof useFakeCamera>;

/**
 * Gives the test file a browser of its own, whose camera plays a file: `useCorvia({ camera: useFakeCamera() })`. Each
 * test starts with blank paper before the lens.
 */
export function useFakeCamera() {
  const folder = mkdtempSync(join(tmpdir(), 'corvia-camera-'));
  const file = join(folder, 'camera.y4m');
  let server: BrowserServer;

  beforeAll(async () => {
    writeFileSync(file, film(blankPaper()));
    server = await launchBrowser([
      '--use-fake-device-for-media-stream',
      // Without this flag the headless shell refuses the camera, also with the permission granted.
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${file}`,
    ]);
  });
  beforeEach(() => writeFileSync(file, film(blankPaper())));
  afterAll(async () => {
    await server?.close();
    rmSync(folder, { recursive: true, force: true });
  });

  return {
    browserEndpoint: () => server.wsEndpoint(),
    /** Holds a code before the lens. Call it before the page opens its camera. */
    show: async (text: string, format: CodeFormat = 'EAN13') => writeFileSync(file, film(await printed(text, format))),
  };
}

/**
 * Keeps track of the cameras that the page opens from now on. After `hold` they are slow to start: the page gets its
 * stream only at `release`.
 */
export async function watchCameras(page: Page) {
  const watch = await page.evaluateHandle(() => {
    const state = { tracks: [] as MediaStreamTrack[], held: Promise.resolve(), release: () => {} };
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wishes) => {
      const stream = await open(wishes);
      state.tracks.push(...stream.getTracks());
      await state.held;
      return stream;
    };
    return state;
  });
  return {
    /** "live" or "ended", for each track of a camera that was opened. */
    states: () => watch.evaluate(({ tracks }) => tracks.map((track) => track.readyState)),
    hold: () =>
      watch.evaluate((state) => {
        state.held = new Promise((release) => {
          state.release = release;
        });
      }),
    release: () => watch.evaluate((state) => state.release()),
  };
}
