import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { EditableNote } from '../../../controls/forms/EditableNote';
import { updateCollectionNote } from './checkActions';
import { canEditCheck } from './checkState';
import { useCheckState, useOpenCheck } from './useOpenCheck';

export const CheckHeading = styled('h2')({
  margin: '1rem 0 0.25rem',
  color: 'var(--text-primary)',
  fontSize: '1rem',
  fontWeight: 700,
});

export function CollectionNote() {
  const { t } = useTranslation();
  const check = useOpenCheck();
  const note = useCheckState((state) => state.note);
  // The note is posted with the lines, and so cannot be changed before they are read.
  const canEdit = useCheckState((state) => canEditCheck(state) && state.lines !== undefined);
  if (!canEdit && !note) return null;

  return (
    <section>
      <CheckHeading>{t('description')}</CheckHeading>
      <EditableNote
        note={note}
        draftName={check.draftNames.typedNote}
        canEdit={canEdit}
        save={(text) => updateCollectionNote(check, text)}
      />
    </section>
  );
}
