import type { QuestionRecord } from './questionnaire';

export interface QuestionCondition {
  /** `cllob-uid` of the parent, on whose answer the question depends. */
  parentUid: string;
  /** The parent's answer at which the question is shown; empty when it never is. */
  value: string;
}

const paramXmlParser = new DOMParser();

const textOf = (element: Element | null | undefined) => element?.textContent.trim() ?? '';

/** The condition under which a question is asked; undefined for a question that depends on no other. */
export function questionCondition(question: QuestionRecord): QuestionCondition | undefined {
  if (!question['param-xml']) return undefined;
  const xml = paramXmlParser.parseFromString(question['param-xml'], 'application/xml');
  if (xml.querySelector('parsererror') || ![...xml.querySelectorAll('cllob-uid')].some(textOf)) return undefined;
  const condition = xml.documentElement.firstElementChild;
  return { parentUid: textOf(condition?.querySelector('cllob-uid')), value: textOf(condition?.querySelector('value')) };
}
