/*
 * Makes sample trainings and the registrations of customer 1002 for them. Sessions are computed
 * from their place in the list, and the courses they belong to follow as records of their own.
 * Registrations name sessions by number, 601 being place 0, so changing the order or the free
 * places of sessions affects them too.
 */
import type { Fields } from '../../records';
import { day } from '../days';
import { SHELVES } from '../shelves';
import { DEMO } from '../team';

/**
 * Sessions of a course with this version are titled 'À distance' instead of by number and city.
 */
const VOD = 3;

/** The axes of trainings, which clients read as value list 11100. */
export const TRAINING_AXES = [
  [1, 'Produits'],
  [2, 'Conseil client'],
  [3, 'Merchandising'],
] as const;

/** The courses of the shelf, which filters call typologies. Customers are offered their sessions. */
const COURSES = [
  { uid: 501, name: 'Connaître la gamme', version: 1 },
  { uid: 502, name: 'Vendre et conseiller', version: 1 },
  { uid: 503, name: 'Animer son rayon', version: 1 },
  { uid: 504, name: 'Les bases en vidéo', version: VOD },
] as const;

const CITIES = ['Lyon', 'Villeurbanne', 'Rhône & Saône', 'Bron', 'Écully'];

/** The members that set some sessions apart, by their place, the newest first. */
const REMARKABLE: Record<number, Fields> = {
  0: { name: 'Atelier dégustation', places: 3 },
  1: { name: 'Journée des nouveautés', 'present-end-date': null, places: 1 },
  2: { name: 'Réussir une tête de gondole', '@can-delete': false },
  3: { name: 'Hygiène et conservation', places: 1 },
  4: { name: 'Lire une étiquette', '@can-modify': false },
  5: { name: 'Formation à planifier', 'present-start-date': null, 'present-end-date': null },
};

/** The places of the sessions that customer 1001 is offered too. */
const ALSO_AT_1001 = [0, 3, 6, 14];

/**
 * Courses, axes and cities repeat every 4, 3 and 5 places, which varies their combinations. Place
 * 3 gives training 604, of course 504, with the first axis and the city Bron.
 */
function session(place: number): Fields {
  const course = COURSES[place % COURSES.length] ?? COURSES[0];
  const [axisUid, axis] = TRAINING_AXES[place % TRAINING_AXES.length] ?? [];
  const city = CITIES[place % CITIES.length];
  // Sessions are three weeks apart: place 0 starts in 45 days, place 2 in 3, and place 3 started
  // 18 days ago.
  const start = 45 - place * 21;
  // REMARKABLE comes last to replace computed members, and adds nothing after place 5. The 23 in
  // the title is the number of sessions that `sampleTrainings` makes; change both together, or the
  // oldest is no longer session 1.
  return {
    'mko-uid': 601 + place,
    name: course.name,
    version: course.version,
    status: 2,
    session: course.version === VOD ? 'À distance' : `Session ${23 - place}, ${city}`,
    axe: axis,
    'present-start-date': day(start),
    'present-end-date': day(start + 2),
    'mko-info-a2': String(course.uid),
    'mko-info-n1': axisUid,
    lieu: city,
    places: 12,
    'offered-to': ALSO_AT_1001.includes(place) ? [1001, 1002] : [1002],
    ...REMARKABLE[place],
  };
}

export const sampleTrainings = (): Fields[] =>
  [
    ...Array.from({ length: 23 }, (_, place) => session(place)),
    ...COURSES.map(({ uid, ...course }) => ({ 'mko-uid': uid, ...course, status: 1, 'offered-to': [] })),
  ].map((training) => ({
    'dtb-id': 1,
    planning: 1,
    'slf-uid': SHELVES.grocery,
    'usr-uid': DEMO,
    '@can-modify': true,
    '@can-delete': true,
    ...training,
  }));

/** The registrations leave one place in training 601, and fill 602 and the video course 604. */
const REGISTRATIONS: [training: number, contact: number, note?: string][] = [
  [601, 1011, 'Vient le matin seulement.'],
  [601, 1012],
  [602, 1011],
  [603, 1013, 'A déjà suivi la première partie.'],
  [604, 1012],
  [605, 1014],
];

/**
 * Numbers run from 3001 in the order of the rows, and each signature is a day older than the one
 * before, from 30 days ago.
 */
export const sampleRegistrations = (): Fields[] =>
  REGISTRATIONS.map(([training, contact, note], place) => ({
    'dtb-id': 1,
    'mkoct-uid': 3001 + place,
    status: 2,
    'mko-dtb-id': 1,
    'mko-uid': training,
    'usr-uid': DEMO,
    'cmr-uid': 1002,
    'cmr-payee-uid': 1002,
    'cmr-delivered-uid': 1002,
    'cmrshct-dtb-id': 1,
    'cmrshct-uid': contact,
    'signature-date': day(-30 - place),
    note,
  }));
