import { type Model, type Question, QuestionCommentModel, QuestionTextModel } from 'survey-core';

const PAUSE_MS = 300;

const isPlainTextQuestion = (question: Question) =>
  question instanceof QuestionCommentModel || (question instanceof QuestionTextModel && question.maskTypeIsEmpty);

function focusedField(model: Model) {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return undefined;
  const question = model.getAllQuestions().find(({ inputId }) => inputId === field.id);
  return question && { question, text: field.value };
}

/** A browser set to English drops the comma from a number, and "3,14" would be stored as 314. All take the point. */
function typePointForComma(event: InputEvent) {
  const isNumberField = event.target instanceof HTMLInputElement && event.target.type === 'number';
  if (!isNumberField || !event.cancelable || !event.data?.includes(',')) return;
  event.preventDefault();
  // The only way to write at the caret of a number field.
  document.execCommand('insertText', false, event.data.replaceAll(',', '.'));
}

/** Gives the engine the text of a field that has not been left yet. */
export function takeTextOfFocusedField(model: Model): void {
  const { question, text } = focusedField(model) ?? {};
  if (question instanceof QuestionTextModel) question.inputValue = text ?? '';
  if (question instanceof QuestionCommentModel) question.value = text;
}

/**
 * For each new value the engine goes through all questions, which in a long form takes longer than a key may. So it
 * gets a text when `followTyping` says, or the user leaves the field. Fields inside a matrix or a repeated panel have
 * no answer of their own to keep: they still tell the engine at once.
 */
export function spareEngineTyping(model: Model): void {
  for (const question of model.getAllQuestions().filter(isPlainTextQuestion)) question.textUpdateMode = 'onBlur';
}

/**
 * Gives a text to `keep` at every key, and to the engine when the user pauses.
 * @returns what ends it
 */
export function followTyping(model: Model, form: HTMLElement, keep: (name: string, text: string) => void): () => void {
  let pause: ReturnType<typeof setTimeout> | undefined;
  const onInput = () => {
    const typed = focusedField(model);
    if (!typed || !isPlainTextQuestion(typed.question)) return;
    keep(typed.question.getValueName(), typed.text);
    clearTimeout(pause);
    pause = setTimeout(() => {
      if (focusedField(model)?.question === typed.question) takeTextOfFocusedField(model);
    }, PAUSE_MS);
  };
  form.addEventListener('beforeinput', typePointForComma);
  form.addEventListener('input', onInput);
  return () => {
    clearTimeout(pause);
    form.removeEventListener('beforeinput', typePointForComma);
    form.removeEventListener('input', onInput);
    // A step back leaves no field.
    takeTextOfFocusedField(model);
  };
}
