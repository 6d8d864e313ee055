export const noCameraText = 'Aucune caméra détectée.';

const texts: Record<string, string> = {
  NotAllowedError: 'Accès à la caméra refusé. Autorise l’accès dans le navigateur.',
  NotFoundError: noCameraText,
  NotReadableError: 'La caméra est déjà utilisée par une autre application.',
  OverconstrainedError: 'Les contraintes vidéo sont trop strictes pour cette caméra.',
  AbortError: 'La caméra a mis trop de temps à démarrer (timeout).',
  SecurityError: 'Contexte non sécurisé. Utilise HTTPS ou localhost.',
};

/** The text that tells the user why the camera does not start, by the name of the browser's error. */
export function cameraErrorText(error: unknown): string {
  const name = (error as Partial<Error> | null | undefined)?.name;
  return texts[name ?? ''] ?? `Erreur caméra: ${name || String(error)}`;
}
