/** An answer as it is stored: a list or an object as JSON, anything else as it reads. */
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

/** The answer that a stored text stands for. "12.50" and a code of twenty digits stay texts: as numbers they would change. */
export function readAnswerText(text: string): unknown {
  if (!isJsonText(text)) return text;
  const answer: unknown = JSON.parse(text);
  const isListOrObject = typeof answer === 'object' && answer !== null;
  return isListOrObject || answerText(answer) === text ? answer : text;
}
