import type { Fields } from '../../records';
import { type Random, randomFrom } from '../random';

const PARTS = [
  'Assortiment',
  'Part de linéaire',
  'Emplacement',
  'Prix',
  'Promotion',
  'PLV',
  'Ruptures',
  'Fraîcheur',
  'Nouveautés',
  'Tête de gondole',
  'Balisage',
  'Facing',
  'Réserve',
  'Encaissement',
  'Relation magasin',
];

/** The themes of a part, and how many of its hundred points each one has. */
const THEMES = { Biscuits: 40, Chocolats: 35, Confitures: 25 };

const COLOURS = [
  { from: 70, name: 'green', digits: '#47be7d' },
  { from: 50, name: 'orange', digits: '#946f00' },
  { from: 0, name: 'red', digits: '#d9214e' },
];

interface Score {
  name: string;
  value: number;
  compValue: number;
  scorePercent: number;
  scoreColor?: string;
  valueColor?: string;
  unit: string;
}

interface Scores {
  score: Score;
  scores_part: (Score & { uid: number })[];
  scores_them: (Score & { scorePart: string })[];
}

function score(name: string, value: number, compValue: number, unit: string, scale: number): Score {
  const percent = Math.round((value / compValue) * 100);
  const colour = COLOURS.find(({ from }) => percent >= from);
  return {
    name,
    value: value * scale,
    compValue: compValue * scale,
    scorePercent: percent * scale,
    scoreColor: colour?.name,
    valueColor: colour?.digits,
    unit,
  };
}

/** Percentages whose mean is exactly the one given: what one has more, the one opposite has less. */
function around(mean: number, count: number, random: Random): number[] {
  const room = Math.min(100 - mean, mean, 35);
  const steps = Array.from({ length: Math.floor(count / 2) }, () => random.between(-room, room));
  const middle = count % 2 ? [0] : [];
  return [...steps, ...middle, ...steps.map((step) => -step).reverse()].map((step) => mean + step);
}

/** The points of a part, dealt to its themes. */
function themesOf(part: string, percent: number, scale: number, random: Random): Scores['scores_them'] {
  let left = percent;
  let possible = 100;
  return Object.entries(THEMES).map(([name, points]) => {
    possible -= points;
    const wished = Math.round((percent * points) / 100) + random.between(-6, 6);
    const value = Math.min(points, left, Math.max(wished, left - possible, 0));
    left -= value;
    return { scorePart: part, ...score(name, value, points, 'points', scale) };
  });
}

/**
 * A shop's perfect-store scores; nothing for one that was never rated. The score in all is the one that lists show,
 * and the mean of the parts; each part is the sum of its themes.
 */
export function sampleScores(customer: Fields | undefined, scale: number): Scores | undefined {
  const total = customer?.['shelf-length'];
  if (typeof total !== 'number') return undefined;
  const uid = Number(customer?.['cmr-uid']);
  const random = randomFrom(uid);
  const percents = around(total, uid % 4 === 1 ? PARTS.length : 10, random);
  const parts = percents.map((percent, index) => ({ name: PARTS[index] as string, percent }));
  return {
    score: score('Score global', total, 100, 'points', scale),
    scores_part: parts.map(({ name, percent }, index) => ({
      uid: index + 1,
      ...score(name, percent, 100, '%', scale),
    })),
    scores_them: parts.flatMap(({ name, percent }) => themesOf(name, percent, scale, random)),
  };
}
