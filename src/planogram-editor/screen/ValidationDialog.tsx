import { useTranslation } from 'react-i18next';
import { logError } from '../../core/server/envelope';
import type { CatalogFamily } from '../catalogue/familyCatalogue';
import { BriselButton } from '../controls/BriselButton';
import { validatePlanogram } from '../services/validatePlanogram';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectCheck } from '../store/selectors';
import { BriselDialog } from './BriselDialog';
import { FamilyEntry, FamilyGroup, FamilyName } from './FamilyGroups';

function CheckedFamilies({ text, families }: { text: string; families: CatalogFamily[] }) {
  return (
    <FamilyGroup label={`${text} : ${families.length}`}>
      {families.map(({ id, name, color }) => (
        <FamilyEntry key={id}>
          <FamilyName name={name} color={color} />
        </FamilyEntry>
      ))}
    </FamilyGroup>
  );
}

/** Asks before a planogram is validated in which families are missing, or stand where they may not. */
export function ValidationDialog() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const check = useBriselSelector(selectCheck);
  const close = () => dispatch(briselActions.setCheck(null));
  const validate = () => {
    close();
    dispatch(validatePlanogram(false)).catch(logError);
  };

  return (
    <BriselDialog
      open={check !== null}
      title={t('BRS:Validation')}
      onClose={close}
      actions={
        <>
          <BriselButton variant="outlined" onClick={close}>
            {t('BRS:cancel')}
          </BriselButton>
          <BriselButton onClick={validate}>{t('BRS:Valider')}</BriselButton>
        </>
      }
    >
      <CheckedFamilies text={t('BRS:Masse_invalide')} families={check?.invalid ?? []} />
      <CheckedFamilies text={t('BRS:Masse_non_relevee')} families={check?.missing ?? []} />
    </BriselDialog>
  );
}
