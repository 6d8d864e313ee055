import MenuItem from '@mui/material/MenuItem';
import { useTranslation } from 'react-i18next';
import { logError } from '../../core/server/envelope';
import { BriselSelectField } from '../controls/briselFields';
import { loadFurnitureModel } from '../services/loadFurnitureModel';
import { useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectLibraryInfos, selectSelectedFurnitureLoading, selectSelectedLibraryItem } from '../store/selectors';

/** Chooses the library's model for the gondola being created. */
export function FurnitureModelSelect() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const models = useBriselSelector(selectLibraryInfos);
  const selected = useBriselSelector(selectSelectedLibraryItem);
  const isLoading = useBriselSelector(selectSelectedFurnitureLoading);

  return (
    <BriselSelectField
      id="furniture-model"
      label={t('BRS:furniture-model')}
      value={selected ?? ''}
      disabled={isLoading || models.length === 0}
      onChange={(event) => {
        dispatch(loadFurnitureModel(Number(event.target.value))).catch(logError);
      }}
    >
      {models.map(({ code, name }, index) => (
        <MenuItem key={code} value={index}>
          {name}
        </MenuItem>
      ))}
    </BriselSelectField>
  );
}
