const avatarColors = ['#693AA6', '#8D2164', '#F57200', '#2FB197', '#8D31D8', '#9D1B4F', '#205A48', '#CF3C26'];

type Person = { 'first-name'?: string; 'last-name'?: string };

export const fullName = (person: Person | null | undefined) =>
  `${person?.['first-name'] ?? ''} ${person?.['last-name'] ?? ''}`.trim();

/**
 * The name of the user to whom a record belongs, for records that carry it themselves, such as visits and store checks.
 */
export const ownerName = (record: { 'usr-first-name'?: string; 'usr-last-name'?: string }) =>
  fullName({ 'first-name': record['usr-first-name'], 'last-name': record['usr-last-name'] });

/** "jean dupont" is "JD". */
export const initials = (name: string) =>
  name
    .trim()
    .split(' ', 2)
    .map((word) => word.charAt(0).toUpperCase())
    .join('');

/** The colour of a person's avatar, the same on every screen. */
export const avatarColor = (id: number | string): string | undefined => avatarColors[Number(id) % avatarColors.length];
