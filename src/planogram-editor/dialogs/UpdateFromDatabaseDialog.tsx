/*
 * Shows the changes that the store holds and dispatches their reset on closing. The button and the
 * dialog's own closing run the same `close`, so the user can acknowledge the changes but not
 * refuse them here.
 */
import { useTranslation } from 'react-i18next';
import { BriselButton } from '../controls/BriselButton';
import type { PlanogramMass } from '../model/planogram';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectHasUpdateFromDb, selectUpdateFromDb } from '../store/selectors';
import { BriselDialog } from './BriselDialog';
import { FamilyGroup } from './FamilyGroup';

/**
 * Gives a mass the shape that `FamilyGroup` lists, with its uid as `id`. A renamed mass passes
 * through twice: the old one supplies the entry, the new one its `renamed` part.
 */
const listed = ({ uid, name, color }: PlanogramMass) => ({ id: uid, name, color });

/** Lists the masses that the catalogue has renamed or removed since the planogram was last edited. */
export function UpdateFromDatabaseDialog() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const hasUpdate = useBriselSelector(selectHasUpdateFromDb);
  const { renamed, removed } = useBriselSelector(selectUpdateFromDb);
  // Has to follow the hooks, which React must meet in the same order at every render.
  if (!hasUpdate) return null;

  const close = () => dispatch(briselActions.resetUpdateFromDB());

  return (
    <BriselDialog
      open
      title={t('BRS:update-from-database')}
      onClose={close}
      actions={<BriselButton onClick={close}>{t('BRS:Valider')}</BriselButton>}
    >
      <FamilyGroup
        heading={`${t('BRS:Masses-renamed')} : ${renamed.length}`}
        families={renamed.map(({ mass, newMass }) => ({ ...listed(mass), renamed: listed(newMass) }))}
      />
      <FamilyGroup heading={`${t('BRS:Masses-removed')} : ${removed.length}`} families={removed.map(listed)} />
    </BriselDialog>
  );
}
