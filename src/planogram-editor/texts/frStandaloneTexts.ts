import { briselI18n } from './briselI18n';

// French texts of the screens around the editor. A page in a frame need not download them.

const frGeneralTexts = {
  'load-failed': 'Le chargement a échoué.',
  pages: 'Pages',
  'page-number': 'Page {{page}}',
  'previous-page': 'Page précédente',
  'next-page': 'Page suivante',
};

const frPlanogramListTexts = {
  'no-planogram': 'Aucun planogramme trouvé',
  'creation-date': 'Créé le',
  'edited-at': 'Modifié le',
  'do-you-confirm-deleting-this-plano': 'Confirmez-vous la suppression de ce planogramme ?',
  'plano-deleted': 'Le planogramme a bien été supprimé',
  'cant-delete-plano': 'Impossible de supprimer le planogramme',
  'delete-plano': 'Supprimer le planogramme',
  'add-plano': 'Créer un planogramme',
  'be-careful-this-step-cant-be-undone': 'Attention, cette action est irréversible.',
  'planogram-create': 'Création de planogramme',
  'customer-not-allowed-to-create-plano': 'Ce client ne dispose pas des droits pour créer un planogramme.',
};

const frSessionTexts = {
  'change-url-title': "Entrez manuellement l'URL du serveur Orlatek.",
  'choose-a-shelf': 'Choix du rayon',
  'connect-to-an-existing-account': 'Connectez-vous à votre compte existant',
  'connect-to-corvia': 'Connectez-vous à Corvia',
  'connexion-success': 'Connexion réussie',
  'help-qr-scan': "Placez le QR code dans le cadre à l'écran",
  'orlatek-server-url': 'URL Serveur Orlatek',
  language: 'Langue',
  'language-selection': 'Choix de la langue',
  login: 'Se connecter',
  logout: 'Se déconnecter',
  'connexion-not-valid-ot-server': "Le serveur n'est pas un serveur Orlatek valide.",
  'connexion-unexpected-error': 'Erreur inattendue lors de la connexion : {{error}}',
  'connexion-unexpected-problem': 'Un problème inattendu est survenu lors de la connexion : {{error}}',
  'connexion-unknown-error': 'Erreur lors de la connexion',
  'connexion-invalid-password': 'Mot de passe incorrect',
  'connexion-invalid-op': "L'identifiant est invalide, resaisissez le.",
  'connexion-not-authorized-op': "Vous n'êtes pas autorisé à utiliser cette application.",
  'connexion-expired-password': 'Vous devez changer votre mot de passe !',
  'connexion-duplicate-email':
    'Vous avez plusieurs comptes associés à cet email, veuillez utiliser votre identifiant pour vous connecter.',
  'connexion-user-locked': 'Vous avez atteint le nombre maximal de tentatives autorisées.',
  'connexion-max-token-reached': 'Nombre de connexions maximum atteint. Veuillez réessayer ultérieurement.',
  'connexion-failed': 'La connexion a échoué.',
  'no-server-url': "Aucune URL Serveur. Renseignez une URL dans l'écran Paramètres",
  'no-shelf-error-msg': "L'utilisateur doit posséder au moins un rayon",
  'no-sync-url': "Aucune URL de synchronisation. Renseignez une URL dans l'écran Paramètres",
  password: 'Mot de passe',
  'password-mandatory': 'Mot de passe obligatoire',
  'scan-qr': 'Scan QRCode',
  'scan-qr-code': 'Scanner le QR code',
  'server-url': 'URL serveur',
  'server-url-changed': 'La nouvelle URL a bien été prise en compte',
  settings: 'Paramètres',
  shelf: 'Rayon',
  'shelf-change-error': 'Erreur lors du changement de rayon',
  'submit-url': "Soumettre l'URL",
  user: 'Utilisateur',
  version: 'Version',
  welcome: 'Bienvenue',
  'session-expired': 'Votre session est expirée',
  'password-again': 'Le plan reste ouvert. Saisissez le mot de passe de {{user}}, puis sauvegardez à nouveau.',
  camera: 'Appareil photo',
  'scanner-camera-refused': "L'accès à la caméra a été refusé. Autorisez-le dans les réglages, puis réessayez.",
  'scanner-no-camera': "Aucune caméra n'est disponible sur cet appareil.",
  'scanner-not-loaded': "Le lecteur de codes n'a pas pu être chargé. Vérifiez la connexion, puis réessayez.",
};

const frCustomerTexts = {
  customer: 'Client',
  'no-customer': 'Aucun client',
  'display-results': 'Afficher les résultats',
  'clear-search': 'Effacer',
  'name-asc': 'Nom (A à Z)',
  'name-desc': 'Nom (Z à A)',
  'city-asc': 'Ville (A à Z)',
  'cit-desc': 'Ville (Z à A)',
  'zip-asc': 'Code postal croissant',
  'zip-desc': 'Code postal décroissant',
  'sort-by': 'Trier par',
  'last-name': 'Nom',
  banner: 'Enseigne',
  'client-code': 'Code',
  'zip-code': 'Code postal',
  city: 'Ville',
  filtres: 'Filtres',
  'last-consulted': 'Derniers consultés',
  'not-filled-out': 'Non renseigné',
  'no-email': 'Aucune adresse e-mail',
  'no-phone-number': 'Pas de numéro de téléphone',
  'no-address-available': "Pas d'adresse",
  note: 'Note',
  type: 'Type',
  no_banner: 'Sans enseigne',
  name: 'Nom',
  'customer-selection': 'Sélection de client',
  'choose-customer': 'Choisissez un client',
  'not-read': "Ce client n'a pas pu être chargé.",
};

const frAppTexts = {
  home: 'Accueil',
  'banner-title': 'Améliorez la gestion de vos linéaires et de vos promotions',
  planograms: 'Plans',
  customers: 'Clients',
};

const frFilterDateTexts = {
  '3-last-months': '3 derniers mois',
  '12-last-months': '12 derniers mois',
  'to-come': 'À venir',
  'last-activities': 'Dernières activités',
  'last-year': 'Année n-1',
  to: 'au',
  'filter-by-date': 'Filtrer par date',
  dates: 'Dates',
  'start-date': 'Date de début',
  'end-date': 'Date de fin',
  search: 'Rechercher',
};

export const frStandaloneResources = {
  general: frGeneralTexts,
  PLANOGRAM: frPlanogramListTexts,
  session: frSessionTexts,
  customer: frCustomerTexts,
  app: frAppTexts,
  filterDate: frFilterDateTexts,
};

/** Adds these French texts. Replaces none, because the server's own texts may have come first. */
export function addStandaloneTexts() {
  for (const [namespace, texts] of Object.entries(frStandaloneResources)) {
    briselI18n.addResourceBundle('fr', namespace, texts, true, false);
  }
}
