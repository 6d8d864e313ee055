import type { PlanogramId } from '../model/planogram';

const wholeNumber = (text: string | undefined) => {
  const number = Number.parseInt(text ?? '', 10);
  return Number.isNaN(number) ? undefined : number;
};

/** Reads a planogram's id, "<dtb-id>,<smtpl-uid>", or only the second number. */
export function parsePlanoId(text: string | undefined): PlanogramId | undefined {
  const parts = (text ?? '').split(/,(.*)/s);
  const [dtbId, uid] = parts.length > 1 ? parts : [undefined, parts[0]];
  const smtplUid = wholeNumber(uid);
  return smtplUid === undefined ? undefined : { dtbId: wholeNumber(dtbId) ?? 0, smtplUid };
}
