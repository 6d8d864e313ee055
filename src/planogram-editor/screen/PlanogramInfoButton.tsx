import ExpandMore from '@mui/icons-material/ExpandMore';
import Dialog from '@mui/material/Dialog';
import IconButton from '@mui/material/IconButton';
import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyPart } from '../controls/lazyPart';
import type { PlanogramTypeList } from '../controls/usePlanogramTypes';
import type { PlanogramInfo } from '../model/planogram';

const PlanogramInfoDialog = lazyPart(
  async () => (await import('../dialogs/PlanogramInfoDialog')).PlanogramInfoDialog,
  (notice, { open, onClose }) => (
    <Dialog open={open} onClose={onClose}>
      {notice}
    </Dialog>
  ),
);

interface PlanogramInfoButtonProps {
  info: PlanogramInfo;
  setInfo: (info: PlanogramInfo) => void;
  types?: PlanogramTypeList;
}

export function PlanogramInfoButton({ info, setInfo, types }: PlanogramInfoButtonProps) {
  const { t } = useTranslation();
  const [open, setOpen] = useState(false);
  return (
    <>
      <IconButton
        aria-label={t('PLANOGRAM:planogram')}
        aria-haspopup="dialog"
        onClick={() => setOpen(true)}
        sx={{ flex: 'none', width: 44, height: 44 }}
      >
        <ExpandMore />
      </IconButton>
      <Suspense>
        <PlanogramInfoDialog info={info} setInfo={setInfo} types={types} open={open} onClose={() => setOpen(false)} />
      </Suspense>
    </>
  );
}
