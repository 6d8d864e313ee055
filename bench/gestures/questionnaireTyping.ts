/*
 * Measures the main thread's work for a key typed into the first question of a long form, against
 * a page of as many plain text areas. The form is made as a record in the office first, and the
 * link that the record gets back becomes the end of the address the page opens.
 */
import type { Browser } from 'playwright-core';
import { question } from '../../back-office/sample/questionnaires/questionnaireParts';
import type { RunningServer } from '../../back-office/server';
import { type Figure, ONE_FRAME } from '../figures';
import { measureKeys } from '../meters/measureKeys';
import { signIn } from '../signIn';

const VALUE_TYPES = [5, 0, 1, 2, 3, 6, 501, 502];

/** Measures keys in a form that the app builds from 150 questions, every tenth depending on the one before it. */
export async function measureQuestionnaireTyping(browser: Browser, { url, office }: RunningServer): Promise<Figure[]> {
  // Index 9 makes question 10, with value type 0 (9 % 8 = 1) and a condition that names 9, the
  // question before it. The same happens at index 19, 29 and so on, 15 times in all.
  const questions = Array.from({ length: 150 }, (_, index) =>
    question(index + 1, `Question ${index + 1}`, {
      'vlt-uid': VALUE_TYPES[index % VALUE_TYPES.length],
      'param-xml': index % 10 === 9 ? `<p><if><cllob-uid>${index}</cllob-uid><value>1</value></if></p>` : undefined,
    }),
  );
  const { '@href': href } = office.records.add('questionnaire', { name: '150 questions', type: 2, questions });
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  const page = await context.newPage();
  await page.goto(url);
  await signIn(page);
  await page.goto(`${url}/customer/1001/customer-interaction/1,8001${href}`);
  // A field for the day shows that the form's questions are drawn, so typing doesn't start while
  // it is still being built.
  await page.getByRole('spinbutton', { name: 'Jour' }).first().waitFor();
  await page.getByRole('textbox', { name: 'Question 1', exact: true }).click();
  const value = await measureKeys(page);

  const bare = await context.newPage();
  await bare.setContent('<textarea></textarea>'.repeat(questions.length));
  await bare.getByRole('textbox').first().click();
  const name = 'A key in 150 questions: main thread, 95th percentile';
  return [{ name, unit: 'ms', value, bareMinimum: await measureKeys(bare), aim: ONE_FRAME }];
}
