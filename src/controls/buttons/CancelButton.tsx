import { useTranslation } from 'react-i18next';
import { AppButton, type AppButtonProps } from './AppButton';

/** The way out of a form. */
export function CancelButton(props: Omit<AppButtonProps, 'children' | 'variant'>) {
  const { t } = useTranslation();
  return (
    <AppButton {...props} variant="outlined">
      {t('cancel')}
    </AppButton>
  );
}
