import { Refusal, textAnswer } from '../answers';
import type { ServerRecord } from '../records';
import type { Route } from './resource';

const COLOURS = ['#1970e9', '#7239ea', '#0b7a75', '#b3541e', '#99244f', '#3f6212', '#334155'];

/** A square with the first letters of a name, always in the same colour for the same name. */
export function drawnPicture(name: string): string {
  const words = name.split(/[^\p{L}\p{N}]+/u).filter((word) => word !== '');
  const letters = words.map((word) => word.charAt(0).toUpperCase()).join('');
  const colour = COLOURS[[...name].reduce((sum, sign) => sum + (sign.codePointAt(0) ?? 0), 0) % COLOURS.length];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 100 100">
<rect width="100" height="100" fill="${colour}"/><text x="50" y="63" font-family="sans-serif" font-size="38"
font-weight="bold" fill="#fff" text-anchor="middle">${letters.slice(0, 2)}</text></svg>`;
}

/** The picture of a record, below its own address; 404 where it has none. */
export function pictureRoute(
  resource: string,
  name: string,
  draw: (record: ServerRecord) => string | undefined,
): Route {
  return {
    method: 'GET',
    path: `${resource}/:id/${name}`,
    answer: ({ records, part }) => {
      const record = records.find(resource, part('id'));
      const picture = record && draw(record);
      if (!picture) throw new Refusal(404, 'Pas d’image.');
      const answer = textAnswer(picture, 'image/svg+xml');
      answer.headers['Cache-Control'] = 'private, max-age=86400';
      return answer;
    },
  };
}
