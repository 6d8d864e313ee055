import { randomFrom } from '../random';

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
const THEMES = ['Biscuits', 'Chocolats', 'Confitures'];

const COLOURS = [
  { from: 70, name: 'green', digits: '#47be7d' },
  { from: 50, name: 'orange', digits: '#b38600' },
  { from: 0, name: 'red', digits: '#d9214e' },
];

export interface Score {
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

/** A shop's perfect-store scores; every ninth shop was never rated. */
export function sampleScores(cmrUid: number, scale: number): Scores | undefined {
  if (cmrUid % 9 === 0) return undefined;
  const random = randomFrom(cmrUid);
  const score = (name: string, points: number, unit = 'points', percent = random.between(20, 100)): Score => {
    const colour = COLOURS.find(({ from }) => percent >= from);
    return {
      name,
      value: Math.round((percent * points) / 100) * scale,
      compValue: points * scale,
      scorePercent: percent * scale,
      scoreColor: colour?.name,
      valueColor: colour?.digits,
      unit,
    };
  };
  const parts = PARTS.slice(0, cmrUid % 4 === 1 ? PARTS.length : 8).map((name, index) => ({
    uid: index + 1,
    ...score(name, 100, index % 3 ? 'points' : '%'),
  }));
  const average = Math.round(parts.reduce((sum, { value }) => sum + value, 0) / parts.length / scale);
  return {
    score: score('Score global', 100, 'points', average),
    scores_part: parts,
    scores_them: parts.flatMap((part) => THEMES.map((theme) => ({ scorePart: part.name, ...score(theme, 50) }))),
  };
}
