import ArrowForward from '@mui/icons-material/ArrowForward';
import { useTranslation } from 'react-i18next';
import { BriselButton } from '../controls/BriselButton';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectHasUpdateFromDb, selectUpdateFromDb } from '../store/selectors';
import { BriselDialog } from './BriselDialog';
import { FamilyEntry, FamilyGroup, FamilyName } from './FamilyGroups';

/** Says what the catalogue has changed in the planogram since it was last edited. */
export function UpdateFromDatabaseDialog() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const hasUpdate = useBriselSelector(selectHasUpdateFromDb);
  const { renamed, removed } = useBriselSelector(selectUpdateFromDb);
  const close = () => dispatch(briselActions.resetUpdateFromDB());

  return (
    <BriselDialog
      open={hasUpdate}
      title={t('BRS:update-from-database')}
      onClose={close}
      actions={<BriselButton onClick={close}>{t('BRS:Valider')}</BriselButton>}
    >
      <FamilyGroup label={`${t('BRS:Masses-renamed')} : ${renamed.length}`}>
        {renamed.map(({ mass, newMass }) => (
          <FamilyEntry key={mass.uid}>
            <FamilyName name={mass.name} color={mass.color} />
            <ArrowForward />
            <FamilyName name={newMass.name} color={newMass.color} />
          </FamilyEntry>
        ))}
      </FamilyGroup>
      <FamilyGroup label={`${t('BRS:Masses-removed')} : ${removed.length}`}>
        {removed.map(({ uid, name, color }) => (
          <FamilyEntry key={uid}>
            <FamilyName name={name} color={color} />
          </FamilyEntry>
        ))}
      </FamilyGroup>
    </BriselDialog>
  );
}
