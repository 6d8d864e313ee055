import CloseIcon from '@mui/icons-material/Close';
import Drawer from '@mui/material/Drawer';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { TouchIconButton } from '../../../controls/buttons/TouchIconButton';
import type { CollectionProductRecord } from '../../collections/collectionRecords';
import { countChange } from '../../collections/lines/lineRules';
import { DeleteLineDialog } from '../../collections/open/CheckDialogs';
import { saveBehind } from '../../collections/open/checkActions';
import { canEditCheck } from '../../collections/open/checkState';
import { useCheckState, useOpenCheck } from '../../collections/open/useOpenCheck';
import { useProductSheet } from '../../collections/open/useProductSheet';
import { FamilyCollectionEntry } from '../../guided/FamilyCollectionEntry';
import { CollectionLineCard } from './CollectionLineCard';
import { CollectionLineEditor } from './CollectionLineEditor';

interface LineEditorDrawerProps {
  isOpen: boolean;
  close: () => void;
  is4P: boolean;
  /** True when the table shows all lines in the order of the shelf: only then can one be moved. */
  canMove: boolean;
}

const paper = { boxSizing: 'border-box', width: { xs: 'calc(100vw - 2rem)', sm: 'max(45vw, 21rem)' }, padding: '1rem' };

/** The drawer with the form of the current line. Closing it posts the check, without making the user wait. */
export function LineEditorDrawer({ isOpen, close, is4P, canMove }: LineEditorDrawerProps) {
  const { t } = useTranslation();
  const check = useOpenCheck();
  const canEdit = useCheckState(canEditCheck);
  const levelOptions = useCheckState((state) => state.levelOptions);
  const index = useCheckState(({ currPrdIndex }) => currPrdIndex);
  // A closed drawer reads no line, so that a tap in the table does not re-render it.
  const line = useCheckState(({ lines }) => (isOpen ? lines?.[index] : undefined));
  const [toDelete, setToDelete] = useState<CollectionProductRecord>();
  const productSheet = useProductSheet('overlay');

  const closeAndSave = () => {
    close();
    if (canEdit) void saveBehind(check);
  };
  const move = (target: number) => {
    check.move(index, target);
    close();
  };
  const showProduct = (code: string) => {
    closeAndSave();
    productSheet.open(code);
  };

  return (
    <>
      <Drawer
        anchor="right"
        open={isOpen}
        onClose={closeAndSave}
        slotProps={{ paper: { sx: paper, role: 'dialog', 'aria-label': line?.['prd-name'] ?? t('product') } }}
      >
        <TouchIconButton
          aria-label={t('close')}
          onClick={closeAndSave}
          sx={{ position: 'absolute', top: 8, right: 16, zIndex: 2 }}
        >
          <CloseIcon />
        </TouchIconButton>
        {line && (
          <div key={line['prd-code']}>
            {is4P ? (
              <>
                <CollectionLineCard
                  {...{ line, index, canEdit, canMove, move }}
                  onClick={() => showProduct(line['prd-code'])}
                  askToDelete={() => setToDelete(line)}
                />
                <CollectionLineEditor {...{ line, canEdit, levelOptions }} />
              </>
            ) : (
              <FamilyCollectionEntry line={line} shelvesChange={(count) => countChange(line, count)} />
            )}
          </div>
        )}
      </Drawer>
      <DeleteLineDialog
        line={toDelete}
        close={() => setToDelete(undefined)}
        instead={0}
        warnsOfOptional
        onDeleted={close}
      />
      {productSheet.sheet}
    </>
  );
}
