import ArrowBackIosNew from '@mui/icons-material/ArrowBackIosNew';
import Box from '@mui/material/Box';
import IconButton from '@mui/material/IconButton';
import { useTranslation } from 'react-i18next';
import { logError } from '../../core/server/envelope';
import { usePlanogramTypes } from '../controls/usePlanogramTypes';
import { changePlanogramInfo } from '../services/changePlanogramInfo';
import { useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectLoading, selectModeEdit, selectPlanogramInfo } from '../store/selectors';
import { PlanogramActionMenu } from './PlanogramActionMenu';
import { PlanogramInfoButton } from './PlanogramInfoButton';
import { PlanogramStatusDisplay } from './PlanogramStatusDisplay';
import { PlanogramTitle } from './PlanogramTitle';

/**
 * The planogram's title, status and actions.
 * @param onGoBack absent where there is nothing to go back to
 */
export function PlanogramHeader({ onGoBack }: { onGoBack?: () => void }) {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const info = useBriselSelector(selectPlanogramInfo);
  const modeEdit = useBriselSelector(selectModeEdit);
  const isLoading = useBriselSelector(selectLoading);
  const types = usePlanogramTypes().answer;

  return (
    <Box
      component="header"
      sx={{
        display: 'flex',
        alignItems: 'center',
        gap: { xs: 0, sm: '1rem' },
        padding: { xs: '0.2rem', sm: '0.2rem 1rem' },
        maxHeight: 75,
        borderBottom: '1px solid var(--divider)',
      }}
    >
      {onGoBack && (
        <IconButton
          aria-label={t('BRS:back')}
          onClick={onGoBack}
          // Above the loading overlay, so that the user can leave when an answer does not come.
          sx={{ flex: 'none', borderRadius: '5px', padding: '15px 25px 15px 5px', zIndex: 'modal' }}
        >
          <ArrowBackIosNew fontSize="small" />
        </IconButton>
      )}
      <div
        inert={isLoading}
        style={{ flex: 1, minWidth: 0, display: 'flex', justifyContent: 'center', alignItems: 'center' }}
      >
        <PlanogramTitle types={types} />
        {info && modeEdit && (
          <PlanogramInfoButton
            info={info}
            types={types}
            setInfo={(changed) => {
              dispatch(changePlanogramInfo(changed)).catch(logError);
            }}
          />
        )}
      </div>
      <PlanogramStatusDisplay />
      <PlanogramActionMenu disabled={isLoading} />
    </Box>
  );
}
