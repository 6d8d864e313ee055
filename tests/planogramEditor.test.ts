import { buffer } from 'node:stream/consumers';
import type { Page } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import { useCorvia } from './support/corvia';
import { editorPath } from './support/planogramEditor';

const corvia = useCorvia();
afterEach(() => corvia.office.restore());

/** A page that shows the editor as Corvia does: it gives new tokens, and notes what it is told. */
const host = (editor: string) => `<!doctype html><title>Host</title>
<iframe style="position: fixed; inset: 0; width: 100%; height: 100%; border: 0" src="${editor}&show-back-button=1"></iframe>
<script>
  window.answers = [];
  window.tell = (message) => frames[0].postMessage(message, location.origin);
  addEventListener('message', async ({ data }) => {
    if (data.name === 'quitOk') answers.push(data.success);
    if (data.name === 'backButtonClicked') tell({ name: 'checkQuit' });
    if (data.name !== 'invalidToken') return;
    const body = new URLSearchParams({ grant_type: 'password', username: 'demo', password: 'corvia' });
    const { access_token: token } = await (await fetch('/v1.1/token?format=json', { method: 'POST', body })).json();
    tell({ name: 'newToken', token });
  });
</script>`;

const stored = () => corvia.office.records.find('planogram2', '1,5001');

async function openHost() {
  const page = await corvia.open('/icon.svg');
  const body = host((await editorPath(corvia.url, 5001)).replaceAll('&', '&amp;'));
  await page.route('**/host.html', (route) => route.fulfill({ contentType: 'text/html', body }));
  await page.goto(`${corvia.url}/host.html`);
  return {
    page,
    editor: page.frameLocator('iframe'),
    /** What the host was told about leaving, after the time in which a second question could come. */
    answers: async () => {
      await page.waitForTimeout(1200);
      return page.evaluate('answers');
    },
  };
}

async function openInHost() {
  const opened = await openHost();
  const { editor } = opened;
  await editor.getByText('Brouillon').waitFor();
  // Told when a family has left the catalogue.
  const update = editor.getByRole('dialog').getByRole('button', { name: 'Valider' });
  if (await update.isVisible()) await update.click();
  await editor.getByRole('dialog').waitFor({ state: 'detached' });

  return {
    ...opened,
    rename: async (title: string) => {
      await editor.getByRole('button', { name: 'Planogramme' }).click();
      await editor.getByLabel('Titre').fill(title);
      await editor.getByRole('button', { name: 'Appliquer' }).click();
      await editor.getByRole('heading', { name: title }).waitFor();
    },
    choose: async (action: string) => {
      await editor.getByRole('button', { name: 'Actions' }).click();
      await editor.getByRole('menuitem', { name: action }).click();
    },
  };
}

test('a refused token is renewed without losing an edit', async () => {
  const { editor, rename, choose } = await openInHost();
  await rename('Rayon du matin');
  corvia.office.endTokens();
  await choose('Sauvegarder');
  await editor.getByText('sauvegardé avec succès').waitFor();
  expect(stored()?.name).toBe('Rayon du matin');
});

test('a failed save keeps everything and says so, and the next one succeeds', async () => {
  const { editor, rename, choose } = await openInHost();
  await rename('Rayon du soir');
  corvia.office.fail(/POST .*full-content/, { status: 500, times: 1 });
  await choose('Sauvegarder');
  await editor.getByText("Le planogramme n'est pas sauvegardé").waitFor();
  await editor.getByRole('heading', { name: 'Rayon du soir' }).waitFor();

  await choose('Sauvegarder');
  await editor.getByText('sauvegardé avec succès').waitFor();
  expect(stored()?.content).toContain('Rayon du soir');
});

test('leaving with unsaved changes asks once, however the user leaves', async () => {
  const { page, editor, rename, answers } = await openInHost();
  const back = () => editor.getByRole('button', { name: 'Retour' }).click();
  await back();
  expect(await answers()).toEqual([true]);

  await rename('Rayon de nuit');
  await back();
  await editor.getByRole('dialog').getByRole('button', { name: 'Fermer' }).click();
  expect(await answers()).toEqual([true, false]);

  corvia.office.fail(/POST .*full-content/, { status: 500, times: 1 });
  await back();
  const save = editor.getByRole('dialog').getByRole('button', { name: 'Sauvegarder', exact: true });
  await save.click();
  expect(await answers()).toEqual([true, false, false]);

  // The tablet's own back key: the host asks by itself.
  await page.evaluate("tell({ name: 'checkQuit' })");
  await save.click();
  expect(await answers()).toEqual([true, false, false, true]);
  expect(stored()?.content).toContain('Rayon de nuit');
});

test('a planogram that does not arrive can be left', async () => {
  corvia.office.delay('planogram2/1,5001/full-content', 5000);
  const { editor, answers } = await openHost();
  await editor.getByRole('heading', { name: 'Chargement en cours...' }).waitFor();
  await editor.getByRole('button', { name: 'Retour' }).click();
  expect(await answers()).toEqual([true]);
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

  // One pixel for each millimetre, with a margin of 100: a mass, and the empty ground beside the gondolas.
  const picture = await buffer(await file.createReadStream());
  const [mass, ground] = await coloursAt(page, picture.toString('base64'), [
    [160, 160],
    [40, 40],
  ]);
  expect(await page.locator('#minimapSvg rect:has(+ text)').first().getAttribute('fill')).toBe(`rgb(${mass})`);
  expect(ground).toEqual([255, 255, 255]);
});
