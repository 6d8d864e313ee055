import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { appConfig } from '../launch/editorConfig';
import { MillimetreSlider } from '../panels/LengthSliders';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectSelectedFurniture } from '../store/elementSelectors';

const dimensions = [
  { text: 'BRS:Hauteur', field: 'height', set: briselActions.setFurnitureHeight, movesShelves: true },
  { text: 'BRS:Hauteur_base', field: 'baseHeight', set: briselActions.setFurnitureBaseHeight, movesShelves: true },
  { text: 'BRS:Largeur', field: 'width', set: briselActions.setFurnitureWidth, movesShelves: false },
  { text: 'BRS:Profondeur', field: 'depth', set: briselActions.setFurnitureDepth, movesShelves: false },
] as const;

interface FurnitureDimensionsPanelProps {
  /** Whether the shelves keep sharing the gondola's height evenly. */
  adjustAuto: boolean;
  canEdit: boolean;
}

/** The sizes of the selected gondola. */
export function FurnitureDimensionsPanel({ adjustAuto, canEdit }: FurnitureDimensionsPanelProps) {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const [uid, furniture] = useBriselSelector(selectSelectedFurniture);

  return (
    <section>
      <Typography variant="subtitle1" component="h3">
        {t('BRS:Dimensions')}
      </Typography>
      {dimensions.map(({ text, field, set, movesShelves }) => (
        <MillimetreSlider
          key={field}
          title={t(text)}
          value={furniture?.[field]}
          disabled={!canEdit}
          config={appConfig.panel.sizes[field]}
          setValue={(length) => {
            if (uid === undefined) return;
            dispatch(set([uid, length]));
            if (adjustAuto && movesShelves) dispatch(briselActions.adjustFurnitureShelvesSpacing(uid));
          }}
        />
      ))}
    </section>
  );
}
