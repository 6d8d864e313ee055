/*
 * Drives the visit sheet in a browser and compares what the page shows with what the back office
 * of the test holds. A test signs in, reaches a visit from the agenda, a customer's sheet or its
 * address, acts on it, and reads the stored record back with heldVisit. The tests share one
 * corvia, whose office can delay or refuse requests; such a rule has to be set before the step
 * that sends the request. A record changed by a step is read after the page has shown a sign that
 * the answer arrived, or it is polled.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { day } from '../../back-office/sample/days';
import { accessibilityFaults } from '../support/accessibility';
import { PHONE, useCorvia } from '../support/corvia';
import { follow, screenButton } from '../support/gestures';
import { heldBack } from '../support/heldBack';
import { untilSettled } from '../support/patience';
import { finger } from '../support/pointers';
import { middleOf, pointAt, slide } from '../support/steps/agenda';
import { question } from '../support/steps/questionnaires';
import { chooseInVisitMenu, copyOfVisit, customerLink, heldVisit, openVisit, showVisit } from '../support/steps/visits';

const corvia = useCorvia();

/**
 * These helpers return locators, which query the page again at each use, so they stay valid after
 * a navigation or a redraw. They do not wait by themselves: count() gives the number at that
 * instant, which is why a test first waits for some other sign before it counts zero.
 */
const report = (page: Page) => page.getByTestId('visit-report');
const field = (page: Page) => report(page).getByRole('textbox');
const info = (page: Page) => page.getByTestId('visit-info');
const confirmation = (page: Page) => page.getByRole('dialog', { name: 'Confirmer la validation' });
/**
 * The Modifier button stands for the saved state, where the text box has given way to plain text.
 * Waiting for it after Enregistrer keeps a test from looking at the report before the save is
 * answered.
 */
const isSaved = (page: Page) => report(page).getByRole('button', { name: 'Modifier' }).waitFor();

/**
 * Both sentences come in one message while a required questionnaire has not been validated; the
 * second comes alone once just the required questions inside a questionnaire are open.
 */
const OPEN_QUESTIONNAIRES = 'Vous devez valider tous les questionnaires obligatoires';
const OPEN_QUESTIONS = 'Merci de répondre aux questions obligatoires des enquêtes';

test('from the agenda a visit is started, reported, refused until all is answered, and validated', async () => {
  const page = await corvia.signIn();
  // The hour comes from the stored record, so the filter below follows the sample data: a start of
  // 09:00:00 gives 09 and looks for "09:00 - 09:45". This holds as long as the visit starts on the
  // hour and lasts 45 minutes.
  const hour = String(heldVisit(corvia, '1,8011')?.['cll-start-time']).slice(0, 2);
  const card = page
    .getByTestId('week-list')
    .getByRole('button')
    .filter({ hasText: `${hour}:00 - ${hour}:45` });
  // Another visit may have the same hours, so the customer's name narrows the match to one card.
  // The locator is used again at the end of the test, on the agenda reached by going back.
  const ownCard = card.filter({ hasText: 'Noël & Fils' });
  await page.getByTestId('agenda-menu-button').click();
  await screenButton(page, 'Liste').click();
  // Waits until the list has scrolled to today by itself, which would close a pop-up.
  const topOf = async (element: Locator) => (await element.boundingBox())?.y ?? Number.NaN;
  const list = page.getByTestId('week-list');
  const today = list.getByText("Aujourd'hui");
  // An element that is not drawn has no box, so its top is NaN. No comparison with NaN holds, and
  // the poll goes on until both boxes exist and lie less than 30 pixels apart.
  await expect.poll(async () => Math.abs((await topOf(today)) - (await topOf(list)))).toBeLessThan(30);
  await ownCard.click();
  await page.getByRole('link', { name: 'Fiche visite' }).click();
  await page.getByRole('dialog', { name: 'Souhaitez-vous démarrer cette visite?' }).getByText('Oui').click();
  await info(page).getByText('Visité par').waitFor();

  await page.getByTestId('previous-report').getByText('Vu Mme Perrin').waitFor();
  // The line break and the tags are there to be read back unchanged: if the page took the report
  // for markup, the b tags would be gone from innerText below.
  await field(page).fill('Rayon plein.\n<b>Rien</b> à signaler.');
  await screenButton(page, 'Enregistrer').click();
  await isSaved(page);
  expect(await report(page).locator('p').innerText()).toBe('Rayon plein.\n<b>Rien</b> à signaler.');
  await page.getByRole('link', { name: 'Sécurité des aliments' }).waitFor();
  expect(await accessibilityFaults(page)).toEqual([]);

  await screenButton(page, 'Valider la visite').click();
  await page.getByText(`${OPEN_QUESTIONNAIRES} ${OPEN_QUESTIONS}`).waitFor();
  await page.getByRole('link', { name: 'Sécurité des aliments' }).click();
  await screenButton(page, 'Commencer').click();
  await question(page, 'dates').getByText('Oui').click();
  await screenButton(page, 'Terminer').click();
  await screenButton(page, 'Valider la visite').click();
  // The exact match matters: a plain text match looks for a part of the text, and would also
  // accept the first refusal, which ends with this same sentence.
  await page.getByText(OPEN_QUESTIONS, { exact: true }).waitFor();
  expect(await confirmation(page).count()).toBe(0);
  await page.getByRole('link', { name: 'Contrôle du rayon' }).click();
  await question(page, 'response,11').locator('input').fill('4');
  await question(page, 'response,19').getByText('Non').click();
  await screenButton(page, 'Terminer').click();

  await screenButton(page, 'Valider la visite').click();
  await confirmation(page).getByText('Confirmer', { exact: true }).click();
  await screenButton(page, 'Visite validée').waitFor();
  // The stored status is 2 after validation, while a visit that has merely been started holds 1,
  // as a later test checks.
  expect(heldVisit(corvia, '1,8011')).toMatchObject({ 'cll-status': 2, 'cll-note': expect.stringMatching(/^Rayon/) });

  await customerLink(page).click();
  await page.getByTestId('note-summary').getByText('Rayon plein.').waitFor();
  // The first step back returns from the customer to the visit, the second to the agenda. The
  // questionnaires opened in between must therefore leave no entry of their own in the history.
  await page.goBack();
  await screenButton(page, 'Visite validée').waitFor();
  await page.goBack();
  await ownCard.filter({ hasText: 'Réalisé, à transmettre' }).getByText('Rayon plein.').waitFor();
});

