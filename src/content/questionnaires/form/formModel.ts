import { Model } from 'survey-core';
import { cleanHtml } from '../../../core/page/cleanHtml';
import { translator } from '../../../core/translator';
import type { QuestionnaireDefinition } from '../definition/questionnaireDefinition';
import { ANSWER_LINE } from './AnswerLine';
import { formTheme } from './formLooks';
import { spareEngineTyping } from './typedText';
import './widgets';

/** Sanitises the engine's HTML after the answers are in it, because the engine inserts them with their markup. */
class FormModel extends Model {
  override processHtml(html: string, reason?: string): string {
    // Removes `<style>` elements, which would reach the whole app.
    return cleanHtml(super.processHtml(html, reason), ['style']);
  }
}

/** Creates the engine's model of a form, still without answers. */
export function createFormModel(definition: QuestionnaireDefinition, isOnVisit: boolean): Model {
  const model = new FormModel({
    ...definition,
    ...(isOnVisit && { autoFocusFirstQuestion: true, showProgressBar: false, showCompletePage: false }),
    checkErrorsMode: 'onValueChanged',
    questionErrorLocation: 'bottom',
    // The draft must hold the text of a field that has not been left yet.
    textUpdateMode: 'onTyping',
    // The page scrolls, not the form inside it.
    fitToContainer: false,
  });
  spareEngineTyping(model);
  model.locale = translator.language;
  model.applyTheme(formTheme);
  model.onElementWrapperComponentName.add((_, options) => {
    if (options.wrapperName === 'content-component' || options.reason === 'cell') options.componentName = ANSWER_LINE;
  });
  return model;
}
