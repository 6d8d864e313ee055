import { Model } from 'survey-core';
import { cleanHtml } from '../../../core/page/cleanHtml';
import { translator } from '../../../core/translator';
import type { QuestionnaireDefinition } from '../definition/questionnaireDefinition';
import { ANSWER_LINE } from './AnswerLine';
import { formTheme } from './formLooks';
import './widgets';

function safeHtml(model: Model, html: string): string {
  return (
    cleanHtml(html)
      // The engine puts answers in place of "{name}" once more after the cleaning, markup and all.
      .replace(/\{[^{}]+\}/g, (name) => (model.processText(name, true) === name ? name : `&#123;${name.slice(1)}`))
      // The styles of a question end with the question.
      .replace(/(<style[^>]*>)(.*?)(<\/style>)/gs, '$1@scope{$2}$3')
  );
}

/** The engine's model of a form, still without answers. */
export function createFormModel(definition: QuestionnaireDefinition, isOnVisit: boolean): Model {
  const model = new Model({
    ...definition,
    ...(isOnVisit && { autoFocusFirstQuestion: true, showProgressBar: false, showCompletePage: false }),
    checkErrorsMode: 'onValueChanged',
    questionErrorLocation: 'bottom',
    // The draft must hold the text of a field that has not been left yet.
    textUpdateMode: 'onTyping',
    // The page scrolls, not the form inside it.
    fitToContainer: false,
  });
  model.locale = translator.language;
  model.applyTheme(formTheme);
  model.onProcessHtml.add((_, options) => {
    options.html = safeHtml(model, options.html);
  });
  model.onElementWrapperComponentName.add((_, options) => {
    if (options.wrapperName === 'content-component' || options.reason === 'cell') options.componentName = ANSWER_LINE;
  });
  return model;
}
