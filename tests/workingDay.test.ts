import { buffer } from 'node:stream/consumers';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { weekDay } from '../back-office/sample/days';
import { useCorvia } from './support/corvia';
import { button } from './support/gestures';
import { shiftClock } from './support/journeyClock';
import { posted } from './support/office';
import { pointAt, weekOf } from './support/steps/agenda';
import { claimsSaying, smallPhoto } from './support/steps/claims';
import { addRecipient, editor } from './support/steps/messages';
import { backButton, plus, SHORTBREAD, storedLines } from './support/steps/orders';
import { filePhoto } from './support/steps/photos';
import { question } from './support/steps/questionnaires';
import { stepper, storedLines as storedCheckLines, tableRow, untilTableShows } from './support/steps/storeChecks';
import { customerLink, heldVisit } from './support/steps/visits';
import { submitSignIn } from './support/submitSignIn';
import { installedTablet } from './support/tabletApp';

const corvia = useCorvia({ insideHost: true });

const UPRIGHT = { width: 800, height: 1280 };
/** The tablet's clock shows next Monday morning: the same working day, whenever the journey runs. */
const TODAY = weekDay(7);
const SHOP = "L'Épicerie Noël & Fils";
const CLAIM = 'Trois colis percés, facturés entiers';
const PLANOGRAM = 'Biscuits, après réimplantation';
const REPORT = 'Rayon réimplanté ; le gérant veut l’îlot à Pâques.';

const dialog = (page: Page, name?: string) => page.getByRole('dialog', { name });
const linkTo = (page: Page, path: string) => page.locator(`a[href$="${path}"]:visible`).first();
const pathOf = (page: Page) => new URL(page.url()).pathname;
const idIn = (path: string) => decodeURIComponent(path.split('/').at(-1) ?? '');
const onVisit = (page: Page) => page.getByTestId('visit-info').waitFor();

async function pick(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).tap();
  await page.getByRole('option', { name: option }).tap();
  await page.getByRole('listbox').waitFor({ state: 'detached' });
}

async function signIn() {
  const page = await corvia.open('/', { ...installedTablet(corvia), viewport: UPRIGHT, hasTouch: true });
  await page.addInitScript(shiftClock, Date.parse(`${TODAY}T08:00:00`) - Date.now());
  await page.reload();
  await submitSignIn(page);
  await page.getByTestId('agenda-of-day').getByText('09:00 - 10:00').waitFor();
  return page;
}

async function readNews(page: Page) {
  await page.getByRole('button', { name: /Afficher tout.*Actualités/ }).tap();
  await page.waitForURL(/newsfeed/);
  await page.getByTestId('home-screen').waitFor({ state: 'detached' });
  await page.getByRole('article').first().waitFor();
  await backButton(page).tap();
}

async function planVisit(page: Page) {
  await page.getByTestId('agenda-menu-button').tap();
  await weekOf(page, TODAY);
  await page.getByTestId('week-skeleton').waitFor({ state: 'detached' });
  const { x, y } = await pointAt(page, TODAY, 14.2);
  await page.touchscreen.tap(x, y);
  await page.getByText('Choisissez un client').tap();
  await page.getByPlaceholder('Rechercher').last().fill('Noël & Fils');
  await page.getByText(SHOP).last().tap();
  await button(page, 'Créer la visite').tap();
  await dialog(page, 'Création de Visite').waitFor({ state: 'detached' });
}

async function startVisit(page: Page) {
  await page.locator(`[data-day="${TODAY}"]`).getByRole('button', { name: SHOP }).last().tap();
  await page.getByRole('link', { name: 'Fiche visite' }).tap();
  await button(page, 'Visiter le client').tap();
  await page.getByTestId('visit-info').getByText('Visité par').waitFor();
  return idIn(pathOf(page));
}

async function takePicture(page: Page) {
  const preview = dialog(page, 'Joindre un média');
  await page.locator('#media-gallery:enabled').setInputFiles(await smallPhoto(page));
  await filePhoto(page, 'Concurrence');
  await preview.getByPlaceholder('Commentaire').fill('Leur îlot à l’entrée');
  await button(preview, 'Insérer').tap();
  const tile = page.locator('a[href*="/media/"]');
  const widthShown = () => tile.locator('img').evaluate((image: HTMLImageElement) => image.naturalWidth);
  await tile.scrollIntoViewIfNeeded();
  await expect.poll(widthShown).toBeGreaterThan(0);
  return String(await tile.getAttribute('href'));
}

