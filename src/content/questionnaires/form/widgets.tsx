import { cloneElement, createElement, type PropsWithChildren, use } from 'react';
import {
  CustomWidgetCollection,
  type Question,
  type QuestionDropdownModel,
  QuestionFileModel,
  Serializer,
} from 'survey-core';
import { ReactQuestionFactory, SurveyLocStringViewer, SurveyQuestionText } from 'survey-react-ui';
import { FormInput } from '../../../controls/forms/FormInput';
import { WholeDateInput } from '../../../controls/forms/WholeDateInput';
import { fileToDataUrl, readChosen } from '../../../core/files/files';
import { runWithOverlay } from '../../../core/page/overlay';
import { formatIsoDay } from '../../../core/values/dates';
import { localiseChoiceLabels } from '../definition/localiseChoiceLabels';
import { FormSettings } from './FormSettings';

/** Gives the app's own fields the id by which the engine focuses a question, and the question's title as their name. */
function WidgetFrame({ question, children }: PropsWithChildren<{ question: Question }>) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset would bring a width and a border of its own
    <div
      id={question.inputId}
      role="group"
      aria-label={question.a11y_input_ariaLabel ?? undefined}
      aria-labelledby={question.a11y_input_ariaLabelledBy ?? undefined}
      tabIndex={-1}
      onFocus={({ target, currentTarget }) => {
        if (target === currentTarget)
          target.querySelector<HTMLElement>('[role=combobox], [role=spinbutton], input')?.focus();
      }}
    >
      {children}
    </div>
  );
}

const fieldOf = (question: Question) =>
  ({
    variant: 'outlined',
    customMargin: '0',
    disabled: question.isInputReadOnly,
    // The engine writes the error's text under the question.
    error: question.hasVisibleErrors,
  }) as const;

function DatePickerWidget({ question }: { question: Question }) {
  return (
    <WidgetFrame question={question}>
      <WholeDateInput
        {...fieldOf(question)}
        value={question.value}
        changed={(day) => {
          question.value = formatIsoDay(day) || undefined;
        }}
      />
    </WidgetFrame>
  );
}

function DropdownSelectWidget({ question }: { question: QuestionDropdownModel }) {
  const { isOnVisit, locale } = use(FormSettings);
  const choices = question.visibleChoices;
  const labelled = choices.map(({ value, locText }) => ({ value, label: locText.getJson() }));
  const options = localiseChoiceLabels(labelled, locale).map((option, index) => ({
    value: option.value,
    // A choice without a label shows its own text or number, and "other" and "none" show the engine's text.
    label: option.label || (choices[index]?.text ?? ''),
    disabled: !choices[index]?.isEnabled,
  }));

  return (
    <WidgetFrame question={question}>
      <FormInput
        {...fieldOf(question)}
        inputType="select"
        label={isOnVisit ? question.placeholder : question.processedTitle}
        options={options}
        value={question.renderedValue}
        changed={(value) => {
          question.renderedValue = value === '' ? undefined : value;
        }}
      />
      {question.isOtherSelected && (
        <FormInput
          {...fieldOf(question)}
          inputType="text"
          customMargin="0.75rem 0 0"
          label={question.otherText}
          defaultValue={question.otherValue ?? ''}
          changed={(text) => {
            question.otherValue = text;
          }}
        />
      )}
    </WidgetFrame>
  );
}

CustomWidgetCollection.Instance.add({
  name: 'datepicker',
  init: () => Serializer.addClass('datepicker', [], undefined, 'empty'),
  isFit: (question: Question) => question.getType() === 'datepicker',
  render: (question: Question) => <DatePickerWidget question={question} />,
});

CustomWidgetCollection.Instance.add({
  name: 'dropdownSelect',
  init: () => Serializer.addClass('dropdownSelect', [], undefined, 'empty'),
  isFit: (question: Question) => question.getType() === 'dropdown',
  render: (question: QuestionDropdownModel) => <DropdownSelectWidget question={question} />,
});

/**
 * Replaces the stored file once the new one has been read. The engine drops it before, and then waits for ever for a
 * file that cannot be read.
 */
class FileQuestion extends QuestionFileModel {
  override async loadFiles(files: File[]) {
    this.errors = [];
    // biome-ignore lint/complexity/useLiteralKeys: the engine keeps its check of the limits private
    if (!this['allFilesOk'](files)) return;
    await runWithOverlay(async () => {
      const answers = await Promise.all(
        files.map(async (file) => ({
          name: file.name,
          type: file.type,
          content: await readChosen(file, fileToDataUrl),
        })),
      );
      const read = answers.filter(({ content }) => content);
      if (read.length > 0) this.value = this.allowMultiple ? [...(this.value ?? []), ...read] : read;
    });
  }
}

Serializer.overrideClassCreator('file', () => new FileQuestion(''));

/**
 * A text field that keeps its text when it re-renders while the user types: the engine gets that text only at a pause.
 */
class TextField extends SurveyQuestionText {
  protected override getValueCore() {
    const field = this.control;
    return field instanceof HTMLInputElement && field === document.activeElement ? field.value : super.getValueCore();
  }

  /** Switches the spelling check and the browser's memory off, as in every other text of one line. */
  protected override renderInput() {
    return cloneElement(super.renderInput(), { spellCheck: false, autoComplete: 'off' });
  }
}

ReactQuestionFactory.Instance.registerQuestion('text', (props) => createElement(TextField, props));

/** Renders all the engine's texts as plain text: it would render the titles of steps, with answers in them, as HTML. */
Object.assign(SurveyLocStringViewer.prototype, {
  renderString(this: SurveyLocStringViewer) {
    const { model, style, textClass } = this.props;
    return (
      <span className={model.getStringViewerClassName(textClass)} style={style}>
        {model.renderedHtml}
      </span>
    );
  },
});
