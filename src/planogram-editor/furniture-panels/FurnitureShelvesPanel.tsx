import Switch from '@mui/material/Switch';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { appConfig } from '../launch/editorConfig';
import { CountStepperField } from '../panels/CountStepperField';
import { MillimetreSlider } from '../panels/LengthSliders';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectSelectedFurniture } from '../store/elementSelectors';

interface FurnitureShelvesPanelProps {
  /** Whether the shelves keep sharing the gondola's height evenly. */
  adjustAuto: boolean;
  setAdjustAuto: (adjustAuto: boolean) => void;
  canEdit: boolean;
}

/** Sets how many shelves the selected gondola has, and how far apart they are. */
export function FurnitureShelvesPanel({ adjustAuto, setAdjustAuto, canEdit }: FurnitureShelvesPanelProps) {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const [uid, furniture] = useBriselSelector(selectSelectedFurniture);
  const { count, spacing } = appConfig.panel.shelves;

  return (
    <section>
      <Typography variant="subtitle1" component="h3">
        {t('BRS:Etageres')}
      </Typography>
      <CountStepperField
        title={t('BRS:Nombre')}
        value={furniture?.shelfIds.length}
        disabled={!canEdit}
        config={count}
        setValue={(shelves) => {
          if (uid === undefined) return;
          dispatch(briselActions.setFurnitureShelvesCount([uid, shelves]));
          if (adjustAuto) dispatch(briselActions.adjustFurnitureShelvesSpacing(uid));
        }}
      />
      <MillimetreSlider
        title={t('BRS:Espacement')}
        value={furniture?.shelvesSpacing}
        disabled={!canEdit || adjustAuto}
        config={spacing}
        setValue={(length) => uid !== undefined && dispatch(briselActions.setFurnitureShelvesSpacing([uid, length]))}
      />
      <Typography
        variant="body2"
        component="label"
        sx={{ display: 'flex', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 }}
      >
        {t('BRS:Ajustement_auto')}
        <Switch
          checked={adjustAuto}
          disabled={!canEdit}
          onChange={(_event, checked) => {
            setAdjustAuto(checked);
            if (checked && uid !== undefined) dispatch(briselActions.adjustFurnitureShelvesSpacing(uid));
          }}
        />
      </Typography>
    </section>
  );
}
