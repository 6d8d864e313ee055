import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { useIsTablet } from '../../controls/breakpoints';
import { useAppDispatch, useAppSelector } from '../../core/store/appStore';
import { setBottomMenuValue } from '../../core/store/uiSlice';
import { menuEntries } from '../menuEntries';

/** The main entries as tabs in the top bar, on tablets. */
export function NavTabs({ beforeNavigate }: { beforeNavigate?: (path: string) => Promise<unknown> }) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const navigate = useNavigate();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(({ auth }) => auth.hasLoggedIn && Boolean(auth.token));
  const entries = menuEntries(useAppSelector((state) => state.user.config));
  const activeLabel = useAppSelector((state) => state.ui.bottomMenuValue);
  if (!isTablet || !isSignedIn) return null;

  const open = async (path: string, label: string) => {
    await beforeNavigate?.(path);
    dispatch(setBottomMenuValue(label));
    await navigate(path);
  };

  return (
    <Tabs
      id="bottomMenu"
      component="nav"
      variant="scrollable"
      value={entries.some(({ label }) => t(label) === activeLabel) ? activeLabel : false}
      slotProps={{ indicator: { sx: { height: 3, backgroundColor: 'var(--action)' } } }}
      sx={{ ml: '3rem', minWidth: '20vw', maxWidth: '85vw' }}
    >
      {entries.map(({ path, label }) => (
        <Tab
          key={path}
          value={t(label)}
          label={t(label)}
          onClick={() => void open(path, t(label))}
          sx={{ minWidth: 0, '&.Mui-selected': { fontWeight: 700 }, '@media (min-width:1350px)': { ml: '2rem' } }}
        />
      ))}
    </Tabs>
  );
}
