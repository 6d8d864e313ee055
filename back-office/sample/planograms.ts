/*
 * Builds planograms from gondolas described in code and gives each its XML and, for most, a
 * thumbnail. `massMaker` reads the catalogue once and returns a function that fills shelves;
 * `biscuitsAndJams`, `hypermarket` and `smallPlanograms` use it to describe furniture.
 * `samplePlanograms` passes every description through its inner `planogram`, where
 * `samplePlanogram` builds the content that is then both serialized and drawn, so XML and picture
 * agree.
 */
import { familyToMass, placeableFamilies } from '../../src/planogram-editor/catalogue/familyCatalogue';
import { serializePlanogramXml } from '../../src/planogram-editor/exchange/writePlanogram';
import { toCssColor } from '../../src/planogram-editor/model/colours';
import type { Planogram } from '../../src/planogram-editor/model/planogram';
import type { Fields, Records } from '../records';
import { day, time } from './days';
import { planogramCatalog } from './planogramFamilies';
import { randomFrom } from './random';
import { type SampleGondola, type SampleMass, samplePlanogram } from './samplePlanogram';
import { COLLEAGUE, DEMO } from './team';

const GREY = { red: 148, green: 155, blue: 164 };

/** Masses of the families at these places of the catalogue, sharing a part of the shelf's width evenly. */
function massMaker(records: Records) {
  const catalog = planogramCatalog(records);
  const families = placeableFamilies(catalog);
  // A place beyond the last family wraps round: with 20 families, place 63 gives the one at 3. The
  // width is split by the number of places, so two places in 700 get 350 each.
  return (places: number[], width: number): SampleMass[] =>
    places.map((place) => ({
      ...familyToMass(catalog, families[place % families.length], GREY),
      width: width / places.length,
    }));
}

/** Three gondolas: one for biscuits alone, two for everything; one family has left the catalogue since. */
function biscuitsAndJams(masses: ReturnType<typeof massMaker>): SampleGondola[] {
  // Written by hand, because `masses` can only yield families of the catalogue. Its 250 beside the
  // 750 of two other masses fills the shelf of 1000.
  const gone = { familyCode: 'F399', name: 'Caramels « beurre & sel » (arrêtés)', color: GREY, width: 250 };
  return [
    {
      code: 'GON125',
      name: 'Gondole biscuits',
      width: 1250,
      familyTypeId: '101',
      shelves: [masses([0, 1, 2], 1250), masses([3, 4], 1250), masses([5, 6, 7], 900), []],
    },
    {
      code: 'GON100',
      name: 'Gondole centrale',
      width: 1000,
      shelves: [masses([8, 9], 1000), [...masses([10, 11], 750), gone], masses([15, 16, 17], 1000), masses([18], 600)],
    },
    {
      code: 'TG60',
      name: 'Tête de gondole',
      width: 600,
      height: 1500,
      shelves: [masses([23], 600), masses([24], 400)],
    },
  ];
}

/** 20 gondolas of 6 shelves with 10 masses each: what the editor must still move smoothly. */
const hypermarket = (masses: ReturnType<typeof massMaker>): SampleGondola[] =>
  Array.from({ length: 20 }, (_gondola, gondola) => ({
    name: `Gondole ${gondola + 1}`,
    width: 1330,
    shelves: Array.from({ length: 6 }, (_shelf, shelf) =>
      masses(
        Array.from({ length: 10 }, (_mass, mass) => gondola + 7 * shelf + mass),
        1200,
      ),
    ),
  }));

const SUBJECTS = ['Biscuits secs', 'Confitures', 'Chocolats de Noël', 'Goûters', 'Petit déjeuner', 'Bio & sans gluten'];
const PLACES = ['allée centrale', 'entrée du magasin', 'fond de rayon', 'devant les caisses', 'îlot'];
/** The statuses of the small planograms in turn. Most are drafts. */
const STATUSES = [0, 2, 0, 1, 0, 100, 2, 0, 101, 0, 102];

/** Sixty small planograms for the lists, from yesterday to two years back; every second one is customer 1005's. */
function smallPlanograms(masses: ReturnType<typeof massMaker>) {
  // Each random choice below comes from this one sequence, so a draw added or moved changes the
  // planograms after it.
  const random = randomFrom(19);
  const shelf = () => masses([random.between(0, 24), random.between(0, 24)], random.pick([700, 1000]));
  return Array.from({ length: 60 }, (_planogram, index) => {
    // Days since it was made: few at first; by the fiftieth, more than a year on any day.
    const age = 1 + Math.round((index / 59) ** 2 * 729);
    const gondolas = Array.from({ length: random.between(1, 3) }, () => ({ shelves: [shelf(), shelf(), shelf()] }));
    // The `date` here replaces the one that `planogram` would set 30 days before the last change.
    const fields = {
      'cmr-uid': index % 2 === 0 ? 1005 : random.between(1006, 1030),
      'smtpt-uid': 1 + (index % 3),
      status: STATUSES[index % STATUSES.length],
      date: `${day(-age)} ${time(9, 30)}`,
      'usr-creator-uid': random.pick([101, 101, 102, 105, 106]),
      'usr-creator-histo-uid': random.pick([101, 102, 105, 107]),
    };
    const name = `${random.pick(SUBJECTS)}, ${random.pick(PLACES)}`;
    // Uids run down from 4900 to 4841 and stay clear of 5001 to 5004. `changed` halves the age,
    // rounded up: 730 days give 365. Indexes 3, 10, 17 and so on get no thumbnail.
    return { uid: 4900 - index, name, gondolas, changed: Math.ceil(age / 2), fields, isDrawn: index % 7 !== 3 };
  });
}

