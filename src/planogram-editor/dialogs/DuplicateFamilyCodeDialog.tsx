import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { BriselButton } from '../controls/BriselButton';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectDuplicateFamilyCodes, selectHasDuplicateFamilyCode } from '../store/selectors';
import { BriselDialog } from './BriselDialog';
import { FamilyGroup } from './FamilyGroup';

/** Tells the user why the planogram cannot be edited: families of its catalogue share a code. */
export function DuplicateFamilyCodeDialog() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const hasDuplicates = useBriselSelector(selectHasDuplicateFamilyCode);
  const duplicates = useBriselSelector(selectDuplicateFamilyCodes);
  if (!hasDuplicates) return null;

  const close = () => dispatch(briselActions.resetDuplicateFamilyCode());

  return (
    <BriselDialog
      open
      title={t('BRS:duplicate-family-code')}
      onClose={close}
      actions={<BriselButton onClick={close}>{t('BRS:Valider')}</BriselButton>}
    >
      <Typography variant="body2" sx={{ paddingTop: '1rem' }}>
        {t('BRS:duplicate-family-code-message')}
      </Typography>
      {duplicates.map(({ code, families }) => (
        <FamilyGroup key={code} heading={code} families={families} />
      ))}
    </BriselDialog>
  );
}
