import CheckCircleOutlined from '@mui/icons-material/CheckCircleOutlined';
import ContentCopy from '@mui/icons-material/ContentCopy';
import EditOutlined from '@mui/icons-material/EditOutlined';
import FileDownloadOutlined from '@mui/icons-material/FileDownloadOutlined';
import MoreVert from '@mui/icons-material/MoreVert';
import SaveOutlined from '@mui/icons-material/SaveOutlined';
import IconButton from '@mui/material/IconButton';
import ListItemIcon from '@mui/material/ListItemIcon';
import MenuItem from '@mui/material/MenuItem';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { logError } from '../../core/server/envelope';
import { BriselSheetModal } from '../controls/BriselSheetModal';
import { duplicatePlanogram } from '../services/duplicatePlanogram';
import { exportPlanogram } from '../services/planogramPicture';
import { savePlanogram } from '../services/savePlanogram';
import { validatePlanogram } from '../services/validatePlanogram';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import {
  selectModeEdit,
  selectPlanogramEditable,
  selectPlanogramLoaded,
  selectPlanogramSaved,
} from '../store/selectors';

/** The actions that the menu now shows, including those that are disabled. */
function usePlanogramActions() {
  const dispatch = useBriselDispatch();
  const navigate = useNavigate();
  const modeEdit = useBriselSelector(selectModeEdit);
  const isSaved = useBriselSelector(selectPlanogramSaved);
  const isEditable = useBriselSelector(selectPlanogramEditable);
  const isLoaded = useBriselSelector(selectPlanogramLoaded);

  return [
    {
      text: 'BRS:Sauvegarder',
      Icon: SaveOutlined,
      isShown: modeEdit,
      isEnabled: !isSaved,
      run: () => dispatch(savePlanogram()),
    },
    {
      text: 'BRS:Modifier',
      Icon: EditOutlined,
      isShown: isEditable && !modeEdit,
      isEnabled: isLoaded,
      run: async () => dispatch(briselActions.startModeEdit()),
    },
    {
      text: 'BRS:Valider',
      Icon: CheckCircleOutlined,
      isShown: modeEdit,
      isEnabled: isLoaded,
      run: () => dispatch(validatePlanogram()),
    },
    {
      text: 'BRS:Dupliquer',
      Icon: ContentCopy,
      isShown: true,
      isEnabled: isLoaded,
      run: () => dispatch(duplicatePlanogram(navigate)),
    },
    {
      text: 'BRS:export',
      Icon: FileDownloadOutlined,
      isShown: true,
      isEnabled: isLoaded,
      run: () => dispatch(exportPlanogram()),
    },
  ].filter(({ isShown }) => isShown);
}

export function PlanogramActionMenu({ disabled = false }: { disabled?: boolean }) {
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const actions = usePlanogramActions();

  return (
    <>
      <IconButton
        aria-label={t('BRS:actions')}
        aria-haspopup="menu"
        disabled={disabled}
        onClick={(event) => setAnchor(event.currentTarget)}
        sx={{ flex: 'none', borderRadius: '5px', padding: '15px', color: 'var(--text-secondary)' }}
      >
        <MoreVert />
      </IconButton>
      <BriselSheetModal isFloating noPadding anchorRef={anchor} setAnchorEl={setAnchor}>
        {actions.map(({ text, Icon, isEnabled, run }) => (
          <MenuItem
            key={text}
            disabled={!isEnabled}
            divider={text !== 'BRS:Dupliquer' && text !== 'BRS:export'}
            onClick={() => {
              setAnchor(null);
              run().catch(logError);
            }}
            sx={{ minHeight: 48 }}
          >
            <ListItemIcon>
              <Icon />
            </ListItemIcon>
            {t(text)}
          </MenuItem>
        ))}
      </BriselSheetModal>
    </>
  );
}
