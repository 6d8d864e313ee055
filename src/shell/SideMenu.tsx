import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { Logo } from '../controls/Logo';
import { useAppSelector } from '../core/store/appStore';
import { menuEntries } from './menuEntries';

const activeLook = { fontWeight: 400, backgroundColor: 'rgba(0,0,0,0.05)', boxShadow: 'inset -3px 0 0 var(--action)' };

/** The list of main entries; the screen on display marks its own through `bottomMenuValue`. */
function SideMenu() {
  const { t } = useTranslation();
  const activeLabel = useAppSelector((state) => state.ui.bottomMenuValue);
  const config = useAppSelector((state) => state.user.config);

  return (
    <Box component="ul" sx={{ listStyle: 'none', m: 0, p: 0, display: 'flex', flexDirection: 'column' }}>
      {menuEntries(config).map(({ path, label, testId, ActiveIcon, Icon, iconSize }) => {
        const isActive = activeLabel === t(label);
        const EntryIcon = isActive ? ActiveIcon : Icon;
        return (
          <li key={path} className="Menu">
            <ButtonBase
              component={Link}
              to={path}
              aria-current={isActive ? 'page' : undefined}
              sx={{
                display: 'flex',
                flexDirection: 'column',
                width: '100%',
                p: '0.8rem 0.2rem',
                borderRadius: '5px',
                color: 'var(--text-color)',
                fontWeight: 600,
                ...(isActive && activeLook),
              }}
            >
              <EntryIcon sx={{ color: 'var(--primary)', fontSize: iconSize }} />
              <Typography
                variant="body2"
                data-testid={testId}
                // A long word, as the German for messages, would touch both edges.
                sx={{ fontSize: `${t(label).length > 10 ? 11 : 12}px !important`, letterSpacing: '-0.03em' }}
              >
                {t(label)}
              </Typography>
            </ButtonBase>
          </li>
        );
      })}
    </Box>
  );
}

/** The panel at the left edge, with the app's icon above its entries. */
export function SideMenuPanel() {
  return (
    <Box
      sx={{
        // The page lays its children out from right to left.
        order: 1,
        position: 'sticky',
        top: 0,
        left: 0,
        zIndex: 100,
        flexShrink: 0,
        boxSizing: 'border-box',
        width: 'var(--menu-width)',
        maxWidth: '70%',
        height: '100dvh',
        overflowY: 'auto',
        backgroundColor: 'var(--box-bg-color)',
        borderRight: '1px solid var(--btn-border-color)',
      }}
    >
      <Box sx={{ width: 50, mx: 'auto', pt: '0.65rem', mb: '4rem' }}>
        <Logo version="corvia-icon" height={50} />
      </Box>
      <nav>
        <SideMenu />
      </nav>
    </Box>
  );
}