export interface PlanogramThumbnail {
  type: string;
  picture: string | Uint8Array;
}

/** The members of a planogram that has a thumbnail; one without it lacks them. */
export const thumbnailMembers = (planogram: Fields, thumbnail: PlanogramThumbnail): Fields => ({
  thumbnail,
  'img-dbl-dtb-id': planogram['dtb-id'],
  link: { '@href': `/planogram2/${planogram['dtb-id']},${planogram['smtpl-uid']}/thumbnail` },
});

/** A small drawing of what stands where. */
function drawnPlanogram({ furnitureIds, furnitures, shelves, masses }: Planogram): string {
  const row = furnitureIds.flatMap((uid) => furnitures[uid] ?? []);
  // The 0 covers a planogram without furniture, where `Math.max` alone would give -Infinity.
  const width = Math.max(0, ...row.map((furniture) => furniture.xAbs + furniture.width));
  // `yAbs` is measured upwards but SVG counts down from the top, so boxes are flipped: in a
  // drawing 2000 high, a box of height 40 at 300 gets y = 2000 - 300 - 40 = 1660.
  const height = Math.max(0, ...row.map((furniture) => furniture.height));
  // SVG paints in this order, so masses cover shelves and shelves cover the furniture, of which
  // only the base is drawn.
  const boxes = [
    ...row.map((furniture) => ({ ...furniture, height: furniture.baseHeight, color: furniture.baseColor })),
    ...Object.values(shelves).map((shelf) => ({ ...shelf, color: shelf.backgroundColor })),
    ...Object.values(masses),
  ].map(
    (box) =>
      `<rect x="${box.xAbs}" y="${height - box.yAbs - box.height}" width="${box.width}" height="${box.height}" fill="${toCssColor(box.color)}"/>`,
  );
  // A margin of 100 on each side accounts for the -100 and the +200; with only the height given,
  // the width follows the proportions.
  return `<svg xmlns="http://www.w3.org/2000/svg" height="75" viewBox="-100 -100 ${width + 200} ${height + 200}">${boxes.join('')}</svg>`;
}

export function samplePlanograms(records: Records): Fields[] {
  const masses = massMaker(records);
  const planogram = (
    uid: number,
    name: string,
    gondolas: SampleGondola[],
    age: number,
    fields: Fields = {},
    isDrawn = true,
  ): Fields => {
    // Merged before the content is built, since status, type and customer go into both. The
    // `fields` are spread again below because `date` and the creators are set after the header.
    const header = { 'smtpt-uid': 1, 'cmr-uid': 1001, 'slf-uid': 1, mode: 1, status: 0, ...fields };
    const content = samplePlanogram(gondolas, {
      smtplUid: uid,
      title: name,
      status: header.status,
      smtptUid: header['smtpt-uid'],
      cmrUid: header['cmr-uid'],
    });
    const id = { 'dtb-id': 1, 'smtpl-uid': uid };
    return {
      ...id,
      name,
      ...header,
      date: `${day(-age - 30)} ${time(9, 30)}`,
      'update-date': `${day(-age)} ${time(16, 5)}`,
      'usr-creator-uid': DEMO,
      'usr-creator-histo-uid': DEMO,
      ...fields,
      content: serializePlanogramXml(content).join(''),
      ...(isDrawn && thumbnailMembers(id, { type: 'image/svg+xml', picture: drawnPlanogram(content) })),
    };
  };
  // The first three planograms share these gondola objects, so building one must not alter them.
  const department = biscuitsAndJams(masses);
  return [
    planogram(5001, 'Biscuits & confitures « été »', department, 2),
    planogram(5002, 'Implantation de printemps', department.slice(0, 2), 60, { status: 2, 'smtpt-uid': 2 }),
    planogram(5003, 'Tête de gondole chocolats', department.slice(2), 9, { 'usr-creator-uid': COLLEAGUE }),
    planogram(5004, 'Hypermarché, allée complète', hypermarket(masses), 20, { 'cmr-uid': 1002 }),
    ...smallPlanograms(masses).map(({ uid, name, gondolas, changed, fields, isDrawn }) =>
      planogram(uid, name, gondolas, changed, fields, isDrawn),
    ),
  ];
}
