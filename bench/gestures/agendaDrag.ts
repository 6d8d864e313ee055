import type { Browser, Page } from 'playwright-core';
import { BUSY_COLLEAGUE } from '../../back-office/sample/team';
import type { RunningServer } from '../../back-office/server';
import { middleOf, showHoursFrom } from '../../tests/support/steps/agenda';
import type { Figure } from '../figures';
import { dragFigures, measureDrag } from '../meters/dragCost';
import { signIn } from '../signIn';

const MOVES = 120;

/** Copies the drawn week into a page without any code, under one box that follows the mouse. */
async function openBareWeek(agenda: Page): Promise<Page> {
  const copy = await agenda.evaluate(() => {
    const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules].map((rule) => rule.cssText));
    return `<!doctype html><style>${rules.join('\n')}</style>${document.getElementById('root')?.outerHTML}`;
  });
  const page = await agenda.context().newPage();
  await page.setContent(copy);
  await showHoursFrom(page, 8);
  await page.evaluate(() => {
    const box = document.body.appendChild(document.createElement('div'));
    box.style.cssText =
      'position:fixed;top:0;z-index:999;width:200px;height:60px;background:#ccc;will-change:transform';
    addEventListener('pointermove', ({ clientX, clientY }) => {
      box.style.transform = `translate(${clientX}px, ${clientY}px)`;
    });
  });
  return page;
}

/** Drags a visit over a colleague's week of 150 events; beside it, the least that any calendar would have to do. */
export async function measureAgendaDrag(browser: Browser, { url, office }: RunningServer): Promise<Figure[]> {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  const page = await context.newPage();
  await page.goto(url);
  await signIn(page);
  await page.getByTestId('agenda-menu-button').click();
  const colleague = office.records.find('user', BUSY_COLLEAGUE);
  await page.getByTitle('Liste des utilisateurs').click();
  await page.getByRole('menuitemradio', { name: `${colleague?.['first-name']} ${colleague?.['last-name']}` }).click();
  await page.getByRole('button', { name: 'Fermer' }).click();
  await page.locator('[data-event]').nth(149).waitFor();

  const visit = page.locator('[data-event^="customer-interaction"]').nth(70);
  await visit.evaluate((card) => card.scrollIntoView({ block: 'center' }));
  await visit.hover();
  // The path stays away from the edges, where the hours would scroll and the week would change.
  const path = Array.from({ length: MOVES }, (_, index) => ({
    x: 700 + 450 * Math.sin(index / 9),
    y: 470 + 200 * Math.sin(index / 23),
  }));
  const from = await middleOf(visit);
  const drag = await measureDrag(page, from, path, () => page.getByTestId('drag-overlay').waitFor());
  return dragFigures('Dragging a visit among 150', drag, await measureDrag(await openBareWeek(page), from, path));
}
