import ArrowBackIcon from '@mui/icons-material/ArrowBackIosNew';
import Button from '@mui/material/Button';
import { useTranslation } from 'react-i18next';
import { useLocation } from 'react-router';
import { useIsTablet } from '../../controls/breakpoints';
import { BarIconButton } from '../../controls/buttons/TouchIconButton';
import { useAppSelector } from '../../core/store/appStore';
import { useGoBack } from './useGoBack';

interface BackButtonProps {
  /** Replaces the step back. Must then go back itself, with `useGoBack`. */
  customClick?: () => void;
  noText?: boolean;
  /** Prefix of the test id. */
  customId?: string;
}

/** Leads back to the screen before, whose title it shows on a tablet. */
export function BackButton({ customClick, noText, customId = 'default' }: BackButtonProps) {
  const { t } = useTranslation();
  const { pathname } = useLocation();
  const goBack = useGoBack();
  const isTablet = useIsTablet();
  const label = useAppSelector(({ breadcrumbs }) => {
    const hasOwnEntry = breadcrumbs.at(-1)?.path === pathname;
    return breadcrumbs.at(hasOwnEntry ? -2 : -1)?.title;
  });
  const shared = { onClick: customClick ?? goBack, 'data-testid': `${customId}-back-button` };

  if (!isTablet) {
    return (
      <BarIconButton {...shared} aria-label={t('back')}>
        <ArrowBackIcon sx={{ fontSize: 18 }} />
      </BarIconButton>
    );
  }
  return (
    <Button
      {...shared}
      size="small"
      aria-label={label && !noText ? `${t('back')} : ${label}` : t('back')}
      startIcon={<ArrowBackIcon sx={{ fontSize: '14px !important' }} />}
      sx={{
        height: '100%',
        minHeight: 44,
        justifyContent: 'flex-start',
        pl: '2px',
        fontSize: '10px !important',
        lineHeight: '1.2 !important',
        textAlign: 'start',
        textTransform: 'none',
      }}
    >
      {!noText && label}
    </Button>
  );
}