async function answerQuestions(page: Page) {
  await page.getByRole('link', { name: 'Contrôle du rayon' }).tap();
  await question(page, 'response,11').locator('input').fill('4');
  await question(page, 'response,19').getByText('Non').tap();
  await button(page, 'Terminer').tap();
  await page.getByRole('link', { name: 'Sécurité des aliments' }).tap();
  await button(page, 'Commencer').tap();
  await question(page, 'dates').getByText('Oui').tap();
  await button(page, 'Terminer').tap();
  await onVisit(page);
}

async function checkShelf(page: Page) {
  await button(page, 'Ajouter un relevé').tap();
  await dialog(page).getByRole('button', { name: 'Créer' }).tap();
  await untilTableShows(page);
  const path = pathOf(page);
  await stepper(tableRow(page, 1), 'Facing').plus.tap();
  await tableRow(page, 1).getByRole('textbox', { name: 'Prix' }).pressSequentially('349');
  await button(page, 'Valider').tap();
  await button(dialog(page, 'Terminer le relevé'), 'Valider').tap();
  await onVisit(page);
  expect(storedCheckLines(corvia, idIn(path))[0]).toMatchObject({ value1: 1, value4: 3.49 });
  return path;
}

/** Orders too little for free delivery, about which the server asks a question. */
async function takeOrder(page: Page) {
  await button(page, 'Créer une commande').tap();
  await pick(page, 'Modèle de commande', 'Commande directe');
  await button(dialog(page), 'Valider').tap();
  await plus(page, SHORTBREAD).tap();
  const path = pathOf(page);
  await button(page, /^Panier/).tap();
  await button(page, 'Finaliser').tap();
  await button(page, 'Valider').tap();
  await button(dialog(page, 'Terminer la commande'), 'Valider').tap();
  await dialog(page, 'Question').getByText('Valider quand même').waitFor();
  await button(dialog(page, 'Question'), 'Oui').tap();
  await page.getByText('La commande a bien été validée').waitFor();
  await backButton(page).tap();
  await onVisit(page);
  expect(storedLines(corvia, idIn(path))).toMatchObject([[{ 'prdcs-code': 'BV10000C', 'ordered-qty': 6 }]]);
  return path;
}

async function saveInvoice(page: Page) {
  await page.getByRole('button', { name: "Plus d'actions : FA-0101" }).tap();
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('menuitem', { name: 'Télécharger le PDF' }).tap(),
  ]);
  expect(file.suggestedFilename()).toBe('Facture FA-0101.pdf');
  // Downloaded through the tablet app: the page's own download would have a "blob:" address.
  expect(file.url()).toMatch(/^data:/);
  expect(String(await buffer(await file.createReadStream()))).toMatch(/^%PDF.*Facture FA-0101/s);
}

async function fileClaim(page: Page) {
  await button(page, 'Créer une réclamation').tap();
  await page.getByRole('textbox', { name: 'Description' }).fill(CLAIM);
  await page.getByRole('button', { name: 'Choisissez une facture' }).tap();
  await page.getByRole('button', { name: /^(?!Plus).*FA-0101/ }).tap();
  await button(page, 'Créer').tap();
  await page.getByRole('heading', { name: 'Détails' }).waitFor();
  const path = pathOf(page);
  await page.getByRole('link', { name: 'FA-0101' }).tap();
  await page.getByText('Quantité facturée').first().waitFor();
  await backButton(page).tap();
  await page.getByRole('heading', { name: 'Détails' }).waitFor();
  await backButton(page).tap();
  await onVisit(page);
  expect(claimsSaying(corvia, CLAIM)).toMatchObject([{ 'lit-invoice-ref': 'FA-0101' }]);
  return path;
}

async function joinPromotion(page: Page) {
  await button(page, 'Découvrir : Printemps gourmand').tap();
  await page.getByText('conditions.v2').first().tap();
  await page.getByRole('img', { name: 'Page 1' }).locator('canvas').waitFor();
  await button(page, 'Fermer').first().tap();
  await pick(page, 'Action', 'Îlot central');
  await button(page, "S'inscrire").tap();
  await stepper(page, 'Quantité négociée').plus.first().tap();
  const id = idIn(pathOf(page));
  await button(page, "Valider l'inscription").tap();
  await onVisit(page);
  expect(corvia.office.records.find('mko-contract', id)).toMatchObject({ status: 1, 'cmr-uid': 1001 });
}

