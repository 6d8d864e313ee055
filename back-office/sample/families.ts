/** The maker's products by department, range and family of products. */
export const FAMILY_TREE: Record<string, { color: number; note?: string; ranges: Record<string, string[]> }> = {
  Biscuits: {
    color: 0x3d8fe0,
    note: 'Pur beurre, cuits en Savoie',
    ranges: {
      Sablés: ['Sablés pur beurre', 'Sablés aux noisettes', 'Sablés citron'],
      Gaufrettes: ['Gaufrettes vanille', 'Gaufrettes praliné'],
      Madeleines: ['Madeleines nature', 'Madeleines fleur d’oranger', 'Madeleines marbrées'],
    },
  },
  Chocolats: {
    color: 0x2a4b7c,
    ranges: {
      Tablettes: ['Tablettes noir 70 %', 'Tablettes lait', 'Tablettes noir & fleur de sel'],
      Pralinés: ['Bouchées praliné', 'Rochers lait'],
      'Pâtes à tartiner': ['Pâte à tartiner noisette', 'Pâte à tartiner sans sucres ajoutés'],
    },
  },
  Confitures: {
    color: 0x5a3ce0,
    note: 'Cuites au chaudron, 55 % de fruits au moins',
    ranges: {
      'Fruits rouges': ['Confiture de fraise', 'Confiture de framboise', 'Gelée de groseille'],
      'Fruits du verger': ['Confiture d’abricot', 'Confiture de mirabelle', 'Confiture de figue'],
      Allégées: ['Confiture allégée fraise', 'Confiture allégée abricot'],
    },
  },
  'Miels et sirops': {
    color: 0x22b4f0,
    ranges: {
      Miels: ['Miel d’acacia', 'Miel de châtaignier', 'Miel toutes fleurs'],
      Sirops: ['Sirop de grenadine', 'Sirop de menthe', 'Sirop de cassis'],
    },
  },
  'Thés et infusions': {
    color: 0x5aa03c,
    ranges: {
      Thés: ['Thé vert menthe', 'Thé noir petit-déjeuner', 'Thé blanc pêche'],
      Infusions: ['Infusion verveine', 'Infusion tilleul', 'Infusion nuit calme'],
    },
  },
};

/**
 * Must match the text in `FAMILY_TREE` letter for letter: families are plain strings there,
 * without a uid, so renaming one side alone breaks the match and no type error tells. The tree
 * keeps a color per department only, and `Thés et infusions` has one, so nothing in the tree
 * itself marks this family as an exception.
 */
export const FAMILY_WITHOUT_COLOR = 'Infusion nuit calme';
