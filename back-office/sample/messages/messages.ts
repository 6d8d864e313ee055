/*
 * Builds the sample mails that DEMO received and sent, and the news from head office. Each group
 * lists its subjects and texts, then `message` turns them into records with a sender, receivers
 * and an age in days. Position in a list decides much: status, sender, receivers, date and finally
 * the message number. A message added in the middle therefore changes those after it, while one at
 * the end of its group changes only the numbers of the groups that follow.
 */
import type { Fields } from '../../records';
import { type AttachedFile, attachmentFields } from '../../resources/messages/attachments';
import { day, time } from '../days';
import { DEMO, MANAGER, RAYONS } from '../team';
import { batchList, displayPhoto, priceList, shelfPicture, wideTable } from './messageFiles';

/**
 * Also one of TEAM, which runs from 105 to 115, so head office receives its own news.
 */
const HEAD_OFFICE = 112;

/** Eleven colleagues. The users 103 and 118 have neither mail nor news. */
const TEAM = Array.from({ length: 11 }, (_, index) => 105 + index);

type Receiver = readonly [usrUid: number, status: number];

/**
 * `text` is HTML. `fields` is spread last over the record and wins over computed members.
 */
interface SampleMessage {
  subject: string;
  text: string;
  files?: AttachedFile[];
  fields?: Fields;
}

/**
 * The texts go in as they stand, so they may hold tags such as `<strong>`.
 */
const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');

const short = ([subject, text]: readonly [string, string]): SampleMessage => ({ subject, text: paragraphs(text) });

const letter = (lines: readonly [string, string]): SampleMessage => ({
  subject: lines[0],
  text: paragraphs('Bonjour,', lines[1], 'Bonne journée.'),
});

/**
 * The sender's number stays a number, while those of the receivers become strings.
 */
function message({ subject, text, files, fields }: SampleMessage, from: number, to: Receiver[], daysAgo: number) {
  // Spreads messages over the day, from 8 to 17 h, with the same result for the same age: 7 days
  // ago gives hour 8 + 7 = 15 and minute 119 % 60 = 59.
  const sentAt = `${day(-daysAgo)} ${time(8 + (daysAgo % 10), (daysAgo * 17) % 60)}`;
  return {
    'dtb-id': 1,
    'usr-uid': from,
    'create-date': sentAt,
    'send-timestamp': sentAt,
    'start-date': day(-daysAgo),
    priority: 0,
    status: 1,
    subject,
    text,
    'receiver-data': to.map(([usrUid, status]) => ({ '@rel': 'receiver', 'usr-uid': String(usrUid), status })),
    ...(files && attachmentFields(files)),
    ...fields,
  };
}

/**
 * A function rather than a constant, because `shelfPicture` draws and encodes an image: that waits
 * until the messages are made. It runs twice, for a mail and for a news item.
 */
const launchText = () =>
  [
    '<h2>La gamme Pur Beurre arrive</h2>',
    paragraphs(
      'Quatre références entrent au catalogue le mois prochain. <strong>Objectif&nbsp;: 80&nbsp;% de DN</strong> à la fin du trimestre.',
    ),
    shelfPicture(),
    '<h2>Tarifs et volumes attendus</h2>',
    wideTable,
    '<h2>À chaque visite</h2>',
    '<ol><li>Présenter les échantillons au chef de rayon.</li><li>Demander deux facings par référence, à hauteur des yeux.</li><li>Photographier le rayon avant et après.</li></ol>',
    paragraphs(
      'Les présentoirs de comptoir partent de l’entrepôt cette semaine. Comptez-en un par supermarché et deux par hypermarché.',
      'Les animations du samedi se réservent auprès de votre directeur régional, trois semaines à l’avance.',
      'L’argumentaire est sur <a href="https://breval.example/pur-beurre">le site de la gamme</a>.',
    ),
  ].join('');

const recallText = [
  paragraphs(
    'Vérifiez les lots <strong>L2411A</strong>, <strong>L2411B</strong> et <strong>L2412A</strong> à chaque visite : leur étiquette ne mentionne pas les noisettes.',
  ),
  '<ol><li>Faites-les retirer du rayon et de la réserve.</li><li>Comptez les paquets et photographiez le numéro de lot.</li><li>Saisissez un retour : le magasin reçoit son avoir sous huit jours.</li><li>Laissez l’affichette de rappel à l’accueil.</li></ol>',
  paragraphs('Les autres lots restent en vente. Merci à tous !'),
].join('');

const RECEIVED = [
  ['Réunion régionale de jeudi', 'Nous commençons à 9 h. Apportez vos chiffres du mois.'],
  ['Rupture sur les galettes 150 g', 'Le réassort est attendu en début de semaine prochaine.'],
  ['Notes de frais', 'Merci de me les remettre avant le 5 du mois.'],
  ['Tournée en binôme', 'Je t’accompagne mardi\u00a0: rendez-vous devant le premier magasin.'],
  ['Échantillons disponibles', 'Deux cartons t’attendent à l’agence.'],
  ['Ouverture d’un magasin à Annecy', 'Le directeur cherche un fournisseur pour son rayon biscuits.'],
  ['Révision du véhicule', 'Le garage te propose vendredi matin.'],
  ['Bravo pour la tête de gondole', 'Le magasin a doublé ses ventes en une semaine.'],
  ['Congés d’été', 'Indique-moi tes dates dès que possible.'],
  ['Inventaire de l’entrepôt', 'Aucune livraison ne partira ce jour-là.'],
  ['Mise à jour des tablettes', 'Pense à synchroniser avant de la lancer.'],
  ['Bienvenue dans l’équipe', 'Ton secteur et ta liste de clients sont prêts.'],
] as const;

