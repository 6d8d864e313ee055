import { expect, test } from 'vitest';
import { day } from '../../back-office/sample/days';
import { useCorvia } from '../support/corvia';
import { button } from '../support/gestures';
import { backButton, quantityOf, SHORTBREAD, startOrder, storedLines, typeQuantity } from '../support/steps/orders';
import { installedTablet } from '../support/tabletApp';

const corvia = useCorvia({ insideHost: true });

test('in the native app goods off the market are taken back, and a prompt completes the save on leaving', async () => {
  Object.assign(corvia.office.records.wanted('product', 'BV10000'), { 'end-date': day(-1) });
  const page = await corvia.signIn('demo', installedTablet(corvia));
  await page.goto(`${corvia.url}/customer/1003`);
  const idOrder = await startOrder(page, 'Retour');

  await page.getByRole('article').first().getByRole('button', { name: 'Remises et gratuits' }).click();
  await page.getByRole('group', { name: 'Gratuits' }).getByRole('button').last().click();
  await button(page.getByRole('dialog'), 'Valider').click();

  await button(page, 'Afficher en vignettes').click();
  expect(await quantityOf(page, SHORTBREAD).count()).toBe(0);
  await button(page, SHORTBREAD).click();
  const panel = page.getByRole('dialog', { name: 'Ligne de commande' });
  await typeQuantity(panel, SHORTBREAD, 12);
  await button(panel, 'Retour').click();
  await panel.waitFor({ state: 'detached' });

  await backButton(page).click();
  await button(page.getByRole('dialog', { name: 'Information' }), 'Ok').click();
  await page.locator(`a[href="/order/${idOrder}"]`).waitFor();
  expect(storedLines(corvia, idOrder)).toMatchObject([
    [{ 'prdcs-code': 'BV10000C', 'returned-qty': 12, 'ordered-qty': 0, 'free-qty': 0, 'free3-qty': 1 }],
  ]);
});
