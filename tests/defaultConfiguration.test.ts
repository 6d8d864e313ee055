import { expect, test } from 'vitest';
import { useCorvia } from './support/corvia';
import { follow } from './support/gestures';
import { untilSettled } from './support/patience';

const corvia = useCorvia();

/** The screens, each with a text that shows once it is filled, and the `names` that only modules off by default add. */
const screens = [
  {
    path: '/',
    filled: 'non validées',
    names: ['Messages', 'Envoyer un message', 'Actualités', 'Notifications', 'KPI secteur'],
  },
  { path: '/customers', filled: 'Abaire Primeurs', names: ['Créer un prospect', 'Couverture de visites'] },
  {
    path: '/customer/1001',
    filled: 'Demander la clé au rayon.',
    names: ['Promotions', 'Planogrammes', 'Revue Client', 'Analyse CA', 'Strates'],
  },
  { path: '/customer-interaction/1,8012', filled: 'Visite courante', names: ['Promotions', 'Planogrammes'] },
];

const requestsOfModules = ['/message', 'OTParam.Novu', '/inbox-service', '/planogram', '/mko-contract'];

/** Signs in and opens all `screens`. Returns the module names that they show, and the module requests they sent. */
async function tracesOfModules() {
  const earlier = corvia.office.requests.length;
  const page = await corvia.signIn();
  const shown: string[][] = [];
  for (const { path, filled, names } of screens) {
    if (path !== '/') await follow(page, path);
    await page.getByText(filled).first().waitFor();
    await untilSettled(page);
    const outline = await page.locator('body').ariaSnapshot();
    shown.push(names.filter((name) => outline.includes(`"${name}`)));
  }
  await page.close();
  const paths = corvia.office.requests.slice(earlier).map(({ path }) => path);
  return { shown, asked: requestsOfModules.filter((piece) => paths.some((path) => path.includes(piece))) };
}

test('modules that are off by default show nothing and ask for nothing', async () => {
  // The sample's configuration has the modules on, which proves that their traces can be found.
  expect(await tracesOfModules()).toEqual({
    shown: screens.map(({ names }) => names),
    asked: requestsOfModules,
  });

  corvia.office.fail('OTParam.corvia.json', { status: 200, body: {} });
  expect(await tracesOfModules()).toEqual({ shown: screens.map(() => []), asked: [] });
});
