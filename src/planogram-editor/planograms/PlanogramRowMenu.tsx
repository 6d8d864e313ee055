import DeleteOutlined from '@mui/icons-material/DeleteOutlined';
import MoreVert from '@mui/icons-material/MoreVert';
import IconButton from '@mui/material/IconButton';
import MenuItem from '@mui/material/MenuItem';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { PlanogramRecord } from '../../core/records/planogramDocuments';
import { BriselSheetModal } from '../controls/BriselSheetModal';
import { BriselConfirmDialog } from '../dialogs/BriselConfirmDialog';
import { useBriselSelector } from '../store/briselStore';
import { selectUser } from '../store/selectors';
import { canDeletePlanogram } from './planogramRules';

interface PlanogramRowMenuProps {
  planogram: PlanogramRecord;
  /** Deletes the planogram, and tells the user when that fails. */
  onDelete: (planogram: PlanogramRecord) => Promise<void>;
}

export function PlanogramRowMenu({ planogram, onDelete }: PlanogramRowMenuProps) {
  const { t } = useTranslation();
  const canDelete = canDeletePlanogram(planogram, useBriselSelector(selectUser)?.['usr-uid']);
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [deletion, setDeletion] = useState<'asked' | 'running'>();

  const confirm = () => {
    setDeletion('running');
    void onDelete(planogram).finally(() => setDeletion(undefined));
  };

  return (
    <>
      <IconButton
        aria-label={`${t('BRS:actions')} ${planogram.name ?? ''}`}
        aria-haspopup="menu"
        disabled={!canDelete}
        onClick={(event) => setAnchor(event.currentTarget)}
        sx={{
          gridArea: 'menu',
          width: 44,
          height: 44,
          color: 'var(--text-secondary)',
          // A disabled button still takes taps: otherwise they would reach the row, and open the planogram.
          '&.Mui-disabled': { color: 'var(--text-disabled)', pointerEvents: 'auto' },
        }}
      >
        <MoreVert />
      </IconButton>
      {anchor && (
        <BriselSheetModal isFloating anchorRef={anchor} setAnchorEl={setAnchor}>
          <MenuItem
            onClick={() => {
              setAnchor(null);
              setDeletion('asked');
            }}
            sx={{ gap: '0.5rem', minHeight: { xs: 48, sm: 48 }, color: 'var(--action)' }}
          >
            <DeleteOutlined />
            {t('PLANOGRAM:delete-plano')}
          </MenuItem>
        </BriselSheetModal>
      )}
      {deletion && (
        <BriselConfirmDialog
          title={t('PLANOGRAM:do-you-confirm-deleting-this-plano')}
          text={t('PLANOGRAM:be-careful-this-step-cant-be-undone')}
          confirmBtnText={t('general:confirm')}
          confirmAction={confirm}
          disableConfirm={deletion === 'running'}
          close={() => setDeletion(undefined)}
        />
      )}
    </>
  );
}
