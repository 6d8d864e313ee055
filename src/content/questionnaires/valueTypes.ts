type QuestionKind =
  'integer' | 'positive-integer' | 'decimal' | 'positive-decimal' | 'date' | 'text' | 'yes-no' | 'choice';

const kinds: Record<number, QuestionKind> = {
  0: 'integer',
  1: 'positive-integer',
  2: 'decimal',
  3: 'date',
  5: 'text',
  6: 'positive-decimal',
  7: 'positive-decimal',
  502: 'yes-no',
  504: 'yes-no',
  505: 'yes-no',
};

/** The kind of answer that a visit's question takes. Undefined for a `vlt-uid` that the app has no field for. */
export function questionKind(vltUid: number | null | undefined): QuestionKind | undefined {
  if (vltUid === undefined || vltUid === null) return undefined;
  return kinds[vltUid] ?? (vltUid > 500 ? 'choice' : undefined);
}
