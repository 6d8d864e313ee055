import { chromium, type Page } from 'playwright-core';
import { startServer } from '../back-office/server';
import { launchBrowser } from '../tests/support/chromium';
import { submitSignIn } from '../tests/support/submitSignIn';

// Takes the README's pictures from the sample: `npm run pictures`.

const TABLET = { width: 1280, height: 800 };
const PHONE = { width: 390, height: 800 };

interface Picture {
  name: string;
  path: string;
  viewport: typeof TABLET;
  /** Brings the screen into the state that is shown. */
  arrange: (page: Page) => Promise<unknown>;
}

const PICTURES: Picture[] = [
  {
    name: 'agenda',
    path: '/agenda',
    viewport: TABLET,
    arrange: (page) => page.getByText('08:00', { exact: true }).evaluate((hour) => hour.scrollIntoView()),
  },
  { name: 'order', path: '/order/1,5002', viewport: TABLET, arrange: (page) => page.getByText('Panier').waitFor() },
  {
    name: 'store-check',
    path: '/collection-4p/1,7001',
    viewport: TABLET,
    arrange: (page) => page.getByText('Taux DN').waitFor(),
  },
  {
    name: 'planogram',
    path: '/planogram/1,5001',
    viewport: TABLET,
    arrange: (page) => page.frameLocator('iframe').getByText('Brouillon').waitFor(),
  },
  {
    name: 'visit',
    path: '/customer-interaction/1,8001',
    viewport: PHONE,
    arrange: (page) => page.getByText('Valider la visite').waitFor(),
  },
];

const server = await startServer({ port: 0 });
const browserServer = await launchBrowser();
const browser = await chromium.connect(browserServer.wsEndpoint());
try {
  const page = await browser.newPage({ locale: 'fr-FR' });
  await page.goto(server.url);
  await submitSignIn(page);
  await page.getByTestId('home-screen').waitFor();
  for (const { name, path, viewport, arrange } of PICTURES) {
    await page.setViewportSize(viewport);
    await page.goto(server.url + path, { waitUntil: 'networkidle' });
    await arrange(page);
    await page.screenshot({ path: `docs/pictures/${name}.jpg`, quality: 75, animations: 'disabled' });
  }
} finally {
  await browser.close();
  await browserServer.close();
  await server.close();
}
