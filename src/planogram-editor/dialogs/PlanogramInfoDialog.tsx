import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { BriselButton } from '../controls/BriselButton';
import { BriselFormInput } from '../controls/BriselFormInput';
import type { PlanogramTypeList } from '../controls/usePlanogramTypes';
import { appConfig } from '../launch/editorConfig';
import type { PlanogramInfo } from '../model/planogram';
import { BriselDialog } from './BriselDialog';

interface PlanogramInfoDialogProps {
  info: PlanogramInfo;
  setInfo: (info: PlanogramInfo) => void;
  types?: PlanogramTypeList;
  open: boolean;
  onClose: () => void;
}

/** Edits the planogram's title and type. Nothing changes before the user presses "apply". */
export function PlanogramInfoDialog({ info, setInfo, types, open, onClose }: PlanogramInfoDialogProps) {
  const { t } = useTranslation();
  const [draft, setDraft] = useState({ of: info, title: info.title, smtptUid: info.smtptUid });
  const startAgain = () => setDraft({ of: info, title: info.title, smtptUid: info.smtptUid });
  if (draft.of !== info) startAgain();
  const cancel = () => {
    startAgain();
    onClose();
  };
  const apply = () => {
    setInfo({ ...info, title: draft.title, smtptUid: draft.smtptUid });
    onClose();
  };

  return (
    <BriselDialog
      open={open}
      title={t('PLANOGRAM:planogram')}
      onClose={cancel}
      actions={
        <>
          <BriselButton variant="outlined" onClick={cancel}>
            {t('BRS:cancel')}
          </BriselButton>
          <BriselButton onClick={apply}>{t('BRS:apply')}</BriselButton>
        </>
      }
    >
      <BriselFormInput
        inputType="text"
        label={t('BRS:title')}
        value={draft.title}
        changed={(title) => setDraft({ ...draft, title })}
      />
      {appConfig.header.showPlanoType && (
        <BriselFormInput
          inputType="select"
          label={t('BRS:type')}
          value={String(draft.smtptUid)}
          options={types?.getSelectOptions()}
          changed={(type) => setDraft({ ...draft, smtptUid: Number(type) })}
        />
      )}
    </BriselDialog>
  );
}
