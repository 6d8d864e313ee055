import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import { useTranslation } from 'react-i18next';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectEditorMode } from '../store/selectors';

/** Tabs that choose what is edited: the masses of the selected gondola, or the gondola itself. */
export function EditPanelTabs() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const mode = useBriselSelector(selectEditorMode);
  const isEditing = mode === 'editMass' || mode === 'editFurniture';

  return (
    <Tabs
      value={isEditing ? mode : false}
      variant="fullWidth"
      onChange={(_event, chosen) => {
        dispatch(briselActions.switchEdit(chosen === 'editFurniture' ? 'furniture' : 'mass'));
      }}
    >
      <Tab value="editMass" label={t('BRS:brand')} disabled={!isEditing} />
      <Tab value="editFurniture" label={t('BRS:Meuble')} disabled={!isEditing} />
    </Tabs>
  );
}