test('on a phone a report outlives a lost connection and a look elsewhere, and is sent later', async () => {
  const id = copyOfVisit(corvia, '1,8014');
  const page = await corvia.signIn('demo', { viewport: PHONE, hasTouch: true });
  await follow(page, '/customer/1011');
  await page.getByTestId('next-visit').waitFor();
  await showVisit(page, id);
  const tops = [info(page), report(page), page.getByRole('heading', { name: 'Contacts' })].map(middleOf);
  const [infoAt, reportAt, restAt] = (await Promise.all(tops)).map(({ y }) => y);
  // Sorting the three heights must change nothing, which proves that information, report and
  // contacts follow one another down the screen. Heights of 100, 300 and 700 pass; 300, 100 and
  // 700 would be sorted differently and fail. The zero defaults serve the type checker, for which
  // an array element may be undefined.
  expect([infoAt, reportAt, restAt].toSorted((one = 0, other = 0) => one - other)).toEqual([infoAt, reportAt, restAt]);

  await field(page).fill('Le gérant est absent.');
  await page.context().setOffline(true);
  await screenButton(page, 'Enregistrer').tap();
  // More than one alert text can match, and waitFor refuses a locator with several matches, hence
  // first().
  await page
    .getByRole('alert')
    .getByText(/réponse|répond/)
    .first()
    .waitFor();
  // Leaves the visit while offline and comes back. The error about the previous visit shows that
  // the sheet has tried to load its data again, so the text found in the field was kept outside
  // the screen that was left.
  await customerLink(page).tap();
  await page.getByText("Impossible d'ouvrir la fiche client").waitFor();
  await page.goBack();
  await page.getByText('Impossible de lire la visite précédente').waitFor();
  expect(await field(page).inputValue()).toBe('Le gérant est absent.');

  await page.context().setOffline(false);
  await screenButton(page, 'Enregistrer').tap();
  await isSaved(page);
  expect(heldVisit(corvia, id)?.['cll-note']).toBe('Le gérant est absent.');
});

test('starting a visit and copying the previous report both keep the report that is being saved, until it is deleted', async () => {
  // The third argument sets fields on the copy. Visit 1,8015 itself is opened further down with
  // its steps disabled; with these values the copy can be started and reported on.
  const id = copyOfVisit(corvia, '1,8015', { 'usr-uid': 101, 'cmr-uid': 1001, 'cll-date': day(40) });
  const page = await openVisit(corvia, id);
  const slowLine = heldBack();
  // Holds the answer to any save of this visit until letGo, so that the copy and the start below
  // are asked for while the first save is still pending.
  corvia.office.delay(`POST /v1.1/customer-interaction/${id}`, slowLine.until);
  await field(page).fill('Premier mot');
  await screenButton(page, 'Enregistrer').click();
  await screenButton(page, "Plus d'actions : Visite précédente").click();
  await page.getByRole('menuitem', { name: 'Recopier le commentaire précédent' }).click();
  await screenButton(page, 'Visiter le client').click();
  slowLine.letGo();
  await info(page).getByText('Visité par').waitFor();
  await report(page).getByText('Vu Mme Perrin').waitFor();
  // Three changes were pending together, and the record must show them all: the start, the typed
  // words, and the copied report on the next line. A step that sent the note as it was read at the
  // beginning would wipe out "Premier mot".
  expect(heldVisit(corvia, id)).toMatchObject({
    'cll-status': 1,
    'cll-note': expect.stringMatching(/^Premier mot\nVu Mme Perrin/),
  });

  await report(page).getByRole('button', { name: 'Supprimer' }).click();
  await page
    .getByRole('dialog', { name: 'Supprimer ce commentaire' })
    .getByRole('button', { name: 'Supprimer' })
    .click();
  await field(page).waitFor();
  expect(heldVisit(corvia, id)?.['cll-note']).toBe('');
});

