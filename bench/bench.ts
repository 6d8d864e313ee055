import { setTimeout } from 'node:timers/promises';
import { type Browser, chromium } from 'playwright-core';
import { type RunningServer, startServer } from '../back-office/server';
import { launchBrowser } from '../tests/support/chromium';
import { type Figure, printFigures } from './figures';
import { measureAgendaDrag } from './gestures/agendaDrag';
import { measureCompactOrders } from './gestures/compactOrders';
import { measureMailTyping } from './gestures/mailTyping';
import { measureOrderTap } from './gestures/orderTap';
import { measurePlanogramDrag } from './gestures/planogramDrag';
import { measureQuestionnaireTyping } from './gestures/questionnaireTyping';
import { measureStoreCheckTable } from './gestures/storeCheckTable';
import { measureBriselAlone } from './loading/briselAlone';
import { measureCatalogueFamily } from './loading/catalogueFamily';
import { measureCustomerSearch } from './loading/customerSearch';
import { measureHomeScreen } from './loading/homeScreen';
import { measureLongDay } from './loading/longDay';
import { measurePicturePreview } from './loading/picturePreview';
import { measureSignIn } from './loading/signInPage';
import { measureSlowLine } from './loading/slowLine';

type Measurement = (browser: Browser, server: RunningServer) => Promise<Figure[]>;

/** The measurements by name. `npm run bench -- home order` takes those whose name holds one of the words. */
const MEASUREMENTS: Record<string, Measurement> = {
  'sign-in': measureSignIn,
  'home-screen': measureHomeScreen,
  'slow-line': measureSlowLine,
  'customer-search': measureCustomerSearch,
  'catalogue-family': measureCatalogueFamily,
  'questionnaire-typing': measureQuestionnaireTyping,
  'picture-preview': measurePicturePreview,
  'mail-typing': measureMailTyping,
  'order-tap': measureOrderTap,
  'agenda-drag': measureAgendaDrag,
  'store-check': measureStoreCheckTable,
  'compact-orders': measureCompactOrders,
  'planogram-drag': measurePlanogramDrag,
  'brisel-alone': measureBriselAlone,
  'long-day': measureLongDay,
};

function chosenBy(words: string[]) {
  const names = Object.keys(MEASUREMENTS);
  const unknown = words.find((word) => !names.some((name) => name.includes(word)));
  if (unknown) throw new Error(`No measurement is called "${unknown}". There are: ${names.join(', ')}`);
  return Object.entries(MEASUREMENTS).filter(
    ([name]) => words.length === 0 || words.some((word) => name.includes(word)),
  );
}

/** The longest measurement takes two minutes. */
const LIMIT_MINUTES = 10;

/** Ends a measurement that hangs: a wait inside the page has no limit of its own, and ends when its page is closed. */
async function giveUp(): Promise<never> {
  await setTimeout(LIMIT_MINUTES * 60_000, undefined, { ref: false });
  throw new Error(`No result after ${LIMIT_MINUTES} minutes`);
}

/** Measures on a fresh back office, so that a measurement gives the same alone as after the others. */
async function take(measure: Measurement, browser: Browser): Promise<Figure[]> {
  const server = await startServer({ port: 0 });
  try {
    return await Promise.race([measure(browser, server), giveUp()]);
  } finally {
    for (const context of browser.contexts()) await context.close();
    await server.close();
  }
}

// The browser's driver also listens to these signals, but only closes the browser, which it does at any exit too.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, () => process.exit(1));

const chosen = chosenBy(process.argv.slice(2));
const browserServer = await launchBrowser();
const browser = await chromium.connect(browserServer.wsEndpoint());
const figures: Figure[] = [];
for (const [name, measure] of chosen) {
  console.error(`Measuring ${name}`);
  try {
    figures.push(...(await take(measure, browser)));
  } catch (failure) {
    // The other measurements took minutes: their table is still printed.
    console.error(failure);
    process.exitCode = 1;
  }
}
await browser.close();
await browserServer.close();
printFigures(figures);
