import type { DetailName, EditedText } from './detailFields';

/** Fields below each other. Those of an inner list stand side by side. */
type Column = (DetailName | DetailName[])[];

export interface DetailSection {
  /** The text key of the title. */
  title: string;
  columns: Column[];
  /** Fields below the columns, over the whole width. */
  below?: DetailName[];
}

const hours: Column = ['openning-hours'];
const channels: DetailName[] = ['email', 'website'];

/** The sections of a pharmacy's details, for wide screens. */
const pharmacy: DetailSection[] = [
  {
    title: 'identification',
    columns: [
      ['name', 'registered-name', 'type', 'internal-code', 'adress', 'panel-region'],
      ['phone', 'fax', 'email', 'recovery-email', 'website', 'language'],
    ],
  },
  {
    title: 'qualification',
    columns: [
      ['banner-group', 'centrale', 'potentiel'],
      ['CA N-1', 'CA N', 'CA YTD'],
    ],
    below: ['note'],
  },
  { title: 'divers', columns: [['order-status', 'payment-terms', 'tva-code'], hours] },
  { title: 'gdpr', columns: [['customer-mail', 'consent-date'], ['consent-colleted']] },
];

const gms: DetailSection[] = [
  {
    title: 'identification',
    columns: [
      ['name', 'type', 'internal-code', 'adress'],
      ['phone', 'email', 'website'],
    ],
  },
  {
    title: 'qualification',
    columns: [
      ['banner', 'central', 'potentiel'],
      ['CA N-1 to date', 'CA N'],
    ],
  },
  { title: 'divers', columns: [['order-status', 'SIRET', 'tva-code'], hours] },
];

const prospect: DetailSection[] = [
  {
    title: 'identification',
    columns: [
      ['name', 'type', 'banner', 'SIRET'],
      ['adress', 'phone', 'email', 'website'],
    ],
  },
  { title: 'qualification', columns: [['order-status', 'payment-method']] },
  { title: 'divers', columns: [['SIRET', 'tva-code'], hours] },
];

/**
 * Puts the fields of each section into one column.
 * @param own columns with an order of their own, by the title of their section
 */
const inOneColumn = (sections: DetailSection[], own: Record<string, Column>): DetailSection[] =>
  sections.map(({ title, columns, below = [] }) => ({ title, columns: [own[title] ?? [...columns.flat(), ...below]] }));

/** The sections for narrow sheets, which only show the details. */
export const compactSections = {
  pharmacy: inOneColumn(pharmacy, {
    qualification: ['banner-group', 'centrale', 'potentiel', ['CA N-1', 'CA N'], 'CA YTD', 'note'],
    gdpr: ['customer-mail', 'consent-colleted', 'consent-date'],
  }),
  gms: inOneColumn(gms, { qualification: ['banner', 'central', ['CA N-1 to date', 'CA N'], 'potentiel'] }),
};

export interface DetailForm {
  sections: DetailSection[];
  /** The fields that the user may edit. */
  edited: DetailName[];
  /** Further fields that the user may edit for a prospect. */
  editedOfProspect?: DetailName[];
  /** Telephone numbers and e-mail addresses that must be valid. */
  checked: EditedText[];
  /** Checks the `checked` fields while the user types. Otherwise they are checked when he leaves the field. */
  checksTyping?: boolean;
}

export const detailForms = {
  pharmacy: {
    sections: pharmacy,
    edited: [
      ...channels,
      'recovery-email',
      'language',
      'note',
      'openning-hours',
      'customer-mail',
      'consent-date',
      'consent-colleted',
    ],
    editedOfProspect: ['name', 'registered-name', 'type', 'adress', 'phone', 'fax', 'banner-group'],
    checked: ['email', 'info-a2', 'info-a3'],
  },
  gms: {
    sections: gms,
    edited: ['phone', ...channels, 'openning-hours'],
    checked: ['phone', 'email'],
    checksTyping: true,
  },
  prospect: {
    sections: prospect,
    edited: ['type', 'banner', 'adress', 'phone', ...channels, 'openning-hours'],
    checked: ['phone', 'email'],
    checksTyping: true,
  },
} satisfies Record<string, DetailForm>;