async function changePlanogram(page: Page) {
  const brisel = page.frameLocator('iframe');
  const tap = (name: string) => brisel.getByRole('button', { name }).tap();
  const choose = async (name: string) => {
    await tap('Actions');
    await brisel.getByRole('menuitem', { name }).tap();
  };
  await linkTo(page, '/planogram/1,5001').tap();
  await brisel.getByText('Brouillon').waitFor();
  await choose('Modifier');
  // Closes the message that one of the planogram's families no longer exists.
  await brisel.getByRole('dialog').getByRole('button', { name: 'Valider' }).tap();
  await tap('Planogramme');
  await brisel.getByLabel('Titre').fill(PLANOGRAM);
  await tap('Appliquer');
  await choose('Sauvegarder');
  await brisel.getByText('sauvegardé avec succès').waitFor();
  await tap('Retour');
  await page.getByRole('link', { name: PLANOGRAM }).waitFor();
}

async function reportAndValidate(page: Page) {
  await page.getByTestId('visit-report').getByRole('textbox').fill(REPORT);
  await button(page, 'Enregistrer').tap();
  await page.getByTestId('visit-report').getByRole('button', { name: 'Modifier' }).waitFor();
  await button(page, 'Valider la visite').tap();
  await button(dialog(page, 'Confirmer la validation'), 'Confirmer').tap();
  await button(page, 'Visite validée').waitFor();
}

async function findOnSheet(page: Page, paths: string[]) {
  await customerLink(page).tap();
  await page.getByTestId('note-summary').getByText(REPORT).waitFor();
  await page.getByRole('link', { name: PLANOGRAM }).waitFor();
  for (const path of paths) await linkTo(page, path).waitFor();
  expect(await button(page, 'Découvrir : Printemps gourmand').count()).toBe(0);
  await backButton(page).tap();
  await onVisit(page);
  await backButton(page).tap();
}

async function findAtHome(page: Page) {
  await page.getByTestId('home-menu-button').tap();
  const visit = page.getByTestId('agenda-of-day').getByRole('button').filter({ hasText: '14:00 - 15:00' });
  await visit.getByText('Réalisé, à transmettre').waitFor();
  await button(page, /^Réclamations \d+ en cours/).tap();
  await page.getByText(CLAIM).waitFor();
  await button(page, 'Retour').tap();
}

async function writeMail(page: Page) {
  await page.getByTestId('message-menu-button').tap();
  await button(page, 'Nouveau message').tap();
  await addRecipient(page, 'jerome cha', 'Jérôme Chabert');
  await page.getByLabel('Objet').fill('Îlot chez Noël');
  await editor(page).fill('C’est signé.');
  await page.locator('#attachment-input-file').setInputFiles(await smallPhoto(page));
  await button(page, 'Envoyer').tap();
  await page.getByText('Message envoyé').waitFor();
  await page.getByRole('tab', { name: 'Envoyés' }).tap();
  await page.getByRole('button', { name: /Îlot chez Noël/ }).waitFor();
  expect(posted(corvia, '/message')).toMatchObject([{ text: '<p>C’est signé.</p>' }]);
}

async function synchronise(page: Page) {
  await page.getByTestId('home-menu-button').tap();
  await page.getByRole('link', { name: 'Synchroniser' }).tap();
  await page.getByText('Synchronisation terminée avec succès').waitFor();
  await button(page, 'Ok').tap();
  await page.getByTestId('agenda-of-day').getByText('Réalisé, à transmettre').waitFor();
}

test('a whole working day goes by touch through the tablet app, and ends synchronised', async () => {
  const page = await signIn();
  // The host's stand-in posts with `fetch`. On a real tablet, a POST that the page sends itself would lose its body.
  const pastTheHost: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.resourceType() === 'xhr') pastTheHost.push(request.url());
  });

  await readNews(page);
  await planVisit(page);
  const visit = await startVisit(page);
  const picture = await takePicture(page);
  await answerQuestions(page);
  const check = await checkShelf(page);
  const order = await takeOrder(page);
  await saveInvoice(page);
  const claim = await fileClaim(page);
  await joinPromotion(page);
  await changePlanogram(page);
  await reportAndValidate(page);
  await findOnSheet(page, [picture, check, order, claim]);
  await findAtHome(page);
  await writeMail(page);
  await synchronise(page);

  expect(heldVisit(corvia, visit)).toMatchObject({ 'cll-date': TODAY, 'cll-status': 2, 'cll-note': REPORT });
  expect(pastTheHost).toEqual([]);
});
