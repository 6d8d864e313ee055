/** The text as which an answer is stored: JSON for a list or an object, otherwise the plain value. */
export const answerText = (answer: unknown) =>
  typeof answer === 'object' && answer !== null ? JSON.stringify(answer) : String(answer ?? '');

function isJsonText(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

/** Reads the text of a stored answer. "12.50" and a code of twenty digits stay texts: as numbers they would change. */
export function readAnswerText(text: string): unknown {
  if (!isJsonText(text)) return text;
  const answer: unknown = JSON.parse(text);
  const isListOrObject = typeof answer === 'object' && answer !== null;
  return isListOrObject || answerText(answer) === text ? answer : text;
}