test('the previous report is copied once though the user asks twice on a slow line', async () => {
  const id = copyOfVisit(corvia, '1,8015', { 'usr-uid': 101, 'cmr-uid': 1001, 'cll-date': day(40) });
  const page = await openVisit(corvia, id);
  const slowLine = heldBack();
  corvia.office.delay(`POST /v1.1/customer-interaction/${id}`, slowLine.until);
  const copy = async () => {
    await screenButton(page, "Plus d'actions : Visite précédente").click();
    await page.getByRole('menuitem', { name: 'Recopier le commentaire précédent' }).click();
  };
  await copy();
  await copy();
  slowLine.letGo();
  await isSaved(page);
  // The first save is enough for isSaved. A second copy could still be on its way then, so the
  // count waits until the page is at rest.
  await untilSettled(page);
  // With the g flag, match returns all occurrences, so a report copied twice gives a length of 2.
  // Without any occurrence it returns null, which fails as well.
  expect(String(heldVisit(corvia, id)?.['cll-note']).match(/Vu Mme Perrin/g)).toHaveLength(1);
});

test('a validation sends the typed report first but not an emptied one, and asks for no confirmation while anything cannot be read', async () => {
  const id = copyOfVisit(corvia, '1,8014');
  const page = await corvia.signIn();
  // The rules with times: 1 are used up by one request, so the retry below succeeds. The 409 on
  // questionnaires of type 2 has no limit and lasts until restore().
  corvia.office.fail('GET /v1.1/customer/1011', { status: 404, times: 1 });
  corvia.office.fail(/questionnaire\?.*type=2/, { status: 409 });
  corvia.office.fail('POST /v1.1/customer-interaction', { status: 400, times: 1 });
  await follow(page, `/customer-interaction/${id}`);
  const missingCustomer = page.getByRole('alert').filter({ hasText: "Impossible d'ouvrir la fiche client" });
  await missingCustomer.getByRole('button', { name: 'Réessayer' }).click();

  const toast = page.locator('.MuiSnackbar-root');
  await field(page).fill('Jamais enregistré');
  await screenButton(page, 'Valider la visite').click();
  // The first attempt stops at saving the report, which is refused with 400, and the text stays in
  // the field. The second gets past the save and stops at the questionnaires with 409, before any
  // confirmation is shown.
  await toast.getByText('400').waitFor();
  expect(await field(page).inputValue()).toBe('Jamais enregistré');
  await screenButton(page, 'Valider la visite').click();
  await toast.getByText('409').waitFor();
  expect(await confirmation(page).count()).toBe(0);

  corvia.office.restore();
  await screenButton(page, 'Valider la visite').click();
  await confirmation(page).getByText('Annuler', { exact: true }).click();
  await report(page).getByRole('button', { name: 'Modifier' }).click();
  await field(page).fill('');
  await screenButton(page, 'Valider la visite').click();
  await confirmation(page).getByText('Confirmer', { exact: true }).click();
  await screenButton(page, 'Visite validée').waitFor();
  // The field was emptied before the last validation, yet the stored note is still the text saved
  // by the second attempt: an empty field is not sent.
  expect(heldVisit(corvia, id)).toMatchObject({ 'cll-status': 2, 'cll-note': 'Jamais enregistré' });
});

