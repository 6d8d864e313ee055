import ChevronRightIcon from '@mui/icons-material/ChevronRight';
import Breadcrumbs from '@mui/material/Breadcrumbs';
import ButtonBase from '@mui/material/ButtonBase';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { useAppDispatch, useAppSelector } from '../../core/store/appStore';
import { deleteBreadcrumbs } from '../../core/store/historySlice';
import { browserStep } from './screenEntries';

interface BreadcrumbItemProps {
  $isLast?: boolean;
  title: string;
  onClick?: () => void;
}

function BreadcrumbItem({ $isLast, title, onClick }: BreadcrumbItemProps) {
  return (
    <ButtonBase
      onClick={onClick}
      disabled={$isLast}
      aria-current={$isLast ? 'page' : undefined}
      sx={{
        font: 'inherit',
        fontWeight: $isLast ? 600 : 400,
        color: $isLast ? 'var(--primary)' : 'inherit',
        '&:hover, &:focus-visible': { textDecoration: 'underline' },
      }}
    >
      {title}
    </ButtonBase>
  );
}

/** The trail of screens that led here, each with a link back to it. */
export function BreadcrumbBar({ beforeNavigateFnc }: { beforeNavigateFnc?: () => Promise<unknown> }) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const dispatch = useAppDispatch();
  const history = useAppSelector((state) => state.breadcrumbs);

  const goHome = async () => {
    await beforeNavigateFnc?.();
    await navigate('/');
  };

  const goBackTo = async (position: number) => {
    await beforeNavigateFnc?.();
    const entriesAfter = history.length - 1 - position;
    const now = browserStep();
    const then = history[position]?.step;
    for (let left = entriesAfter; left > 0; left--) dispatch(deleteBreadcrumbs());
    // Counted in steps of the browser, because screens without an entry may lie between the two.
    await navigate(now !== undefined && then !== undefined ? then - now : -entriesAfter);
  };

  return (
    <Breadcrumbs aria-label="breadcrumb" separator={<ChevronRightIcon fontSize="small" />} sx={{ mt: '0.5rem' }}>
      <BreadcrumbItem title={t('home')} onClick={() => void goHome()} />
      {history.map((entry, position) => {
        if (entry.title === t('home')) return null;
        const isLast = position === history.length - 1;
        return (
          <BreadcrumbItem
            key={`${entry.step} ${entry.path}`}
            $isLast={isLast}
            title={entry.title}
            onClick={() => void goBackTo(position)}
          />
        );
      })}
    </Breadcrumbs>
  );
}
