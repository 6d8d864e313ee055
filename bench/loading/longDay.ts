import type { Browser, CDPSession, Page } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { follow } from '../../tests/support/gestures';
import { untilSettled, watchPage } from '../../tests/support/patience';
import type { Figure } from '../figures';
import { signIn } from '../signIn';

const ROUNDS = 20;
/**
 * Rounds before the first measurement: after them every screen has fetched its code and filled what it keeps for good.
 */
const WARM_ROUNDS = 2;

/**
 * The screens of the menu and those of a visit's work. The home screen comes last, because memory is measured there.
 */
const SCREENS = [
  '/customers',
  '/contacts',
  '/medias',
  '/agenda',
  '/messages',
  '/products',
  '/customer/1001',
  '/customer-interaction/1,8001',
  '/customer/1001/questionnaire/1,1',
  '/collection-4p/1,7001',
  '/order/1,5002',
  '/planogram/1,5001',
  '/',
];

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  /** The fields of one node after the other; the first field of each is its type. */
  nodes: number[];
}

/**
 * The room that compiled code takes in the heap. The browser compiles further whatever runs often, which is no leak.
 */
async function bytesOfCompiledCode(devtools: CDPSession): Promise<number> {
  const chunks: string[] = [];
  const keep = ({ chunk }: { chunk: string }) => chunks.push(chunk);
  devtools.on('HeapProfiler.addHeapSnapshotChunk', keep);
  await devtools.send('HeapProfiler.takeHeapSnapshot');
  devtools.off('HeapProfiler.addHeapSnapshotChunk', keep);
  const { snapshot, nodes }: HeapSnapshot = JSON.parse(chunks.join(''));
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [code, size] = [types[0].indexOf('code'), fields.indexOf('self_size')];
  let bytes = 0;
  for (let node = 0; node < nodes.length; node += fields.length) {
    if (nodes[node] === code) bytes += nodes[node + size] ?? 0;
  }
  return bytes;
}

/** Gives the function that tells what the page still holds after garbage collection. */
async function meterMemory(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  return async () => {
    // The first pass frees the scripts' side of an element, the next ones the element and what it held.
    for (let pass = 0; pass < 3; pass++) await devtools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await devtools.send('Runtime.getHeapUsage');
    const { jsEventListeners, nodes } = await devtools.send('Memory.getDOMCounters');
    const code = await bytesOfCompiledCode(devtools);
    return { heap: usedSize / 1000, data: (usedSize - code) / 1000, listeners: jsEventListeners, nodes };
  };
}

/** Measures what screens leave behind in memory: it must be nothing, since the app is open from morning to evening. */
export async function measureLongDay(browser: Browser, { url, office }: RunningServer): Promise<Figure[]> {
  const page = await browser.newPage({ viewport: { width: 1280, height: 800 }, locale: 'fr-FR' });
  watchPage(page, office);
  await page.goto(url);
  await signIn(page);
  const held = await meterMemory(page);
  const goRound = async (times: number) => {
    for (let round = 0; round < times; round++) {
      for (const path of SCREENS) {
        await follow(page, path);
        await untilSettled(page);
      }
    }
    return held();
  };

  const early = await goRound(WARM_ROUNDS);
  const late = await goRound(ROUNDS - WARM_ROUNDS);
  await page.close();

  const figure = (name: string, unit: Figure['unit'], member: keyof typeof early): Figure => ({
    name: `${name} after ${ROUNDS} rounds of the screens (bare: after ${WARM_ROUNDS})`,
    unit,
    value: late[member],
    bareMinimum: early[member],
    aim: { timesBare: 1.1 },
  });
  return [
    figure('Heap', 'kB', 'heap'),
    figure('Heap without compiled code', 'kB', 'data'),
    figure('Listeners', '', 'listeners'),
    figure('Nodes', '', 'nodes'),
  ];
}
