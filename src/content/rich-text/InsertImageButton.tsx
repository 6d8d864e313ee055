import ImageIcon from '@mui/icons-material/ImageOutlined';
import type { Editor } from '@tiptap/core';
import { Selection } from '@tiptap/pm/state';
import { type ChangeEvent, useRef } from 'react';
import { fileToDataUrl, readChosen, takeChosenFiles } from '../../core/files/files';
import { notify } from '../../core/page/notify';
import { imageResize } from './imageResize';
import { ToolButton } from './ToolButton';

function insertPicture(editor: Editor, src: string) {
  const { selection, doc } = editor.state;
  const position = Math.min(selection.to + 1, doc.content.size);
  editor.chain().focus().insertContentAt(position, { type: imageResize.name, attrs: { src } }).run();
  // Moves the selection behind the picture, because the next letter would replace a selected one.
  const { tr } = editor.state;
  editor.view.dispatch(tr.setSelection(Selection.near(tr.selection.$to)));
}

export function InsertImageButton({ editor }: { editor: Editor }) {
  const chooser = useRef<HTMLInputElement>(null);

  async function insertChosen({ target }: ChangeEvent<HTMLInputElement>) {
    const [file] = takeChosenFiles(target);
    if (!file) return;
    if (!file.type.startsWith('image/')) return notify('error', 'Veuillez sélectionner une image');
    const src = await readChosen(file, fileToDataUrl);
    if (src && !editor.isDestroyed) insertPicture(editor, src);
  }

  return (
    <>
      <ToolButton onClick={() => chooser.current?.click()}>
        <ImageIcon />
        Image
      </ToolButton>
      <input ref={chooser} type="file" accept="image/*" hidden onChange={(event) => void insertChosen(event)} />
    </>
  );
}
