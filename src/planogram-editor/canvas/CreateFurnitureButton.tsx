import Add from '@mui/icons-material/Add';
import Fab from '@mui/material/Fab';
import { useTranslation } from 'react-i18next';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectModeEdit, selectPlanogramEditable } from '../store/selectors';

/** Starts a new gondola. */
export function CreateFurnitureButton() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const isEditable = useBriselSelector(selectPlanogramEditable);
  const modeEdit = useBriselSelector(selectModeEdit);

  return (
    <div
      style={{
        flex: 'none',
        boxSizing: 'border-box',
        width: '5rem',
        padding: '0.5rem',
        visibility: isEditable ? undefined : 'hidden',
      }}
    >
      <Fab
        aria-label={t('BRS:Nouveau_meuble')}
        disabled={!modeEdit}
        onClick={(event) => {
          event.stopPropagation();
          dispatch(briselActions.startCreate());
        }}
        sx={{ backgroundColor: 'var(--action)', color: 'white', '&:hover': { backgroundColor: 'var(--action)' } }}
      >
        <Add />
      </Fab>
    </div>
  );
}
