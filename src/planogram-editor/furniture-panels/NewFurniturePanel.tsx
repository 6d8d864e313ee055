import Backdrop from '@mui/material/Backdrop';
import CircularProgress from '@mui/material/CircularProgress';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { BriselButton } from '../controls/BriselButton';
import { appConfig } from '../launch/editorConfig';
import { CountStepperField } from '../panels/CountStepperField';
import { PanelSheet } from '../panels/PanelSheet';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectSelectedFurnitureLoading, selectSelectedLibraryItem } from '../store/selectors';
import { FurnitureDimensionsPanel } from './FurnitureDimensionsPanel';
import { FurnitureModelSelect } from './FurnitureModelSelect';
import { FurnitureShelvesPanel } from './FurnitureShelvesPanel';

/** Adds gondolas: one model of the library, made to measure, as many times as wanted. */
export function NewFurniturePanel() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const [count, setCount] = useState(1);
  const [adjustAuto, setAdjustAuto] = useState(true);
  const canEdit = useBriselSelector(selectSelectedLibraryItem) !== undefined;
  const isLoading = useBriselSelector(selectSelectedFurnitureLoading);

  return (
    <PanelSheet
      header={
        <Typography variant="subtitle1" component="h2" sx={{ fontWeight: 600 }}>
          {t('BRS:Nouveau_meuble')}
        </Typography>
      }
      footer={
        <BriselButton disabled={!canEdit} onClick={() => dispatch(briselActions.applyCreate(count))}>
          {t('BRS:Ajouter')}
        </BriselButton>
      }
    >
      <FurnitureModelSelect />
      <CountStepperField
        title={t('BRS:number-of-furniture')}
        value={count}
        setValue={setCount}
        config={appConfig.panel.create.count}
      />
      <FurnitureDimensionsPanel adjustAuto={adjustAuto} canEdit={canEdit} />
      <FurnitureShelvesPanel adjustAuto={adjustAuto} setAdjustAuto={setAdjustAuto} canEdit={canEdit} />
      <Backdrop open={isLoading} sx={{ position: 'absolute', zIndex: 1 }}>
        <CircularProgress aria-label={t('BRS:loading-in-progress')} sx={{ color: 'white' }} />
      </Backdrop>
    </PanelSheet>
  );
}
