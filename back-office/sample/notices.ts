/*
 * Turns a fixed table of messages into the notices of one subscriber. `sampleNotices` compares the
 * subscriber with `DEMO` as text and maps each row: its age becomes a timestamp, its position an
 * id, and its optional fourth entry overrides the defaults. The clock is read at the call, so a
 * notice stays equally old however long the program runs.
 */
import { DEMO } from './team';

/** A notification, as the inbox service keeps and sends it. */
export interface Notice {
  id: string;
  subject?: string;
  body: string;
  avatar?: string;
  createdAt: string;
  isRead: boolean;
  isArchived: boolean;
  redirect?: { url: string; target?: string };
}

export const SAMPLE_AVATAR = '/inbox-service/avatar.svg';

/**
 * Ages are counted in seconds: `25 * MINUTE` is 1500, which `sampleNotices` multiplies by 1000 for
 * the clock.
 */
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * Needed because a row without it comes out as read.
 */
const UNREAD = { isRead: false };
const ARCHIVED = { isArchived: true };
const leadsTo = (url: string) => ({ redirect: { url } });

/**
 * Rows must stand from newest to oldest, since nothing sorts them later. Ids follow the position,
 * so a row inserted at the top turns `notice-1` into `notice-2`.
 */
const OF_DEMO: [secondsAgo: number, subject: string | undefined, body: string, more?: Partial<Notice>][] = [
  [20, 'Nouveaux clients', 'Trois magasins ont rejoint votre secteur.', { ...UNREAD, ...leadsTo('/customers') }],
  [
    25 * MINUTE,
    'Commande livrée',
    "L'Épicerie Noël & Fils a reçu sa commande.",
    { ...UNREAD, ...leadsTo('/customer/1001') },
  ],
  [3 * HOUR, 'Direction régionale', 'Bravo pour les facings gagnés ce mois-ci.', { ...UNREAD, avatar: SAMPLE_AVATAR }],
  [DAY, 'Tarif de printemps', 'Le nouveau tarif est sur l’intranet.', leadsTo('https://intranet.breval.example/tarif')],
  [2 * DAY, undefined, 'Pensez à transmettre vos relevés avant vendredi.'],
  [4 * DAY, 'Rupture annoncée', 'Les sablés citron manqueront pendant deux semaines.\nProposez les sablés nature.'],
  [8 * DAY, 'Réclamation traitée', 'Un avoir a été émis pour les colis abîmés.'],
  [15 * DAY, 'Réunion de secteur', 'Elle se tiendra à Annecy, de 9 h à 17 h.'],
  [20 * DAY, 'Notes de frais', 'Celles du mois dernier sont remboursées.', ARCHIVED],
  [35 * DAY, 'Nouvelle PLV', 'Les stop-rayons de la gamme bio sont disponibles.'],
  [70 * DAY, 'Objectifs du trimestre', 'Vos objectifs de visites ont été mis à jour.'],
  [120 * DAY, 'Inventaire', 'L’entrepôt sera fermé le dernier vendredi du mois.', ARCHIVED],
  [200 * DAY, 'Formation', 'Votre inscription à la formation merchandising est confirmée.'],
  [370 * DAY, 'Bienvenue', 'Vous recevrez ici les avis du siège.'],
];

/** The notices of a subscriber, the newest first. Only "demo" has any. */
export const sampleNotices = (subscriber: string): Notice[] =>
  (subscriber === String(DEMO) ? OF_DEMO : []).map(([secondsAgo, subject, body, more], place) => ({
    id: `notice-${place + 1}`,
    subject,
    body,
    createdAt: new Date(Date.now() - secondsAgo * 1000).toISOString(),
    isRead: true,
    isArchived: false,
    ...more,
  }));

/**
 * A new object on each call, so a caller can switch channels without changing what the next one
 * gets.
 */
export const sampleChannels = (): Record<string, boolean> => ({ in_app: true, push: true, email: false, fax: false });
