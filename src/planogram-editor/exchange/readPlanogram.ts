import { appConfig } from '../launch/editorConfig';
import { newFurnitureUid, newMassUid, newShelfUid } from '../model/elementUids';
import type { Planogram, PlanogramFurniture, PlanogramInfo, PlanogramMass, PlanogramShelf } from '../model/planogram';
import { gondolaFields, massFields, PlanogramElementType, shelfFields } from './fieldTables';
import { elementsOfType, elementUid, readRecord } from './readRecord';

interface ReadOptions {
  /** Gives every element a new uid. */
  duplicate?: boolean;
  /** The type and uid of each element read so far. */
  taken?: Set<string>;
}

interface FurnitureParts {
  furniture: PlanogramFurniture;
  shelves: PlanogramShelf[];
  masses: PlanogramMass[];
}

/** The uid under which an element is kept. A second element with the same uid gets a new one: both must stay. */
function uidOf(element: Element, { duplicate, taken }: ReadOptions, newUid: () => string): string {
  if (duplicate) return newUid();
  const uid = elementUid(element);
  const key = `${element.getAttribute('type')} ${uid}`;
  if (taken?.has(key)) return newUid();
  taken?.add(key);
  return uid;
}

const byX = (a: { x: number }, b: { x: number }) => a.x - b.x;

function parseMassElement(element: Element, shelf: PlanogramShelf, options: ReadOptions = {}): PlanogramMass {
  const mass = readRecord(element, massFields);
  return {
    ...mass,
    xAbs: mass.xAbs ?? mass.x + shelf.xAbs,
    yAbs: mass.yAbs ?? mass.y + shelf.yAbs,
    ...(mass.codeN1 !== undefined && { familyTypeId: mass.codeN1 }),
    uid: uidOf(element, options, newMassUid),
    shelfId: shelf.uid,
  };
}

function parseShelfElement(element: Element, furnitureId: string, options: ReadOptions = {}) {
  const uid = uidOf(element, options, newShelfUid);
  const shelf: PlanogramShelf = { ...readRecord(element, shelfFields), uid, furnitureId, massIds: [] };
  const masses = elementsOfType(PlanogramElementType.Mass, element)
    .map((child) => parseMassElement(child, shelf, options))
    .sort(byX);
  shelf.massIds = masses.map((mass) => mass.uid);
  return { shelf, masses };
}

const top = ({ y, height }: PlanogramShelf) => y + height;

function parseGondolaElement(backgroundUid: string, element: Element, options: ReadOptions = {}): FurnitureParts {
  const uid = uidOf(element, options, newFurnitureUid);
  const { familyTypeId, ...fields } = readRecord(element, gondolaFields);
  const parts = elementsOfType(PlanogramElementType.Shelf, element).map((child) =>
    parseShelfElement(child, uid, options),
  );
  const shelves = parts.map(({ shelf }) => shelf).sort((a, b) => top(b) - top(a));
  const [highest, second] = shelves;
  if (!highest) throw new Error('invalid furniture xml : no shelf in gondola');

  const isMixed = familyTypeId === undefined || familyTypeId === String(appConfig.library.familyTypeIdMixte);
  const furniture = {
    ...fields,
    ...(!isMixed && { familyTypeId }),
    uid,
    backgroundUid,
    shelfIds: shelves.map((shelf) => shelf.uid),
    shelvesSpacing: top(highest) - (second ? top(second) : 0),
  };
  return { furniture, shelves, masses: parts.flatMap(({ masses }) => masses) };
}

const firstOfType = (type: PlanogramElementType, parent: Element | null | undefined) =>
  parent ? elementsOfType(type, parent)[0] : undefined;

const byUid = <T extends { uid: string }>(elements: T[]) =>
  Object.fromEntries(elements.map((element) => [element.uid, element]));

function parseBackgroundElement(background: Element, info: PlanogramInfo, options: ReadOptions = {}): Planogram {
  const uid = elementUid(background);
  const taken = new Set<string>();
  const gondolas = elementsOfType(PlanogramElementType.Gondola, background).map((element) =>
    parseGondolaElement(uid, element, { ...options, taken }),
  );
  const furnitures = gondolas.map(({ furniture }) => furniture).sort(byX);
  return {
    info,
    background: { uid, x: 0, xAbs: 0, y: 0, yAbs: 0 },
    furnitureIds: furnitures.map((furniture) => furniture.uid),
    furnitures: byUid(furnitures),
    shelves: byUid(gondolas.flatMap(({ shelves }) => shelves)),
    masses: byUid(gondolas.flatMap(({ masses }) => masses)),
  };
}

/**
 * Reads a planogram's content.
 * @param info from the header record; the one inside the document is ignored
 */
export function parsePlanogramXml(xml: Document, info: PlanogramInfo, options: ReadOptions = {}): Planogram {
  const background = firstOfType(PlanogramElementType.Background, xml.documentElement);
  if (!background) throw new Error('invalid planogram xml : tag background not found');
  return parseBackgroundElement(background, info, options);
}

/** A gondola of the library; it may be placed many times, so all its parts get new uids. */
export function parseFurnitureXml(xml: Document, options: ReadOptions = {}): FurnitureParts {
  const background = firstOfType(PlanogramElementType.Background, xml.documentElement);
  if (!background) throw new Error('invalid furniture xml : tag background not found');
  const gondola = firstOfType(PlanogramElementType.Gondola, background);
  if (!gondola) throw new Error('invalid furniture xml : tag gondola not found');
  return parseGondolaElement(elementUid(background), gondola, { ...options, duplicate: true });
}
