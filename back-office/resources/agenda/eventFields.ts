import { Refusal } from '../../answers';
import type { Fields, ServerRecord } from '../../records';
import { time } from '../../sample/days';
import type { Reader } from '../readers';
import { deletionRoute } from '../recordRoutes';
import type { Route } from '../resource';

export const asDay: Reader = (sent) => {
  if (!/^\d{4}-\d\d-\d\d$/.test(String(sent))) throw new Refusal(400, `Date illisible : ${sent}`);
  return sent;
};

/** Reads a time: "9:5" and "09:05:00" are the same. */
export const asTime: Reader = (sent) => {
  const [, hours, minutes, seconds = '00'] = /^([01]?\d|2[0-3]):([0-5]?\d)(?::([0-5]\d))?$/.exec(String(sent)) ?? [];
  if (hours === undefined) throw new Refusal(400, `Heure illisible : ${sent}`);
  return time(Number(hours), Number(minutes)).replace(/00$/, seconds);
};

/** The record with the client's changes. Members without a reader are not taken from the client. */
export function keptFields(readers: Record<string, Reader>, sent: Fields, before?: ServerRecord): Fields {
  if (before?.['@can-modify'] === false) throw new Refusal(409, 'Cet évènement ne peut plus être modifié.');
  const taken = Object.entries(readers).filter(([member]) => sent[member] !== undefined);
  return { ...before, ...Object.fromEntries(taken.map(([member, read]) => [member, read(sent[member])])) };
}

export function checkOrder(start: unknown[], end: unknown[]): void {
  const isWhole = [...start, ...end].every(Boolean);
  if (!isWhole || end.join(' ') <= start.join(' ')) throw new Refusal(400, 'La fin doit suivre le début.');
}

/** A deletion that checks the user's right, unlike the usual one, which it replaces. */
export const guardedDeletion = (name: string): Route =>
  deletionRoute(name, ({ part, records }) => {
    const record = records.wanted(name, part('id'));
    if (record['@can-delete'] === false) throw new Refusal(409, 'Cet évènement ne peut plus être supprimé.');
    return record;
  });
