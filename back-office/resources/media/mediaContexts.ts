import type { Fields, Records } from '../../records';
import { shownDay } from '../../sample/days';

/** The kinds of record that a file can be attached to, by `doc-assoc-table`: as queries name them, and as people do. */
const CONTEXTS: Record<string, [context: string, text: string]> = {
  CUSTOMER: ['customer', 'Client'],
  CALL_DATA: ['customer-interaction', 'Visite'],
  COLLECTION: ['collection', 'Relevé'],
  LITIGATION: ['litigation', 'Réclamation'],
  MKO_CONTRACT: ['promotion-contract', "Prise d'accord"],
  MKO: ['marketing-operation', 'Opération commerciale'],
};

/** The `id-resource` of the record that a picture is attached to; a customer's has no database part. */
export const attachedId = (media: Fields) =>
  media['doc-assoc-table'] === 'CUSTOMER'
    ? String(media['doc-assoc-uid'])
    : `${media['doc-assoc-dtb-id']},${media['doc-assoc-uid']}`;

/** The members that the server derives from a file's attachment. */
export function contextOf(media: Fields, records: Records): Fields {
  const [context, kind = ''] = CONTEXTS[String(media['doc-assoc-table'])] ?? [];
  if (context === 'customer') {
    return { context, 'context-text': `${kind} ${records.find('customer', media['doc-assoc-uid'])?.name}` };
  }
  const visit = context === 'customer-interaction' ? records.find(context, attachedId(media)) : undefined;
  if (!visit) return { context, 'context-text': context && `${kind} n° ${media['doc-assoc-uid']}` };
  const day = shownDay(String(visit['cll-date']));
  // A visit lists its pictures by shelf, also one that was attached to it later.
  return { context, 'context-text': `${kind} du ${day}`, 'slf-uid': media['slf-uid'] ?? visit['slf-uid'] };
}
