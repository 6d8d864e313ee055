import ToggleButton from '@mui/material/ToggleButton';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { AppButton } from '../../controls/buttons/AppButton';
import { CancelButton } from '../../controls/buttons/CancelButton';
import { Modal } from '../../controls/dialogs/Modal';
import { ButtonRow } from '../../controls/forms/ButtonRow';
import { FormInput } from '../../controls/forms/FormInput';
import type { ActivityCreationProps } from '../../customers/activities/activityKind';
import { CollectionModelIcon } from './CollectionModelIcon';
import type { CollectionModel, CollectionRecord } from './collectionRecords';
import { createAndOpenCollection } from './createAndOpenCollection';
import { offeredModels, typesOf } from './customerCollections';
import { EntryToggleGroup } from './EntryToggleGroup';

const modelTexts = { '4P_MENTREL': 'product', FAMILY_MENTREL: 'collection-category' };

/** Asks for the model and the brand of a new store check. */
export function CollectionCreationModal(screen: ActivityCreationProps<CollectionRecord>) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const models = offeredModels(screen.list);
  const [choice, setChoice] = useState<{ model?: CollectionModel; brand?: number }>({});
  const model = choice.model ?? models[0];
  const brands = typesOf(screen.list)
    .filter((type) => type['clntp-code'] === model)
    .map((type) => ({ value: type['brd-uid'], label: type['brd-name'] ?? '' }));
  const brand = choice.brand ?? brands[0]?.value;
  const create =
    model && brand !== undefined ? () => createAndOpenCollection(model, brand, { ...screen, navigate }) : undefined;

  return (
    <Modal $show modalClosed={screen.close} title={t('collection-creation')} $maxHeight="max(70vh, 20rem)">
      <div style={{ display: 'grid', gap: '0.5rem', padding: '1rem' }}>
        <Typography sx={{ fontWeight: 600 }}>{t('Model')}</Typography>
        <EntryToggleGroup
          exclusive
          aria-label={t('Model')}
          value={model}
          onChange={(_, chosen: CollectionModel | null) => chosen && setChoice({ model: chosen })}
        >
          {models.map((offered) => (
            <ToggleButton key={offered} value={offered}>
              <CollectionModelIcon is4P={offered === '4P_MENTREL'} isRound />
              {t(modelTexts[offered])}
            </ToggleButton>
          ))}
        </EntryToggleGroup>
        <FormInput
          inputType="select"
          label={t('branch')}
          options={brands}
          value={brand}
          changed={(chosen) => setChoice({ model, brand: Number(chosen) })}
        />
        <ButtonRow>
          <CancelButton onClick={screen.close} />
          <AppButton disabled={!create} onClick={create}>
            {t('create')}
          </AppButton>
        </ButtonRow>
      </div>
    </Modal>
  );
}
