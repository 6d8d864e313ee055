/*
 * Shows the check result held in the store, and is open for as long as there is one. Cancelling
 * only clears that result, whereas confirming clears it and then dispatches the validation with
 * `false`. Both lists come straight from the result.
 */
import { useTranslation } from 'react-i18next';
import { logError } from '../../core/server/envelope';
import { BriselButton } from '../controls/BriselButton';
import { validatePlanogram } from '../services/validatePlanogram';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectCheck } from '../store/selectors';
import { BriselDialog } from './BriselDialog';
import { FamilyGroup } from './FamilyGroup';

/** Asks for a confirmation before validating a planogram that lacks families, or holds some that it may not. */
export function ValidationDialog() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const check = useBriselSelector(selectCheck);
  if (!check) return null;

  const { invalid, missing } = check;
  const close = () => dispatch(briselActions.setCheck(null));
  const validate = () => {
    // Comes first: closing after the dispatch could wipe a new check result that the validation
    // had stored.
    close();
    // Nothing awaits this promise, so without the `catch` a failure would end as an unhandled
    // rejection.
    dispatch(validatePlanogram(false)).catch(logError);
  };

  return (
    <BriselDialog
      open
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
      <FamilyGroup heading={`${t('BRS:Masse_invalide')} : ${invalid.length}`} families={invalid} />
      <FamilyGroup heading={`${t('BRS:Masse_non_relevee')} : ${missing.length}`} families={missing} />
    </BriselDialog>
  );
}
