import ArrowBackIosNew from '@mui/icons-material/ArrowBackIosNew';
import Box from '@mui/material/Box';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { BriselSideMenu } from './BriselSideMenu';
import { BriselAppIcon } from './logos';

interface HeaderProps {
  title?: string;
  subtitle?: string;
  onGoBack?: () => void;
  /** Shown in place of the back button when there is no `onGoBack`. */
  leftTray?: React.ReactNode;
  rightTray?: React.ReactNode;
}

const Header = styled('header')(({ theme }) => ({
  display: 'grid',
  // Equal sides keep the title in the middle.
  gridTemplateColumns: 'minmax(max-content, 1fr) minmax(0, auto) minmax(max-content, 1fr)',
  alignItems: 'center',
  flex: 'none',
  height: 57,
  padding: '0 0.5rem',
  borderBottom: '1px solid var(--divider)',
  backgroundColor: 'white',
  [theme.breakpoints.up('sm')]: { height: 74, padding: '0 1rem' },
}));

function BriselHeaderBar({ title, subtitle, onGoBack, leftTray, rightTray }: HeaderProps) {
  const { t } = useTranslation();
  return (
    <Header>
      <div>
        {onGoBack ? (
          <IconButton aria-label={t('BRS:back')} onClick={onGoBack} sx={{ width: 44, height: 44 }}>
            <ArrowBackIosNew fontSize="small" />
          </IconButton>
        ) : (
          leftTray
        )}
      </div>
      <Box sx={{ display: 'flex', alignItems: 'baseline', gap: '0.75rem' }}>
        {title && (
          <Typography
            variant="subtitle1"
            component="h1"
            noWrap
            sx={{ flex: 'none', maxWidth: '100%', fontWeight: 600 }}
          >
            {title}
          </Typography>
        )}
        {subtitle && (
          <Typography variant="body2" noWrap sx={{ color: 'var(--text-secondary)' }}>
            {subtitle}
          </Typography>
        )}
      </Box>
      <Box sx={{ justifySelf: 'end' }}>{rightTray}</Box>
    </Header>
  );
}

const SidePanel = styled('div')({
  flex: 'none',
  width: 'var(--menu-width)',
  overflowY: 'auto',
  borderRight: '1px solid var(--divider)',
  backgroundColor: 'white',
});

interface BriselScreenLayoutProps extends HeaderProps {
  showMenu?: boolean;
  children: React.ReactNode;
}

/** The frame of every screen except the editor and the login: a header, and the side menu if `showMenu` is set. */
export function BriselScreenLayout({ showMenu, children, ...header }: BriselScreenLayoutProps) {
  return (
    <Box sx={{ display: 'flex', height: '100%' }}>
      {showMenu && (
        <SidePanel>
          <Link to="/mainscreen" style={{ display: 'grid', placeItems: 'center', height: 74 }}>
            <BriselAppIcon height={57} />
          </Link>
          <nav>
            <BriselSideMenu />
          </nav>
        </SidePanel>
      )}
      <Box sx={{ display: 'flex', flexDirection: 'column', flex: 1, minWidth: 0 }}>
        <BriselHeaderBar {...header} />
        <Box
          component="main"
          sx={{ flex: 1, minHeight: 0, overflowY: 'auto', backgroundColor: 'var(--background-color)' }}
        >
          {children}
        </Box>
      </Box>
    </Box>
  );
}
