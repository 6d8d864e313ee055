import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { nameAndCode } from '../../../core/customers/customerDisplay';
import { formatDayMonthYear } from '../../../core/values/dates';
import { BackButton } from '../../../shell/screen/BackButton';
import { TopBar } from '../../../shell/top-bar/TopBar';
import { useCheckState } from './useOpenCheck';

interface CheckTopBarProps {
  /** Shown in place of the check's day. */
  title?: string;
  icon: ReactNode;
  back: () => unknown;
  /** Buttons at the right of the bar. */
  children?: ReactNode;
}

/** The top bar of a check, with its day, its customer and the back button. */
export function CheckTopBar({ title, icon, back, children }: CheckTopBarProps) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const date = useCheckState(({ collection }) => collection?.date);
  const customer = useCheckState((state) => state.customer);
  // Smaller on a phone: beside the bar's buttons the longer languages would lose the year.
  const day = (
    <span
      style={{ fontSize: isTablet ? undefined : '0.875rem' }}
    >{`${t('collection-of')} ${formatDayMonthYear(date) ?? ''}`}</span>
  );
  return (
    <TopBar
      title={title ?? day}
      subtitle={nameAndCode(customer)}
      titleAlign="start"
      subtitleAlign="start"
      logo={isTablet && <span style={{ display: 'flex', marginRight: '0.75rem' }}>{icon}</span>}
      centerRegionFitContent
      centerRegionMargin="0"
      areasSizes={['44px', 'auto', 'max-content']}
      $customPadding={isTablet ? undefined : '0 4px'}
      customLeftArea={<BackButton customClick={back} />}
      hideSettings
      customActionBtns={children}
    />
  );
}
