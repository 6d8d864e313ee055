/**
 * Describes a French store audit as plain data: three page objects that STORE_AUDIT joins in the
 * order of its `pages` array. A question refers to another by its name in braces, so
 * "travaux-detail" depends on the question called "travaux", and a new name has to be changed in
 * both places. Names differ across all three pages, not only within one. The zones keep a number
 * as value beside their texts by language: 2 goes with "Périphérie" in French and "Stadtrand" in
 * German.
 */
const store = {
  name: 'magasin',
  title: 'Le magasin',
  elements: [
    {
      type: 'html',
      name: 'consigne',
      html: '<p>À remplir <b>avec le chef de rayon</b>, en plusieurs fois si nécessaire.</p>',
    },
    { type: 'text', name: 'interlocuteur', title: 'Personne rencontrée', isRequired: true },
    { type: 'datepicker', name: 'renovation', title: 'Date de la dernière rénovation' },
    {
      type: 'dropdown',
      name: 'zone',
      title: 'Zone de chalandise',
      choices: [
        { value: 1, text: { default: 'Town centre', fr: 'Centre-ville', de: 'Innenstadt' } },
        { value: 2, text: { default: 'Outskirts', fr: 'Périphérie', de: 'Stadtrand' } },
        { value: 3, text: { default: 'Countryside', fr: 'Zone rurale', de: 'Land' } },
      ],
    },
    { type: 'boolean', name: 'travaux', title: 'Des travaux sont-ils prévus\u00a0?' },
    { type: 'comment', name: 'travaux-detail', title: 'Lesquels\u00a0?', visibleIf: '{travaux} = true' },
  ],
};

/**
 * Each column of "concurrence" sets its own cell type, so two rows and two columns make four
 * cells: a number and a level for each row.
 */
const shelf = {
  name: 'rayon',
  title: 'Le rayon',
  elements: [
    {
      type: 'checkbox',
      name: 'gammes',
      title: 'Gammes présentes',
      choices: ['Biscuits', 'Confitures', 'Thés et cafés', 'Chocolats'],
      showOtherItem: true,
    },
    { type: 'rating', name: 'tenue', title: 'Tenue du rayon' },
    {
      type: 'matrix',
      name: 'etat',
      title: 'État du matériel',
      columns: ['Bon', 'Usé', 'Absent'],
      rows: ['Réglettes', 'Présentoir'],
    },
    {
      type: 'matrixdropdown',
      name: 'concurrence',
      title: 'Concurrence',
      columns: [
        { name: 'facings', title: 'Facings', cellType: 'text', inputType: 'number' },
        { name: 'niveau', title: 'Niveau', cellType: 'dropdown', choices: ['Yeux', 'Mains', 'Sol'] },
      ],
      rows: ['Marque du distributeur', 'Premier prix'],
    },
    { type: 'signaturepad', name: 'signature', title: 'Signature du chef de rayon' },
  ],
};

/**
 * No question here is required: the audit's one required answer is "interlocuteur" on the first
 * page.
 */
const conclusion = {
  name: 'conclusion',
  title: 'Pour finir',
  elements: [
    { type: 'radiogroup', name: 'suite', title: 'Suite à donner', choices: ['Aucune', 'Rappeler', 'Revenir'] },
    { type: 'file', name: 'plan', title: 'Plan du magasin', maxSize: 2_000_000 },
    { type: 'comment', name: 'remarques', title: 'Remarques' },
  ],
};

/** Three pages, with every kind of question that the head office uses. */
export const STORE_AUDIT = {
  locale: 'fr',
  title: 'Audit du point de vente',
  showProgressBar: true,
  completedHtml: '<h3>Merci\u00a0!</h3>',
  pages: [store, shelf, conclusion],
};
