import AlignCenterIcon from '@mui/icons-material/FormatAlignCenter';
import AlignLeftIcon from '@mui/icons-material/FormatAlignLeft';
import AlignRightIcon from '@mui/icons-material/FormatAlignRight';
import BoldIcon from '@mui/icons-material/FormatBold';
import ItalicIcon from '@mui/icons-material/FormatItalic';
import BulletListIcon from '@mui/icons-material/FormatListBulleted';
import OrderedListIcon from '@mui/icons-material/FormatListNumbered';
import UnderlineIcon from '@mui/icons-material/FormatUnderlined';
import RedoIcon from '@mui/icons-material/Redo';
import UndoIcon from '@mui/icons-material/Undo';
import { styled } from '@mui/material/styles';
import type { ChainedCommands, Editor } from '@tiptap/core';
import { useEditorState } from '@tiptap/react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { FontChoices } from './FontChoices';
import { InsertImageButton } from './InsertImageButton';
import { ToolButton } from './ToolButton';
import type { ToolbarOptions } from './toolbarOptions';

interface Format {
  /** The text key of the format's name. */
  text: string;
  sign: ReactNode;
  apply: (chain: ChainedCommands) => ChainedCommands;
  holds: (editor: Editor) => boolean;
}

const toggled = (text: string, sign: ReactNode, name: string, apply: Format['apply']): Format => ({
  text,
  sign,
  apply,
  holds: (editor) => editor.isActive(name),
});

const heading = (level: 1 | 2): Format => ({
  text: `heading-${level}`,
  sign: `H${level}`,
  apply: (chain) => chain.toggleHeading({ level }),
  holds: (editor) => editor.isActive('heading', { level }),
});

const aligned = (textAlign: string, sign: ReactNode): Format => ({
  text: `align-${textAlign}`,
  sign,
  apply: (chain) => chain.setTextAlign(textAlign),
  holds: (editor) => editor.isActive({ textAlign }),
});

const FORMATS = [
  toggled('bold', <BoldIcon />, 'bold', (chain) => chain.toggleBold()),
  toggled('italic', <ItalicIcon />, 'italic', (chain) => chain.toggleItalic()),
  toggled('underline', <UnderlineIcon />, 'underline', (chain) => chain.toggleUnderline()),
  heading(1),
  heading(2),
  toggled('bullet-list', <BulletListIcon />, 'bulletList', (chain) => chain.toggleBulletList()),
  toggled('ordered-list', <OrderedListIcon />, 'orderedList', (chain) => chain.toggleOrderedList()),
  aligned('left', <AlignLeftIcon />),
  aligned('center', <AlignCenterIcon />),
  aligned('right', <AlignRightIcon />),
];

const Bar = styled('fieldset')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  minWidth: 0,
  margin: 0,
  padding: 2,
  border: 0,
  borderBottom: '1px solid var(--divider)',
  background: 'var(--background-color)',
});

export function EditorToolbar({ editor, options }: { editor: Editor; options: ToolbarOptions }) {
  const { t } = useTranslation();
  // Re-renders only when a format begins or ends at the cursor, not at every key.
  const pressed = useEditorState({
    editor,
    selector: () => (options.showsPressed ? FORMATS.map((format) => format.holds(editor)) : []),
  });
  const run = (command: Format['apply']) => () => command(editor.chain().focus()).run();

  return (
    <Bar aria-label={t('formatting')}>
      {FORMATS.map(({ text, sign, apply }, index) => (
        <ToolButton key={text} aria-label={t(text)} aria-pressed={pressed[index]} onClick={run(apply)}>
          {sign}
        </ToolButton>
      ))}
      <FontChoices editor={editor} options={options} />
      {/* Keeps "undo" and "redo" in one line when the bar wraps. */}
      <div style={{ display: 'flex' }}>
        <ToolButton aria-label={t('undo')} onClick={run((chain) => chain.undo())}>
          <UndoIcon />
        </ToolButton>
        <ToolButton aria-label={t('redo')} onClick={run((chain) => chain.redo())}>
          <RedoIcon />
        </ToolButton>
      </div>
      <InsertImageButton editor={editor} />
    </Bar>
  );
}
