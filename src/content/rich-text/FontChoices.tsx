import { styled } from '@mui/material/styles';
import type { Editor } from '@tiptap/core';
import { useEditorState } from '@tiptap/react';
import { useTranslation } from 'react-i18next';
import type { ToolbarOptions } from './toolbarOptions';

const TEXT_COLOR = '#333333';

const Select = styled('select')({
  maxWidth: '6.5rem',
  height: 44,
  padding: '0 4px',
  border: 0,
  background: 'none',
  color: 'var(--text-secondary)',
  fontSize: '0.875rem',
  textOverflow: 'ellipsis',
});

const ColorInput = styled('input')({
  width: 44,
  height: 44,
  padding: 9,
  border: 0,
  background: 'none',
  cursor: 'pointer',
  '&::-webkit-color-swatch-wrapper': { padding: 0 },
  '&::-webkit-color-swatch': { borderRadius: '50%' },
});

interface ChoiceProps {
  placeholder: string;
  canUnset: boolean;
  choices: ToolbarOptions['fontFamilies'];
  value: string;
  choose: (value: string) => void;
}

function Choice({ placeholder, canUnset, choices, value, choose }: ChoiceProps) {
  return (
    <Select
      aria-label={placeholder}
      value={choices.some((choice) => choice.value === value) ? value : ''}
      onChange={(event) => choose(event.target.value)}
    >
      <option value="" disabled={!canUnset}>
        {placeholder}
      </option>
      {choices.map((choice) => (
        <option key={choice.value} value={choice.value}>
          {choice.label}
        </option>
      ))}
    </Select>
  );
}

/** Font size, colour and font, each with its value at the cursor. */
export function FontChoices({ editor, options }: { editor: Editor; options: ToolbarOptions }) {
  const { t } = useTranslation();
  const { fontSize, color, fontFamily } = useEditorState({ editor, selector: () => editor.getAttributes('textStyle') });
  const { canUnsetFont } = options;
  const focused = () => editor.chain().focus();

  return (
    <>
      <Choice
        placeholder={canUnsetFont ? 'Taille' : t('font-size') || 'Taille'}
        canUnset={canUnsetFont}
        choices={options.fontSizes.map((size) => ({ label: String(size), value: `${size}px` }))}
        value={fontSize}
        choose={(size) => (size ? focused().setFontSize(size) : focused().unsetFontSize()).run()}
      />
      <ColorInput
        type="color"
        aria-label={t('choose-color')}
        title={options.showsColorHint ? t('choose-color') || 'Choisir une couleur' : undefined}
        // The colour picker understands only "#" and six digits, while a quoted mail may write colours in other ways.
        value={/^#[\da-f]{6}$/i.test(color) ? color : TEXT_COLOR}
        onChange={(event) => focused().setColor(event.target.value).run()}
      />
      <Choice
        placeholder={canUnsetFont ? 'Police' : t('font-family') || 'Police'}
        canUnset={canUnsetFont}
        choices={options.fontFamilies}
        value={fontFamily}
        choose={(font) => (font ? focused().setFontFamily(font) : focused().unsetFontFamily()).run()}
      />
    </>
  );
}
