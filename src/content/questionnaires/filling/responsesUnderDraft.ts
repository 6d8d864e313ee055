import { type ConnectionMode, connection } from '../../../core/connection/serverUrls';
import { currentOwner } from '../../../core/session/owner';
import { hasDraft } from '../../../core/store/drafts';
import { type QuestionnaireResponseRecord, SYSTEM } from '../questionnaire';

/** The stored answers that each questionnaire's form last read, by user and draft, with the connection mode. */
const lastRead = new Map<string, { mode: ConnectionMode; responses: QuestionnaireResponseRecord[] }>();

/**
 * Gives the stored answers that a form puts under the draft of its user. To a draft from the other connection mode
 * belong the answers that were stored there: this database may lack them or hold older ones, and the form would hide,
 * and not save, the typed answers that depend on them.
 * @param stored the answers that this database holds
 */
export function responsesUnderDraft(draftName: string, stored: QuestionnaireResponseRecord[]) {
  const key = `${currentOwner()} ${draftName}`;
  const earlier = lastRead.get(key);
  if (!earlier || earlier.mode === connection.mode || !hasDraft(draftName)) {
    lastRead.set(key, { mode: connection.mode, responses: stored });
    return stored;
  }
  // Leaves out "System": how far the questionnaire is, this database says itself.
  const others = earlier.responses.filter(({ name }) => name !== SYSTEM);
  const isReplaced = (own: QuestionnaireResponseRecord) =>
    others.some(({ id, name }) => id === own.id && name === own.name);
  return [...stored.filter((own) => !isReplaced(own)), ...others];
}
