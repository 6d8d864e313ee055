/*
 * Checks that the listed score survives the split into parts and themes without a rounding loss.
 */
import { expect, test } from 'vitest';
import { sampleScores } from './scores';

const sum = (scores: { value: number }[]) => scores.reduce((total, { value }) => total + value, 0);

test.each([20, 64, 99, 100])('a shop that scores %i in the list does so in its sheet, part by part', (listed) => {
  // The two uids take different paths: 1001 % 4 is 1, which gives all the parts, while 1002 gets
  // ten.
  for (const uid of [1001, 1002]) {
    const {
      score,
      scores_part = [],
      scores_them = [],
    } = sampleScores({ 'cmr-uid': uid, 'shelf-length': listed }, 1) ?? {};
    expect([score?.value, sum(scores_part) / scores_part.length]).toEqual([listed, listed]);
    for (const part of scores_part)
      expect(sum(scores_them.filter((theme) => theme.scorePart === part.name))).toBe(part.value);
  }
});
