import { Refusal, textAnswer } from '../answers';
import type { Records, ServerRecord } from '../records';
import { type Patch, writePng } from '../sample/files/writePng';
import type { Route } from './resource';

const COLOURS = ['#1970e9', '#7239ea', '#0b7a75', '#b3541e', '#99244f', '#3f6212', '#334155'];

const numberOf = (name: string) => [...name].reduce((sum, sign) => sum + (sign.codePointAt(0) ?? 0), 0);

const colourOf = (name: string) => COLOURS[numberOf(name) % COLOURS.length] ?? '#334155';

/** Draws a labelled pack as PNG: many SVG drawings would cost the app's main thread more than real pictures do. */
export function drawnPack(name: string): Buffer {
  const width = 0.5 + (numberOf(name) % 4) * 0.1;
  const centred = (colour: string, share: number, top: number, height: number): Patch => [
    colour,
    0.5 - (width * share) / 2,
    top,
    width * share,
    height,
  ];
  return writePng(400, 400, [
    ['#f4f5f7', 0, 0, 1, 1],
    centred(colourOf(name), 1, 0.12, 0.78),
    centred('#e9c46a', 1, 0.12, 0.08),
    centred('#ffffff', 0.72, 0.36, 0.3),
    centred(colourOf(name), 0.5, 0.44, 0.05),
    centred('#aab2bf', 0.34, 0.55, 0.03),
  ]);
}

/** A square with the first letters of a name, always in the same colour for the same name. */
export function drawnPicture(name: string): string {
  const words = name.split(/[^\p{L}\p{N}]+/u).filter((word) => word !== '');
  const letters = words.map((word) => word.charAt(0).toUpperCase()).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 100 100">
<rect width="100" height="100" fill="${colourOf(name)}"/><text x="50" y="63" font-family="sans-serif" font-size="38"
font-weight="bold" fill="#fff" text-anchor="middle">${letters.slice(0, 2)}</text></svg>`;
}

/** The picture of a record, below its own address; 404 where it has none. */
export function pictureRoute(
  resource: string,
  name: string,
  draw: (record: ServerRecord, records: Records) => string | Buffer | undefined,
): Route {
  return {
    method: 'GET',
    path: `${resource}/:id/${name}`,
    answer: ({ records, part }) => {
      const record = records.find(resource, part('id'));
      const picture = record && draw(record, records);
      if (!picture) throw new Refusal(404, 'Pas d’image.');
      const answer = textAnswer(picture, typeof picture === 'string' ? 'image/svg+xml' : 'image/png');
      answer.headers['Cache-Control'] = 'private, max-age=86400';
      return answer;
    },
  };
}
