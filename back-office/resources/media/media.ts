/*
 * Keeps the pictures and documents of customers, answers queries over them and serves their files.
 * An upload checks content and customer before it stores anything, then gives its bytes to the
 * file store, where the content and thumbnail routes look them up by the record object itself. An
 * update replaces only the filing members, in place. Which picture was named as main is remembered
 * in a module-level set beside the records, and both uploads and later namings consult it.
 */
import { emptyAnswer, Refusal, recordAnswer } from '../../answers';
import { presenter } from '../../queries/presentRecord';
import { parameter } from '../../queries/queryText';
import { type Fields, membersOf, type Records, type ServerRecord } from '../../records';
import { now } from '../../sample/days';
import { sampleMedia } from '../../sample/media/media';
import { sampleThemes } from '../../sample/media/themes';
import { answerList, deletionRoute } from '../recordRoutes';
import type { ApiRequest, Resource, Route } from '../resource';
import { attachedId, contextOf } from './mediaContexts';
import { fileAnswer, formatOf, linksOf, withFile } from './mediaFiles';

/** The themes that pictures are filed under. */
export const mediaHierarchy: Resource = { name: 'media-hierarchy', key: ['dtb-id', 'dccla-uid'], sample: sampleThemes };

const themeOf = (media: Fields, records: Records) =>
  records.find('media-hierarchy', `${media['dccla-dtb-id']},${media['dccla-uid']}`);

/** The ids of a theme and of all above it. */
function themeAndAbove(theme: ServerRecord | undefined, records: Records): string[] {
  // The climb ends where no parent is found, so the parent links must not form a circle. The
  // theme's own id comes first, which lets "doc-class-up" match the theme itself as well as those
  // above it.
  if (!theme) return [];
  const parent = records.find('media-hierarchy', `${theme['dtb-up-id']},${theme['dccla-up-uid']}`);
  return [theme['id-resource'], ...themeAndAbove(parent, records)];
}

/** Ids come as numbers or as texts; null, "" and "null" mean none. */
const idOrNull = (sent: unknown) => (/^\d+$/.test(String(sent)) ? Number(sent) : null);

/** The members that may be changed later: theme, comment and attachment. */
function filing(sent: Fields, records: Records): Fields {
  const ids = ['dccla-dtb-id', 'dccla-uid', 'doc-assoc-dtb-id', 'doc-assoc-uid'];
  // Nothing is carried over from the stored record: an id left out becomes null and a missing
  // description "". A client therefore has to send all filing members with each update.
  const filed = {
    ...Object.fromEntries(ids.map((id) => [id, idOrNull(sent[id])])),
    'doc-assoc-table': sent['doc-assoc-table'],
    'doc-description': sent['doc-description'] ?? '',
    'slf-uid': sent['slf-uid'],
    'doc-update-date': now(),
  };
  // Derives from the cleaned ids, not from what was sent. The context is spread last because a
  // visit may supply the "slf-uid" that was left out.
  return { ...filed, ...contextOf(filed, records) };
}

const ownPictures = (cmrUid: unknown, records: Records) =>
  records.all('media').filter((one) => one.context === 'customer' && one['cmr-uid'] === Number(cmrUid));

/** The pictures that were named as their customer's main one. */
const named = new WeakSet<Fields>();

/**
 * Searches the records, since a WeakSet cannot be listed. A "doc-nature" of 1 is not enough: an
 * upload can carry it without ever having been named.
 */
export const mainPictureOf = (cmrUid: unknown, records: Records) =>
  records.all('media').find((one) => named.has(one) && one['cmr-uid'] === Number(cmrUid));

const show = (record: ServerRecord, { query, records }: ApiRequest) =>
  recordAnswer(presenter(media, query, records, true)(record));

function create(request: ApiRequest) {
  const { records, me } = request;
  // The content is split off here so that the base64 text never becomes part of the record.
  const { content, ...sent } = request.sent();
  const bytes = Buffer.from(String((content as Fields | undefined)?.data ?? ''), 'base64');
  if (bytes.length === 0) throw new Refusal(400, 'Le fichier est vide.');
  const customer = records.wanted('customer', sent['cmr-uid'], 'Client non trouvé.');
  if (customer['@can-media'] === 'false') throw new Refusal(403, 'Ce client n’accepte pas de médias.');

  // As long as no picture has been named, an upload attached to the customer itself gets
  // "doc-nature" 1. After a naming, later uploads get 0 and leave the choice alone.
  const isOwn = sent['doc-assoc-table'] === 'CUSTOMER' && !mainPictureOf(customer['cmr-uid'], records);
  // What was sent is spread first, so the filing and the members set by the server win over it.
  // That covers the id, the uploader, the dates and the rights.
  const record = records.add('media', {
    ...sent,
    ...filing(sent, records),
    'dtb-id': 1,
    'doc-uid': undefined,
    'cmr-uid': customer['cmr-uid'],
    'usr-uid': Number(me),
    'doc-creation-date': now(),
    'doc-format-text': formatOf(bytes).text,
    'doc-nature': Number(isOwn),
    '@can-modify': true,
    '@can-delete': true,
  });
  // Has to follow the adding, because the address contains the id of the stored record.
  record.link = linksOf(record['id-resource'], false);
  withFile(record, () => bytes);
  return show(record, request);
}

