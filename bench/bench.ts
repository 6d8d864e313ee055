import { chromium } from 'playwright-core';
import { startServer } from '../back-office/server';
import { launchBrowser } from '../tests/support/chromium';
import { measureAgendaDrag } from './agendaDrag';
import { measureBriselAlone } from './briselAlone';
import { measureCatalogueFamily } from './catalogueFamily';
import { measureCompactOrders } from './compactOrders';
import { measureCustomerSearch } from './customerSearch';
import { printFigures } from './figures';
import { measureHomeScreen } from './homeScreen';
import { measureMailTyping } from './mailTyping';
import { measureOrderTap } from './orderTap';
import { measurePicturePreview } from './picturePreview';
import { measurePlanogramDrag } from './planogramDrag';
import { measureQuestionnaireTyping } from './questionnaireTyping';
import { measureSignIn, signIn } from './signIn';
import { measureSlowLine } from './slowLine';
import { measureStoreCheckTable } from './storeCheckTable';

const server = await startServer({ port: 0 });
const browserServer = await launchBrowser();
const browser = await chromium.connect(browserServer.wsEndpoint());
try {
  const page = await browser.newPage();
  await page.goto(server.url);
  await signIn(page);
  printFigures([
    ...(await measureSignIn(browser, server.url)),
    ...(await measureHomeScreen(browser)),
    ...(await measureSlowLine(browser, server.url)),
    ...(await measureCustomerSearch(page)),
    ...(await measureCatalogueFamily(browser)),
    ...(await measureQuestionnaireTyping(browser, server.url, server.office.records)),
    ...(await measurePicturePreview(browser, server.url)),
    ...(await measureMailTyping(browser, server.url)),
    ...(await measureOrderTap(browser, server.url, server.office.records)),
    ...(await measureAgendaDrag(browser, server.url, server.office.records)),
    ...(await measureStoreCheckTable(browser, server.url)),
    ...(await measureCompactOrders(browser)),
    ...(await measurePlanogramDrag(browser, server.url)),
    ...(await measureBriselAlone(browser, server.url)),
  ]);
} finally {
  await browser.close();
  await browserServer.close();
  await server.close();
}
