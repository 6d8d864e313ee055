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

/** What a visit's question asks for, by its `vlt-uid`. Nothing when it is not asked, and so cannot be required either. */
export function questionKind(vltUid: number | null | undefined): QuestionKind | undefined {
  if (vltUid === undefined || vltUid === null) return undefined;
  return kinds[vltUid] ?? (vltUid > 500 ? 'choice' : undefined);
}
