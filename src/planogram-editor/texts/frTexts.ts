/**
 * The editor's French texts. They are built in, and stand in for texts that another language lacks. The screens around
 * the editor bring their own.
 */

const frGeneralTexts = {
  accept: 'Accepter',
  cancel: 'Annuler',
  create: 'Créér',
  confirm: 'Confirmer',
  error: 'Erreur',
  'field-mandatory': 'Champ obligatoire',
  or: 'Ou',
  retry: 'Réessayer',
};

const frEditorTexts = {
  Ajouter: 'Ajouter',
  Ajustement_auto: 'Ajustement auto',
  Allocation: 'Allocation',
  apply: 'Appliquer',
  brand: 'Marque',
  cancel: 'Annuler',
  'confirm-quit': "Le plan n'est pas sauvegardé",
  'confirm-quit-message': 'Souhaitez-vous sauvegarder les modifications du plan\u00a0?',
  Details: 'Détails',
  Dimensions: 'Dimensions',
  Dupliquer: 'Dupliquer',
  Espacement: 'Espacement',
  Etagere: 'Etagère',
  Etageres: 'Etagères',
  'furniture-model': 'Modèle de meuble',
  Hauteur: 'Hauteur',
  Hauteur_base: 'Hauteur base',
  Largeur: 'Largeur',
  Largeur_totale_etageres: 'Largeur totale étagères',
  Le_planogramme_a_ete_sauvegarde: 'Le planogramme a été sauvegardé avec succès !',
  'loading-in-progress': 'Chargement en cours...',
  Masse: 'Masse',
  Masse_invalide: 'Masse invalide',
  Masse_non_relevee: 'Masse non relevée',
  'Masses-renamed': 'Masses renommées',
  'Masses-removed': 'Masses supprimées',
  Meuble: 'Meuble',
  Modifier: 'Modifier',
  'no-planogram-loaded': 'Aucun planogramme chargé',
  Nombre: 'Nombre',
  Nouveau_meuble: 'Nouveau meuble',
  'number-of-furniture': 'Nombre de meubles',
  'plano-not-found': 'Plan non trouvé en base',
  Profondeur: 'Profondeur',
  Repartition_de_la_masse: 'Répartition de la masse',
  Repartition_masse_pourcent: 'Répartition masse',
  Sauvegarder: 'Sauvegarder',
  'do-not-save': 'Ne pas sauvegarder',
  'success-duplicate': 'Le planogramme a été dupliqué avec succès !',
  'success-validate': 'Le planogramme a été validé avec succès !',
  title: 'Titre',
  type: 'Type',
  status: 'Statut',
  Validation: 'Validation',
  Valider: 'Valider',
  'error-loading-furniture': 'Erreur lors du chargment du meuble.',
  export: 'Export',
  'update-from-database': 'Mise à jour depuis la base de données',
  'duplicate-family-code': 'Doublons de code famille',
  'duplicate-family-code-message':
    'Impossible de modifier le plan : le catalogue contient des doublons de code famille.',
  'error-loading-planogram': 'Le planogramme ne peut pas être lu : {{error}}',
  'error-saving': "Le planogramme n'est pas sauvegardé, vos modifications sont conservées ici : {{error}}",
  'error-export': "L'image n'a pas pu être créée : {{error}}",
  back: 'Retour',
  actions: 'Actions',
  'on-date': 'le\u00a0{{date}}',
};

/** The French texts by namespace: "BRS:Masse" is `Masse` in `BRS`. */
export const frResources = {
  general: frGeneralTexts,
  BRS: frEditorTexts,
  PLANOGRAM: {
    planogram: 'Planogramme',
    'creation-not-confirmed':
      "Le serveur n'a pas confirmé la création du planogramme. Vérifiez la liste avant de réessayer.",
  },
  session: {
    'connexion-no-response-from-server': 'Pas de réponse du serveur',
    'no-answer-maybe-saved':
      "Pas de réponse du serveur. L'enregistrement a peut-être eu lieu : vérifiez avant de réessayer.",
  },
  customer: { close: 'Fermer' },
};
