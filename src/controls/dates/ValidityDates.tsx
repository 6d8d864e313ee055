import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';

interface ValidityDatesProps {
  /** Dates as they are shown; null or an empty text leaves the side open. */
  from?: string | null;
  to?: string | null;
  label?: string;
  /** Prints only the dates in bold. */
  dateBold?: boolean;
}

const unknownDate = '--/--/--';

export function ValidityDates({ from = unknownDate, to = unknownDate, label, dateBold }: ValidityDatesProps) {
  const { t } = useTranslation();
  return (
    <div>
      <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
        {label ?? t('validity-dates')}
      </Typography>
      <Typography sx={{ color: 'var(--text-primary)' }}>
        {dateBold ? (
          <>
            {t('from')} <b>{from}</b> {t('to')} <b>{to}</b>
          </>
        ) : (
          <b>
            {from && `${t(to ? 'from' : 'from-2')} ${from}`} {to && `${t('to')} ${to}`}
          </b>
        )}
      </Typography>
    </div>
  );
}
