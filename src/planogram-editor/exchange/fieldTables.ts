import { XmlFieldType } from '../../core/records/planogramDocuments';
import type { PlanogramFurniture, PlanogramMass, PlanogramShelf } from '../model/planogram';

/** The types of `element` tags, from the whole to its parts. */
export const PlanogramElementType = { Background: 0, Gondola: 5, Shelf: 7, Mass: 13 } as const;
export type PlanogramElementType = (typeof PlanogramElementType)[keyof typeof PlanogramElementType];

/** One field of a record: what is written, and how it is read back. */
export interface FieldSpec<T> {
  name: string;
  type: XmlFieldType;
  /** Member whose value is written; without it, `value`. */
  field?: keyof T & string;
  value?: number;
  /** Whether the field must have a value when it is read. Without `read` the field is only written. */
  read?: 'mandatory' | 'optional';
  /** The type by which the field is read, where that is not the written one. */
  readType?: XmlFieldType;
}

type Reading = FieldSpec<unknown>['read'];

/** Functions that make the rows of a table below: number, colour and text fields of one kind of element. */
const columns = <T>() => {
  const column = (type: XmlFieldType) => (name: string, field: keyof T & string, read?: Reading) => ({
    name,
    type,
    field,
    read,
  });
  return {
    number: column(XmlFieldType.Number),
    color: column(XmlFieldType.Color),
    text: column(XmlFieldType.Text),
    types: (own: PlanogramElementType, parent: PlanogramElementType): FieldSpec<T>[] => [
      { name: 'Type', type: XmlFieldType.Integer, value: own },
      { name: 'Type parent', type: XmlFieldType.Integer, value: parent },
    ],
  };
};

const gondola = columns<PlanogramFurniture>();
export const gondolaFields: FieldSpec<PlanogramFurniture>[] = [
  gondola.text('Id unique', 'uid'),
  gondola.text('Id unique parent', 'backgroundUid'),
  gondola.text('Identifiant', 'code', 'optional'),
  gondola.text('Libellé', 'name', 'optional'),
  gondola.number('X / parent', 'x', 'mandatory'),
  gondola.number('X', 'xAbs', 'mandatory'),
  gondola.number('Y / parent', 'y', 'mandatory'),
  gondola.number('Y', 'yAbs', 'mandatory'),
  gondola.number('Hauteur position', 'height', 'mandatory'),
  gondola.number('Largeur position', 'width', 'mandatory'),
  gondola.number('Largeur fond', 'width'),
  gondola.number('Largeur base', 'width'),
  gondola.number('Profondeur position', 'depth', 'mandatory'),
  gondola.number('Hauteur base', 'baseHeight', 'mandatory'),
  gondola.color('Couleur fond', 'backgroundColor', 'mandatory'),
  gondola.color('Couleur cadre', 'borderColor', 'mandatory'),
  gondola.color('Couleur base', 'baseColor', 'mandatory'),
  { ...gondola.number('Nombre1', 'familyTypeId', 'optional'), readType: XmlFieldType.Integer },
  ...gondola.types(PlanogramElementType.Gondola, PlanogramElementType.Background),
];

const shelf = columns<PlanogramShelf>();
export const shelfFields: FieldSpec<PlanogramShelf>[] = [
  shelf.text('Id unique', 'uid'),
  shelf.text('Id unique parent', 'furnitureId'),
  shelf.number('X / parent', 'x', 'mandatory'),
  shelf.number('X', 'xAbs', 'mandatory'),
  shelf.number('Y / parent', 'y', 'mandatory'),
  shelf.number('Y', 'yAbs', 'mandatory'),
  shelf.number('Hauteur position', 'height', 'mandatory'),
  shelf.number('Largeur position', 'width', 'mandatory'),
  shelf.number('Largeur', 'width'),
  shelf.number('Profondeur position', 'depth', 'mandatory'),
  shelf.number('Hauteur merch.', 'merchandisingHeight', 'mandatory'),
  shelf.color('Couleur fond', 'backgroundColor', 'mandatory'),
  shelf.color('Couleur cadre', 'borderColor', 'mandatory'),
  ...shelf.types(PlanogramElementType.Shelf, PlanogramElementType.Gondola),
];

const mass = columns<PlanogramMass>();
export const massFields: FieldSpec<PlanogramMass>[] = [
  mass.text('Id unique', 'uid'),
  mass.text('Id unique parent', 'shelfId'),
  mass.number('X / parent', 'x', 'mandatory'),
  mass.number('X', 'xAbs', 'optional'),
  mass.number('Y / parent', 'y', 'mandatory'),
  mass.number('Y', 'yAbs', 'optional'),
  mass.number('Hauteur position', 'height', 'mandatory'),
  mass.number('Largeur position', 'width', 'mandatory'),
  mass.number('Largeur', 'width'),
  mass.number('Profondeur position', 'depth', 'mandatory'),
  mass.text('Identifiant', 'familyCode', 'mandatory'),
  mass.text('Libellé', 'name', 'mandatory'),
  mass.color('Couleur fond', 'color', 'mandatory'),
  mass.text('Identifiant Niveau 1', 'codeN1', 'optional'),
  mass.text('Libellé Niveau 1', 'nameN1', 'optional'),
  mass.color('Couleur Niveau 1', 'colorN1', 'optional'),
  mass.text('Identifiant Niveau 2', 'codeN2', 'optional'),
  mass.text('Libellé Niveau 2', 'nameN2', 'optional'),
  mass.color('Couleur Niveau 2', 'colorN2', 'optional'),
  mass.text('Identifiant Niveau 3', 'codeN3', 'optional'),
  mass.text('Libellé Niveau 3', 'nameN3', 'optional'),
  mass.color('Couleur Niveau 3', 'colorN3', 'optional'),
  ...mass.types(PlanogramElementType.Mass, PlanogramElementType.Shelf),
];
