import type { QuestionRecord } from './questionnaire';

export interface QuestionCondition {
  /** `cllob-uid` of the question that it depends on. */
  parentUid: string;
  /** The parent's answer that shows it; empty when none does. */
  value: string;
}

const paramXmlParser = new DOMParser();

const textOf = (element: Element | null | undefined) => element?.textContent.trim() ?? '';

/** When a dependent question is asked. Nothing for a question that stands on its own. */
export function questionCondition(question: QuestionRecord): QuestionCondition | undefined {
  if (!question['param-xml']) return undefined;
  const xml = paramXmlParser.parseFromString(question['param-xml'], 'application/xml');
  if (xml.querySelector('parsererror') || ![...xml.querySelectorAll('cllob-uid')].some(textOf)) return undefined;
  const condition = xml.documentElement.firstElementChild;
  return { parentUid: textOf(condition?.querySelector('cllob-uid')), value: textOf(condition?.querySelector('value')) };
}