function allowed({ records, part }: ApiRequest, right: '@can-modify' | '@can-delete'): ServerRecord {
  const record = records.wanted('media', part('id'), 'Média non trouvé.');
  // Only an explicit false refuses; a record without the member may be changed or deleted.
  if (record[right] === false) throw new Refusal(403, 'Ce média ne vous appartient pas.');
  return record;
}

function nameMainPicture({ query, records }: ApiRequest) {
  const cmrUid = parameter(query, 'cmr-uid');
  const main = records.find('media', parameter(query, 'doc-id'));
  if (!main || main['cmr-uid'] !== Number(cmrUid)) throw new Refusal(404, 'Média non trouvé.');
  // Several own pictures can carry "doc-nature" 1 from their upload, so all are reset. The named
  // one is added separately because it may be attached to something else, such as a claim. The new
  // main picture may be among them, so it is marked only after the loop.
  for (const picture of [...ownPictures(cmrUid, records), mainPictureOf(cmrUid, records)]) {
    if (picture) named.delete(Object.assign(picture, { 'doc-nature': 0 }));
  }
  named.add(Object.assign(main, { 'doc-nature': 1 }));
  return emptyAnswer();
}

const fileRoute = (name: 'content' | 'thumbnail'): Route => ({
  method: 'GET',
  path: `media/:id/${name}`,
  answer: ({ records, part, query }) => {
    const width = /width:(\d+)/.exec(parameter(query, 'convert-options') ?? '')?.[1];
    // Without a width, Number(undefined) is NaN and the comparison is false, which gives the full
    // size. "width:200" asks for the small one, "width:800" does not. An uploaded file gives the
    // same bytes for both.
    return fileAnswer(records.find('media', part('id')), name === 'thumbnail' || Number(width) <= 300);
  },
});

/**
 * These pairs stand for "no restriction" and are dropped before the list is filtered:
 * "dccla-dtb-id=null" lists pictures of any theme, not those without one.
 */
const filtersNothing = ([key, value]: readonly [string, string]) =>
  (key.startsWith('dccla-') && value === 'null') || (key === 'customer' && value === '');

/** Pictures and documents. What is uploaded is kept, and served back byte for byte. */
export const media: Resource = {
  name: 'media',
  key: ['dtb-id', 'doc-uid'],
  sample: sampleMedia,
  defaultOrder: '-doc-creation-date,-doc-uid',
  lookups: {
    customer: (one) => one['cmr-uid'],
    // Two values, so that "litigation" finds the pictures of all claims and "litigation:1,7" those
    // of one.
    context: (one) => [one.context, `${one.context}:${attachedId(one)}`],
    'doc-class-up': (one, records) => themeAndAbove(themeOf(one, records), records),
  },
  relations: {
    customer: {
      always: true,
      read: (one, records) => membersOf(records.find('customer', one['cmr-uid']), ['@href', 'cmr-uid', 'name', 'code']),
    },
    'doc-class': { member: true, read: themeOf },
  },
  routes: [
    {
      method: 'GET',
      path: 'media',
      answer: (request) =>
        answerList(media, { ...request, query: request.query.filter((pair) => !filtersNothing(pair)) }),
    },
    { method: 'POST', path: 'media', answer: create },
    {
      method: 'POST',
      path: 'media/:id',
      // Changes the stored object in place. Its file and its mark as main picture hang on that
      // object, and a copy would lose both. The right is checked before anything is assigned.
      answer: (request) =>
        show(Object.assign(allowed(request, '@can-modify'), filing(request.sent(), request.records)), request),
    },
    deletionRoute('media', (request) => allowed(request, '@can-delete')),
    fileRoute('content'),
    fileRoute('thumbnail'),
    { method: 'POST', path: 'norvane-main-media', answer: nameMainPicture },
  ],
};
