import { chromium } from 'playwright-core';
import { startServer } from '../back-office/server';
import { launchBrowser } from '../tests/support/chromium';
import { printFigures } from './figures';
import { measureSignIn } from './signIn';

const server = await startServer({ port: 0 });
const browserServer = await launchBrowser();
const browser = await chromium.connect(browserServer.wsEndpoint());
try {
  printFigures(await measureSignIn(browser, server.url));
} finally {
  await browser.close();
  await browserServer.close();
  await server.close();
}
