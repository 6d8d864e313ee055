import { buffer } from 'node:stream/consumers';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { accessibilityFaults } from '../support/accessibility';
import { useCorvia } from '../support/corvia';
import { button } from '../support/gestures';
import { holdNext, untilDrawn } from '../support/heldBack';
import { editorPath, openAndRename } from '../support/steps/planogramEditor';

const corvia = useCorvia();

const stored = () => corvia.office.records.find('planogram2', '1,5001');

test('a failed save keeps everything and says so, and the next one succeeds', async () => {
  const { editor, choose } = await openAndRename(corvia, 'Rayon du soir');
  corvia.office.fail(/POST .*full-content/, { status: 500, times: 1 });
  await choose('Sauvegarder');
  await editor.getByText("Le planogramme n'est pas sauvegardé").waitFor();
  await editor.getByRole('heading', { name: 'Rayon du soir' }).waitFor();

  await choose('Sauvegarder');
  await editor.getByText('sauvegardé avec succès').waitFor();
  expect(stored()?.content).toContain('Rayon du soir');
});

test('a user who saves on leaving stays with his changes when that fails, and leaves when it succeeds', async () => {
  const { page, editor, question } = await openAndRename(corvia, 'Rayon de nuit');
  const saveAndLeave = async () => {
    await editor.getByRole('button', { name: 'Retour' }).click();
    await question.getByRole('button', { name: 'Sauvegarder', exact: true }).click();
  };
  corvia.office.fail(/POST .*full-content/, { status: 500, times: 1 });
  await saveAndLeave();
  await editor.getByText("Le planogramme n'est pas sauvegardé").waitFor();
  await editor.getByRole('heading', { name: 'Rayon de nuit' }).waitFor();

  await saveAndLeave();
  await page.getByTestId('home-screen').waitFor();
  expect(stored()?.content).toContain('Rayon de nuit');
});

test('a user who leaves during a validation stays when it fails, and leaves when it succeeds', async () => {
  const { page, editor, choose } = await openAndRename(corvia, 'Rayon du matin');
  await choose('Sauvegarder');
  await editor.getByText('sauvegardé avec succès').waitFor();
  const validateAndLeave = async () => {
    await choose('Valider');
    await editor.getByRole('dialog').getByRole('button', { name: 'Valider' }).click();
    await editor.getByRole('button', { name: 'Retour' }).click();
  };
  corvia.office.fail(/POST .*full-content/, { status: 500, times: 1 });
  const refusal = await holdNext(page, 'POST /v1.1/planogram2/1,5001/full-content');
  await validateAndLeave();
  await refusal.sent;
  await untilDrawn(page);
  expect(page.url()).toContain('/planogram/');
  refusal.letGo().catch(() => undefined);
  await editor.getByText("Le planogramme n'est pas sauvegardé").waitFor();

  await validateAndLeave();
  await page.getByTestId('home-screen').waitFor();
  expect(stored()?.status).toBe(2);
});

test('a planogram that does not arrive can be left', async () => {
  corvia.office.delay('planogram2/1,5001/full-content', 20_000);
  const page = await corvia.signIn();
  await page.goto(`${corvia.url}/planogram/1,5001`);
  const editor = page.frameLocator('iframe');
  await editor.getByRole('heading', { name: 'Chargement en cours...' }).waitFor();
  await editor.getByRole('button', { name: 'Retour' }).click();
  await page.getByTestId('home-screen').waitFor();
});

test.each([
  { problem: 'does not exist', id: '1,999999', says: 'Plan non trouvé en base' },
  { problem: 'has no readable id', id: 'abc', says: 'Plan non trouvé en base' },
  { problem: 'has unreadable content', id: '1,5002', says: 'Le planogramme ne peut pas être lu' },
])('a planogram that $problem ends the waiting and says so', async ({ id, says }) => {
  corvia.office.fail('planogram2/1,5002/full-content', { status: 200, body: '<planogram/>' });
  const path = await editorPath(corvia.url, 0);
  const page = await corvia.open(path.replace('1%2C0', encodeURIComponent(id)));
  await page.getByText(says).waitFor();
  await page.getByRole('heading', { name: 'Aucun planogramme chargé' }).waitFor();
  await expect.poll(() => page.getByRole('progressbar').count()).toBe(0);
});

test.each([
  { lost: 'its families', path: '**/v1.1/masses?*' },
  { lost: "its installation's settings", path: '**/v1.1/OTParam.BRS.json?*' },
])('a planogram that lacks $lost does not open, says why, and opens at the next try', async ({ path }) => {
  const page = await corvia.open('/icon.svg');
  await page.route(path, (route) => route.abort());
  await page.goto(corvia.url + (await editorPath(corvia.url, 5003)));
  await page.getByText('Le planogramme ne peut pas être lu : Pas de réponse du serveur').waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);
  await page.unrouteAll();
  await button(page, 'Réessayer').click();
  await page.getByText('Brouillon').waitFor();
});

test('the width of a mass can be set on a phone held sideways', async () => {
  const page = await corvia.open(await editorPath(corvia.url, 5003), { viewport: { width: 740, height: 300 } });
  await page.locator('#merch-zone-gondola1-shelf2 + g rect').click();
  const width = page.getByRole('slider', { name: 'Allocation' });
  const before = Number(await width.getAttribute('aria-valuenow'));
  await button(page, 'Allocation -').click();
  expect(Number(await width.getAttribute('aria-valuenow'))).toBe(before - 1);
});

/** Colours of a picture at points given in pixels. */
const coloursAt = (page: Page, base64: string, points: [number, number][]) =>
  page.evaluate(
    async ([picture, wanted]) => {
      const image = new Image();
      image.src = `data:image/jpeg;base64,${picture}`;
      await image.decode();
      const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d');
      canvas?.drawImage(image, 0, 0);
      return wanted.map(([x, y]) => Array.from(canvas?.getImageData(x, y, 1, 1).data.slice(0, 3) ?? []));
    },
    [base64, points] as const,
  );

test('the exported picture shows the whole planogram in its own colours', async () => {
  const page = await corvia.open(await editorPath(corvia.url, 5002));
  await page.getByText('Validé').waitFor();
  await page.getByRole('button', { name: 'Actions' }).click();
  const download = page.waitForEvent('download');
  await page.getByRole('menuitem', { name: 'Export' }).click();
  const file = await download;
  expect(file.suggestedFilename()).toBe('Implantation de printemps.jpg');

  // The picture has one pixel for each millimetre, and a margin of 100. The points: a mass, and the empty ground.
  const picture = await buffer(await file.createReadStream());
  const [mass, ground] = await coloursAt(page, picture.toString('base64'), [
    [160, 160],
    [40, 40],
  ]);
  expect(await page.locator('#minimapSvg rect:has(+ text)').first().getAttribute('fill')).toBe(`rgb(${mass})`);
  expect(ground).toEqual([255, 255, 255]);
});