test('a visit is moved and lengthened by finger, then deleted: the sheet behind follows, with its report', async () => {
  const times = { 'cll-date': day(41), 'cll-start-time': '09:05:00', 'cll-end-time': '10:05:00' };
  const id = copyOfVisit(corvia, '1,8016', { ...times, 'cmr-uid': 1011, 'cll-note': 'À préparer' });
  const page = await corvia.signIn('demo', { hasTouch: true });
  const note = page.getByTestId('note-summary').filter({ hasText: 'À préparer' });
  await follow(page, '/customer/1011');
  await note.waitFor();
  await showVisit(page, id);
  await chooseInVisitMenu(page, 'Modifier la visite');

  const pointer = await finger(page);
  const edited = page.getByTestId('edited-event');
  // The visit lasts one hour and is held by its middle, so dropping it at 11.5, which is 11:30,
  // makes it run from 11:00 to 12:00. Pulling the bottom edge to 12.5 then moves the end alone, to
  // 12:30.
  await slide(pointer, await middleOf(edited), await pointAt(page, day(41), 11.5));
  await pointer.up();
  await edited.getByText('11:00 - 12:00').waitFor();
  await slide(pointer, await middleOf(edited.locator('[data-anchor-role=bottom]')), await pointAt(page, day(41), 12.5));
  await pointer.up();
  await edited.getByText('11:00 - 12:30').waitFor();
  await screenButton(page, 'Jour suivant').click();
  await page.getByRole('switch', { name: 'Visite importante' }).check();
  await page.getByRole('combobox', { name: 'Type' }).click();
  await page.getByRole('option', { name: /Téléphon/ }).click();
  await screenButton(page, 'Enregistrer').click();

  await info(page).getByText('11:00 - 12:30').waitFor();
  // The body that was sent is checked, because it must carry the note too, although the edit
  // screen never touched it. The date is day 42: the drag stayed on day 41 and Jour suivant added
  // one.
  const posted = corvia.office.requests.findLast(({ method }) => method === 'POST');
  expect(JSON.parse(posted?.body ?? '').resource).toMatchObject({
    'cll-date': day(42),
    'cll-start-time': '11:00:00',
    'cll-end-time': '12:30:00',
    'cll-type': 1,
    'cll-important': 1,
    'cll-note': 'À préparer',
  });
  await page.goBack();
  // The sheet writes dates as day/month/year, so the parts of the year-month-day text are
  // reversed.
  await note.getByText(day(42).split('-').reverse().join('/')).waitFor();

  await showVisit(page, id);
  corvia.office.fail('/delete', { status: 409, times: 1 });
  // The refusal applies once: the first round gets the error message and leaves the visit in
  // place, the second deletes it.
  for (const told of ['Impossible de supprimer la visite', 'La visite a bien été supprimée']) {
    await chooseInVisitMenu(page, 'Supprimer');
    await page.getByRole('dialog').getByRole('button', { name: 'Supprimer' }).click();
    await page.getByText(told).waitFor();
  }
  await page.getByTestId('next-visit').getByText('Aucune visite prévue').waitFor();
  expect([await note.count(), heldVisit(corvia, id)]).toEqual([0, undefined]);
});

test('a colleague’s visit is only looked at, a validated one takes nothing more, an unknown one leads home', async () => {
  const page = await openVisit(corvia, '1,8015');
  // The link shows that the sheet has loaded. Without this wait, the zero counts below could be
  // taken on a page that is still empty.
  await page.getByRole('link', { name: 'Contrôle du rayon' }).waitFor();
  for (const step of ['Visiter le client', 'Valider la visite'])
    expect(await screenButton(page, step).isDisabled()).toBe(true);
  expect([await page.getByRole('dialog').count(), await field(page).count()]).toEqual([0, 0]);

  await showVisit(page, '1,8013');
  await report(page).getByText('Inventaire en cours').waitFor();
  const adding = page.getByRole('button', { name: /^(Ajouter|Créer) un/ });
  const disabled = () => adding.evaluateAll((all: HTMLButtonElement[]) => all.map((one) => one.disabled));
  await screenButton(page, 'Ajouter un média').waitFor();
  // A set reduces any number of buttons to their distinct states, so one enabled button adds false
  // and fails. It also fails when no button is found, since an empty set differs from one holding
  // true.
  expect(new Set(await disabled())).toEqual(new Set([true]));
  expect(await report(page).getByRole('button').count()).toBe(0);
  await screenButton(page, 'Afficher tout: Contacts').click();
  await page.getByText('Liste des contacts').waitFor();
  expect(await disabled()).toEqual([true]);

  await follow(page, '/customer-interaction/1,99999');
  await page.getByText("Impossible d'ouvrir la visite").waitFor();
  await page.getByTestId('home-screen').waitFor();
});

test('the edit screen comes back from the service page as it was filled in', async () => {
  const id = copyOfVisit(corvia, '1,8016', { 'cll-date': day(43), 'cmr-uid': 1011 });
  const page = await openVisit(corvia, id);
  await chooseInVisitMenu(page, 'Modifier la visite');
  await screenButton(page, 'Jour suivant').click();
  corvia.office.fail('POST /v1.1/customer-interaction', { status: 503, times: 1 });
  await screenButton(page, 'Enregistrer').click();
  await screenButton(page, 'Réessayer').click();
  await screenButton(page, 'Enregistrer').click();
  // No sign on the page is awaited after the second save, so the record is polled. Day 44 is the
  // copy's day 43 plus the one step made before the outage; a form reset by the service page would
  // store day 43 again.
  await expect.poll(() => heldVisit(corvia, id)?.['cll-date']).toBe(day(44));
});