/**
 * The mails written out come first since the statuses, senders and second receivers below go by
 * index; the plain letters of RECEIVED fill up the list.
 */
function receivedMails() {
  const mails: SampleMessage[] = [
    {
      ...letter([
        'Rappel produit\u00a0: palets aux amandes',
        'Retirez <strong>sans délai</strong> les lots de la liste jointe.',
      ]),
      files: [displayPhoto, priceList('TARIF.PDF'), batchList],
    },
    { subject: 'Lancement de la gamme Pur Beurre\u00a0: tarifs, volumes et consignes', text: launchText() },
    { ...letter(['Nouveau tarif', 'Il s’applique dès le premier du mois.']), files: [priceList('tarif-general.pdf')] },
    short(['', 'Peux-tu me rappeler ce soir\u00a0?']),
    {
      ...letter(['Code de la réserve', 'Il a changé\u00a0: demande-le à l’accueil.']),
      fields: { 'send-timestamp': undefined },
    },
    ...RECEIVED.map(letter),
  ];
  // For DEMO's copy of the first six mails; later ones get 2.
  const statuses = [0, 0, 2, 1, 3, 0];
  // Taken in turn, so mail 5 is from head office again, like mail 0.
  const senders = [HEAD_OFFICE, MANAGER, HEAD_OFFICE, 107, 109];
  // The first three mails go to RAYONS as well, with a status that differs from DEMO's in the
  // first. Ages are odd numbers of days: 1, 3, 5 and so on.
  return mails.map((mail, index) => {
    const to: Receiver[] = [[DEMO, statuses[index] ?? 2]];
    if (index < 3) to.push([RAYONS, index === 0 ? 2 : 0]);
    return message(mail, senders[index % senders.length] ?? MANAGER, to, 1 + 2 * index);
  });
}

const SENT = [
  ['Covoiturage pour le séminaire', 'Il me reste trois places au départ de Lyon.'],
  ['Compte rendu de la semaine', 'Vingt-deux visites, neuf commandes.'],
  ['Demande de présentoirs', 'Il m’en faudrait six pour le mois prochain.'],
  ['Prix constatés chez un concurrent', 'Leurs sablés sont passés sous les deux euros.'],
  ['Livraison incomplète à Grenoble', 'Il manque quatre cartons de galettes.'],
  ['Échange de tournée', 'Peux-tu prendre mes deux magasins de vendredi\u00a0?'],
  ['Photos de l’animation', 'Elles sont sur la fiche du client.'],
  ['Mes dates de congés', 'Les deux premières semaines d’août.'],
  ['Merci pour l’accueil', 'Tout est en ordre pour ma première tournée.'],
] as const;

function sentMails() {
  // Every third receiver has status 2, the others 0, so that one mail shows both: RAYONS, 107, 110
  // and 113 have 2.
  const everybody = [RAYONS, ...TEAM].map((usrUid, index): Receiver => [usrUid, index % 3 === 0 ? 2 : 0]);
  const two: Receiver[] = [
    [MANAGER, 2],
    [107, 0],
  ];
  // The first mail goes to everybody, the second to MANAGER alone, and the rest fall back to
  // `two`.
  const receivers = [everybody, two.slice(0, 1)];
  return SENT.map((lines, index) => message(letter(lines), DEMO, receivers[index] ?? two, 2 + 3 * index));
}

const OLDER_NEWS = [
  'Résultats du trimestre',
  'Challenge des têtes de gondole',
  'Horaires de l’entrepôt',
  'Nouvelle grille de remises',
  'Salon de l’alimentation',
  'Emballages recyclables',
  'Formation à la négociation',
  'Calendrier des promotions',
  'Enquête de satisfaction',
  'Sécurité sur la route',
  'Séminaire de rentrée',
];

/**
 * Four items for DEMO come first, then eleven subjects for each of two regions, 26 in all.
 */
function news() {
  const forDemo: SampleMessage[] = [
    {
      subject: 'Challenge de printemps',
      text: '<style>p{padding:12px;border-radius:8px;background:#fff7d9;text-align:center}b{font-size:24px;color:#d04900}</style><p><b>Un week-end à gagner</b><br>pour les trois meilleures progressions.</p>',
    },
    {
      ...short(['Le nouveau tarif est arrivé', 'Il remplace le précédent dès lundi.']),
      files: [priceList('tarif-general.pdf'), displayPhoto],
    },
    { subject: 'Lancement de la gamme Pur Beurre', text: launchText() },
    {
      subject: 'Rappel des palets aux amandes',
      text: recallText,
      fields: { priority: 1 },
    },
  ];
  const older = ['Nord', 'Sud'].flatMap((region) =>
    OLDER_NEWS.map((subject) =>
      short([`${subject} (${region})`, 'Votre directeur régional vous en dira plus à la prochaine réunion.']),
    ),
  );
  // The limits rely on that order: DEMO gets the first 4 items, RAYONS the first 12, and TEAM all
  // of them. DEMO is therefore not among the receivers of the regional items.
  return [...forDemo, ...older].map((item, index) => {
    const to = [...(index < 4 ? [DEMO] : []), ...(index < 12 ? [RAYONS] : []), ...TEAM];
    const sent = message(
      item,
      HEAD_OFFICE,
      to.map((usrUid) => [usrUid, 0]),
      1 + 3 * index,
    );
    return { ...sent, 'info-n1': 1, ...(index % 5 !== 2 && { '@can-delete': true }) };
  });
}

/**
 * Numbered after joining, so that the numbers are unique across the groups: 17 received mails from
 * 9001, 9 sent ones from 9018 and the news from 9027.
 */
export const sampleMessages = (): Fields[] =>
  [...receivedMails(), ...sentMails(), ...news()].map((fields, index) => ({ ...fields, 'msg-uid': 9001 + index }));
