import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { StatusChip } from '../controls/StatusChip';
import { useConfigEnum } from '../controls/useConfigEnum';
import { useBriselSelector } from '../store/briselStore';
import { selectPlanogramInfo, selectPlanogramValidated } from '../store/selectors';
import { formatAppDate } from '../texts/briselI18n';

/** The planogram's status, and the date since when it is validated. */
export function PlanogramStatusDisplay() {
  const { t } = useTranslation();
  const info = useBriselSelector(selectPlanogramInfo);
  const isValidated = useBriselSelector(selectPlanogramValidated);
  const status = useConfigEnum('PlanogramStatus').lookup(info?.status);

  return (
    <Box
      sx={{ display: 'flex', flexDirection: { xs: 'column', sm: 'row' }, alignItems: 'center', gap: { sm: '1rem' } }}
    >
      {status && (
        <StatusChip text={status.Text} color={status.BackgroundColor} textColor={status.Color} $maxWidth="10rem" />
      )}
      {isValidated && (
        <Typography
          variant="body2"
          component="span"
          sx={{ color: 'var(--text-secondary)', fontSize: { xs: '0.75rem', sm: '0.875rem' } }}
        >
          {t('BRS:on-date', { date: formatAppDate(info?.updateDate, { dateStyle: 'long' }) })}
        </Typography>
      )}
    </Box>
  );
}
