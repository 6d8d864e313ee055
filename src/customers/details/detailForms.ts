import type { DetailName, EditedText } from './detailFields';

/** Fields under each other; those of an inner list stand side by side. */
type Column = (DetailName | DetailName[])[];

export interface DetailSection {
  /** Key of its title. */
  title: string;
  columns: Column[];
  /** Over the whole width under the columns. */
  below?: DetailName[];
}

const hours: Column = ['openning-hours'];
const channels: DetailName[] = ['email', 'website'];

/** What a pharmacy's details tell, for wide screens. */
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

/** @param own columns that are ordered differently, by their section's title */
const inOneColumn = (sections: DetailSection[], own: Record<string, Column>): DetailSection[] =>
  sections.map(({ title, columns, below = [] }) => ({ title, columns: [own[title] ?? [...columns.flat(), ...below]] }));

/** The same as a narrow sheet shows it to read. */
export const compactSections = {
  pharmacy: inOneColumn(pharmacy, {
    qualification: ['banner-group', 'centrale', 'potentiel', ['CA N-1', 'CA N'], 'CA YTD', 'note'],
    gdpr: ['customer-mail', 'consent-colleted', 'consent-date'],
  }),
  gms: inOneColumn(gms, { qualification: ['banner', 'central', ['CA N-1 to date', 'CA N'], 'potentiel'] }),
};

export interface DetailForm {
  sections: DetailSection[];
  /** What the user may change. */
  edited: DetailName[];
  /** What he may change of a prospect besides. */
  editedOfProspect?: DetailName[];
  /** Telephone numbers and e-mail addresses that must be well formed. */
  checked: EditedText[];
  /** They are checked while the user types, else when he leaves the field. */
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
