import { translator } from '../../../core/translator';
import { questionCondition } from '../questionCondition';
import type { QuestionRecord } from '../questionnaire';

function sorted(questions: QuestionRecord[]): QuestionRecord[] {
  if (!questions.some((question) => question['priority-text'])) {
    return questions.sort((first, second) => (first.priority ?? 0) - (second.priority ?? 0));
  }
  const { compare } = new Intl.Collator(translator.language);
  return questions.sort((first, second) => compare(first['priority-text'] ?? '', second['priority-text'] ?? ''));
}

/**
 * Sorts questions: each is followed by those that depend on it, at any depth. One whose parent is missing is left out.
 */
export function inAskingOrder(questions: readonly QuestionRecord[]): QuestionRecord[] {
  const parents = new Map(questions.map((question) => [question, questionCondition(question)?.parentUid]));
  const roots = sorted(questions.filter((question) => parents.get(question) === undefined));
  const dependents = sorted(questions.filter((question) => parents.get(question) !== undefined));

  const ordered = new Set<QuestionRecord>();
  const place = (question: QuestionRecord) => {
    if (ordered.has(question)) return;
    ordered.add(question);
    dependents.filter((dependent) => parents.get(dependent) === String(question['cllob-uid'])).forEach(place);
  };
  roots.forEach(place);
  return [...ordered];
}
