import { recordAnswer } from '../answers';
import { toList } from '../lists';
import type { Fields, Records } from '../records';
import { SHELVES } from '../sample/shelves';
import { DEMO } from '../sample/team';
import type { ApiRequest, Resource } from './resource';

/** The firm whose installation this is. "DAVELMORE", "NORVANE" and "CALVESSA" get screens of their own. */
const CLIENT_NAME = process.env.CLIENT_NAME ?? 'BREVAL';

export const clientName = (records: Records) => records.find('variables', 'client.name')?.value;

/** 1 where perfect-store figures are percentages, 100 for the one firm that counts in hundredths of them. */
export const scoreScale = (records: Records): number => (clientName(records) === 'DAVELMORE' ? 100 : 1);

/** A variable of the installation or, with a user's number behind its name, of that user. */
const variable = (name: string, value: string, usrUid?: number): Fields => ({
  variable: usrUid ? `${name}/${usrUid}` : name,
  value,
});

const idOf = (name: string, me: string) =>
  name.toLowerCase().startsWith('ot.user.') ? `${name}/${me}`.toLowerCase() : name.toLowerCase();

/** `slf-uid` of the shelf that a user works on: his only one, or the one that he chose. */
export function currentShelf(records: Records, me: string): number | undefined {
  const shelves = toList(records.find('user', me)?.shelf).map((shelf) => Number(shelf['slf-uid']));
  const chosen = Number(records.find('variables', idOf('OT.User.current-shelf', me))?.value);
  return shelves.find((shelf) => shelves.length === 1 || shelf === chosen);
}

function readVariable({ part, me, records }: ApiRequest) {
  const name = part('name');
  const value = name.toLowerCase() === 'ot.user.usr-uid' ? me : records.find('variables', idOf(name, me))?.value;
  return recordAnswer({ '@href': `/variables/${name}`, '@rel': 'variables', variable: name, value: value ?? '' });
}

export const variables: Resource = {
  name: 'variables',
  key: ['key'],
  isInner: true,
  sample: () =>
    [
      variable('Client.Name', CLIENT_NAME),
      variable('MyDatabase.DtbId', '1'),
      variable('OT.User.current-shelf', String(SHELVES.grocery), DEMO),
    ].map((fields) => ({ key: String(fields.variable).toLowerCase(), ...fields })),
  routes: [
    { method: 'GET', path: 'variables/:name', answer: readVariable },
    {
      method: 'POST',
      path: 'variables/:name',
      answer: (request) => {
        const { part, me, records, sent } = request;
        const key = idOf(part('name'), me);
        const value = String(sent().value ?? '');
        const known = records.find('variables', key);
        if (known) known.value = value;
        else records.add('variables', { key, variable: part('name'), value });
        return readVariable(request);
      },
    },
  ],
};
