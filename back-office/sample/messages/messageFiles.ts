/*
 * Holds the attachments and the HTML pieces that the sample messages share. Attachments carry a
 * function for their bytes, so a file is drawn or written when it is asked for and not when the
 * module loads. The price rows serve both the PDF and the wide table.
 */
import type { AttachedFile } from '../../resources/messages/attachments';
import { drawPng } from '../files/drawPng';
import { writePdf } from '../files/writePdf';

/**
 * The cells follow the order of PRICE_TITLES; a new column has to be added to both.
 */
const PRICES = [
  ['Sablés pur beurre 200 g', '12', '1,42 €', '2,19 €'],
  ['Galettes au sel 150 g', '16', '1,18 €', '1,85 €'],
  ['Palets aux amandes 125 g', '16', '1,64 €', '2,49 €'],
  ['Crêpes dentelle 100 g', '20', '1,31 €', '1,99 €'],
];

const PRICE_TITLES = ['Produit', 'PCB', 'Tarif', 'PVC'];

export const priceList = (name: string): AttachedFile => ({
  name,
  bytes: () =>
    writePdf([
      { title: 'Tarif général', lines: [PRICE_TITLES, ...PRICES] },
      { title: 'Remises', lines: ['Dès 10 cartons : 3 %', 'Dès 25 cartons : 5 %', 'Palette complète : 8 %'] },
      { title: 'Conditions de livraison', lines: ['Franco dès 350 euros.', 'Livraison sous 72 heures.'] },
    ]),
});

export const displayPhoto: AttachedFile = { name: 'presentoir.png', bytes: () => drawPng(41, { scene: 'display' }) };

/**
 * The same three lots are named in the text of the product recall.
 */
export const batchList: AttachedFile = {
  name: 'lots-concernes.txt',
  bytes: () => Buffer.from('Lots concernés :\nL2411A\nL2411B\nL2412A\n'),
};

/** A picture within the text of a message. */
export const shelfPicture = () =>
  `<img alt="Rayon biscuits" src="data:image/png;base64,${drawPng(42, { width: 900, height: 420, scene: 'shelf' }).toString('base64')}">`;

const row = (cells: string[], tag: string) =>
  `<tr>${cells.map((cell) => `<${tag} style="border:1px solid #ccc;padding:6px 12px">${cell}</${tag}>`).join('')}</tr>`;

/**
 * Adds six columns to the four of the price list. The volumes are computed: the second product in
 * March has 40 + 15 + 10 = 65 cartons.
 */
const MONTHS = ['Janvier', 'Février', 'Mars', 'Avril', 'Mai', 'Juin'];

/** A table that is wider than a phone. */
export const wideTable = [
  '<table style="border-collapse:collapse;white-space:nowrap;margin-bottom:1em">',
  row([...PRICE_TITLES, ...MONTHS], 'th'),
  ...PRICES.map((cells, line) =>
    row([...cells, ...MONTHS.map((_, month) => `${40 + 15 * line + 5 * month} cartons`)], 'td'),
  ),
  '</table>',
].join('');
