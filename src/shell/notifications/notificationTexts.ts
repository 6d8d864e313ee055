/*
 * Holds the wording of the notification centre in five languages and picks one of them by the
 * user's language code. Each language is a plain object with the same keys, and the French one
 * sets the shape for the others. `useNotificationTexts` takes the current code from i18next and
 * passes it to `notificationTextsOf`, which needs no React and can be tested by itself. The answer
 * pairs the texts with the code they belong to, so that a caller can format times in the language
 * of the words.
 */
import { useTranslation } from 'react-i18next';

// The texts of the notification centre are apart, so that the sign-in page need not download them.

const channels = (inApp: string, email: string): Record<string, string> => ({
  in_app: inApp,
  inApp,
  push: 'Push',
  email,
  sms: 'SMS',
  chat: 'Chat',
});

/**
 * This object has two roles: `NotificationTexts` is derived from it, and it is the answer for a
 * code that has no entry. A key that is removed here disappears from the type, so the other
 * languages no longer compile until they drop it too.
 */
const fr = {
  inbox: 'Notifications',
  unread: 'Non lues',
  all: 'Toutes',
  archived: 'Archivées',
  markAllRead: 'Tout marquer comme lu',
  archiveAll: 'Tout archiver',
  archiveRead: 'Archiver les notifications lues',
  emptyTitle: 'Vous êtes à jour',
  emptyText: 'Vos nouvelles notifications apparaîtront ici.',
  loadMore: 'Voir plus',
  markRead: 'Marquer comme lu',
  markUnread: 'Marquer comme non lu',
  archive: 'Archiver',
  unarchive: 'Désarchiver',
  more: "Plus d'actions",
  error: 'Impossible de charger les notifications. Réessayez plus tard.',
  actionFailed: "La modification n'a pas été enregistrée. Réessayez plus tard.",
  channels: channels("Dans l'application", 'E-mail'),
};

/**
 * Without `as const` the texts are typed as `string`, so another language may word them
 * differently but must have the same keys. The names inside `channels` are not checked that way,
 * as a `Record` accepts any key; they agree because each language builds them with the same
 * function.
 */
type NotificationTexts = typeof fr;

const en: NotificationTexts = {
  inbox: 'Notifications',
  unread: 'Unread',
  all: 'All',
  archived: 'Archived',
  markAllRead: 'Mark all as read',
  archiveAll: 'Archive all',
  archiveRead: 'Archive read notifications',
  emptyTitle: "You're all caught up",
  emptyText: 'New notifications will appear here.',
  loadMore: 'Load more',
  markRead: 'Mark as read',
  markUnread: 'Mark as unread',
  archive: 'Archive',
  unarchive: 'Unarchive',
  more: 'More actions',
  error: 'Notifications could not be loaded. Try again later.',
  actionFailed: 'The change was not saved. Try again later.',
  channels: channels('In-app', 'Email'),
};

const es: NotificationTexts = {
  inbox: 'Notificaciones',
  unread: 'No leídas',
  all: 'Todas',
  archived: 'Archivadas',
  markAllRead: 'Marcar todo como leído',
  archiveAll: 'Archivar todo',
  archiveRead: 'Archivar las notificaciones leídas',
  emptyTitle: 'Estás al día',
  emptyText: 'Las nuevas notificaciones aparecerán aquí.',
  loadMore: 'Ver más',
  markRead: 'Marcar como leída',
  markUnread: 'Marcar como no leída',
  archive: 'Archivar',
  unarchive: 'Desarchivar',
  more: 'Más acciones',
  error: 'No se pudieron cargar las notificaciones. Inténtalo más tarde.',
  actionFailed: 'El cambio no se ha guardado. Inténtalo más tarde.',
  channels: channels('En la aplicación', 'Correo electrónico'),
};

const it: NotificationTexts = {
  inbox: 'Notifiche',
  unread: 'Non lette',
  all: 'Tutte',
  archived: 'Archiviate',
  markAllRead: 'Segna tutte come lette',
  archiveAll: 'Archivia tutte',
  archiveRead: 'Archivia le notifiche lette',
  emptyTitle: 'Sei aggiornato',
  emptyText: 'Le nuove notifiche appariranno qui.',
  loadMore: 'Mostra altro',
  markRead: 'Segna come letta',
  markUnread: 'Segna come non letta',
  archive: 'Archivia',
  unarchive: 'Ripristina',
  more: 'Altre azioni',
  error: 'Impossibile caricare le notifiche. Riprova più tardi.',
  actionFailed: 'La modifica non è stata salvata. Riprova più tardi.',
  channels: channels("Nell'app", 'E-mail'),
};

const de: NotificationTexts = {
  inbox: 'Benachrichtigungen',
  unread: 'Ungelesen',
  all: 'Alle',
  archived: 'Archiviert',
  markAllRead: 'Alle als gelesen markieren',
  archiveAll: 'Alle archivieren',
  archiveRead: 'Gelesene Benachrichtigungen archivieren',
  emptyTitle: 'Sie sind auf dem neuesten Stand',
  emptyText: 'Neue Benachrichtigungen werden hier angezeigt.',
  loadMore: 'Mehr anzeigen',
  markRead: 'Als gelesen markieren',
  markUnread: 'Als ungelesen markieren',
  archive: 'Archivieren',
  unarchive: 'Wiederherstellen',
  more: 'Weitere Aktionen',
  error: 'Benachrichtigungen konnten nicht geladen werden. Versuchen Sie es später erneut.',
  actionFailed: 'Die Änderung wurde nicht gespeichert. Versuchen Sie es später erneut.',
  channels: channels('In der App', 'E-Mail'),
};

/**
 * A new language is found only once it stands here. Its key must be two lower-case letters,
 * because the lookup compares it with the start of the code as it comes: "EN" would miss `en` and
 * get French.
 */
const notificationTexts: Record<string, NotificationTexts> = { fr, en, es, it, de };

/** The texts for the user's language. French stands in for a language without texts, also in the times. */
export function notificationTextsOf(code: string) {
  // Drops the region: "en-GB" becomes "en", while "pl" stays as it is.
  const language = code.slice(0, 2);
  // The type promises texts for any string, but an unknown language gives undefined here, so the
  // next line has to check.
  const texts = notificationTexts[language];
  return texts ? { language, texts } : { language: 'fr', texts: fr };
}

/**
 * Follows the rules of hooks. A component that uses it renders again with other texts when the
 * user changes the language.
 */
export const useNotificationTexts = () => notificationTextsOf(useTranslation().i18n.language);
