import { XmlFieldType } from '../../core/records/planogramDocuments';
import type { RgbColor } from '../model/colours';
import type { FieldSpec, PlanogramElementType } from './fieldTables';

/** The child elements of one type, in the order of the document. Their `name` is ignored. */
export const elementsOfType = (type: PlanogramElementType, parent: Element): Element[] =>
  [...parent.children].filter(
    (child) => child.nodeName === 'element' && parseNumber(child.getAttribute('type')) === type,
  );

export function elementUid(element: Element): string {
  const uid = element.getAttribute('uid');
  if (uid === null) throw new Error('uid not defined');
  return uid;
}

function parseNumber(text: string | null | undefined): number | undefined {
  const number = text?.trim() ? Number(text) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}

/** Reads "red,green,blue,alpha". Alpha may be missing, and is ignored. */
function parseXmlColor(text: string): RgbColor {
  const [red, green, blue] = text.split(',').map(parseNumber);
  const isComponent = (part: number | undefined): part is number => part !== undefined && part >= 0 && part <= 255;
  if (!isComponent(red) || !isComponent(green) || !isComponent(blue)) throw new Error(`color format error : ${text}`);
  return { red, green, blue };
}

function parseFieldValue(text: string | undefined, type: XmlFieldType): string | number | RgbColor | undefined {
  switch (type) {
    case XmlFieldType.Text:
      return text || undefined;
    case XmlFieldType.Number:
      return parseNumber(text);
    case XmlFieldType.Integer: {
      const number = parseNumber(text);
      return number === undefined ? undefined : String(Math.round(number));
    }
    case XmlFieldType.Color:
      return text ? parseXmlColor(text) : undefined;
    default:
      throw new Error(`parse xml type not implemented ${type satisfies never}`);
  }
}

/** Values of the element's fields by name; of two fields with one name, the first counts. */
function recordValues(element: Element): Map<string | null, string | undefined> {
  const record = [...element.children].find(({ nodeName }) => nodeName === 'record');
  const fields = [...(record?.children ?? [])].filter(({ nodeName }) => nodeName === 'field');
  return new Map(
    fields.reverse().map((field) => [field.getAttribute('name'), field.getAttribute('value') ?? undefined]),
  );
}

/** Reads the element's record into the model's members. Fails when a mandatory field has no value. */
export function readRecord<T>(element: Element, specs: FieldSpec<T>[]): T {
  const values = recordValues(element);
  const read: Record<string, unknown> = {};
  for (const { name, field, type, readType = type, read: reading } of specs) {
    if (!field || !reading) continue;
    const value = parseFieldValue(values.get(name), readType);
    if (value !== undefined) read[field] = value;
    else if (reading === 'mandatory') throw new Error(`mandatory field empty : ${field}`);
  }
  return read as T;
}
