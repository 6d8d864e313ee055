/*
 * Answers with the score of a sector, computed on request from the first 200 customers: average,
 * number of shops by colour, best and worst shops, and partial scores.
 */
import { jsonAnswer } from '../../answers';
import { sampleScores } from '../../sample/customers/scores';
import type { Route } from '../resource';

interface Rated {
  cmrName: unknown;
  cmrCode: unknown;
  cmrUid: unknown;
  score: number;
  scoreColor: unknown;
}

const BANDS = [
  { name: 'Excellence', color: 'violet' },
  { name: '>= 70%', color: 'green' },
  { name: '< 70%', color: 'orange' },
  { name: '< 50%', color: 'red' },
];

/** The perfect-store scores of a user's sector, from those of its shops. */
export const sectorScoreRoutes: Route[] = [
  {
    method: 'GET',
    path: 'user/:id/sector-scores',
    answer: ({ records }) => {
      const rated = records
        .all('customer')
        .slice(0, 200)
        .flatMap((customer): Rated[] => {
          const score = sampleScores(customer, 1)?.score;
          // Customers without a score are left out, so they do not lower the average.
          if (!score) return [];
          const { value, scoreColor } = score;
          const { name: cmrName, code: cmrCode, 'cmr-uid': cmrUid } = customer;
          return [{ cmrName, cmrCode, cmrUid, score: value, scoreColor }];
        })
        .sort((a, b) => b.score - a.score);
      // The divisor is at least 1, so a sector without scores gets 0 and not NaN.
      const average = Math.round(rated.reduce((sum, { score }) => sum + score, 0) / Math.max(1, rated.length));
      // The list is sorted from best to worst, so the last of the flops is the worst shop. With
      // fewer than ten rated shops, some appear in both lists.
      return jsonAnswer({
        score: { name: 'Score secteur', value: average, unit: 'points', scoreColor: average < 50 ? 'red' : 'orange' },
        repartition_customers: BANDS.map((band) => ({
          ...band,
          nbCustomers: rated.filter(({ scoreColor }) => scoreColor === band.color).length,
        })),
        top_customers: rated.slice(0, 5),
        flop_customers: rated.slice(-5),
        scores_them: sampleScores({ 'cmr-uid': 0, 'shelf-length': average }, 1)?.scores_part.slice(0, 6),
      });
    },
  },
];
