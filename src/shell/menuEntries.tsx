import CalendarIcon from '@mui/icons-material/CalendarMonth';
import CalendarOutlinedIcon from '@mui/icons-material/CalendarMonthOutlined';
import ContactsIcon from '@mui/icons-material/Contacts';
import ContactsOutlinedIcon from '@mui/icons-material/ContactsOutlined';
import HomeIcon from '@mui/icons-material/Home';
import HomeOutlinedIcon from '@mui/icons-material/HomeOutlined';
import MailIcon from '@mui/icons-material/Mail';
import MailOutlinedIcon from '@mui/icons-material/MailOutlined';
import PictureIcon from '@mui/icons-material/PhotoLibrary';
import PictureOutlinedIcon from '@mui/icons-material/PhotoLibraryOutlined';
import StoreIcon from '@mui/icons-material/Store';
import StoreOutlinedIcon from '@mui/icons-material/StoreOutlined';
import type SvgIcon from '@mui/material/SvgIcon';
import type { AppConfig } from '../core/config/defaultAppConfig';

export interface MenuEntry {
  path: string;
  /** Key of its text; the translated text is also what `bottomMenuValue` holds while the entry is active. */
  label: string;
  testId: string;
  ActiveIcon: typeof SvgIcon;
  Icon: typeof SvgIcon;
  /** In pixels; the icon's own size when missing. */
  iconSize?: number;
}

const entries: MenuEntry[] = [
  { path: '/', label: 'home', testId: 'home-menu-button', ActiveIcon: HomeIcon, Icon: HomeOutlinedIcon, iconSize: 26 },
  {
    path: '/customers',
    label: 'clients',
    testId: 'customers-menu-button',
    ActiveIcon: StoreIcon,
    Icon: StoreOutlinedIcon,
    iconSize: 25,
  },
  {
    path: '/contacts',
    label: 'contacts',
    testId: 'contacts-menu-button',
    ActiveIcon: ContactsIcon,
    Icon: ContactsOutlinedIcon,
  },
  { path: '/medias', label: 'media', testId: 'medias-menu-button', ActiveIcon: PictureIcon, Icon: PictureOutlinedIcon },
  {
    path: '/agenda',
    label: 'calendar',
    testId: 'agenda-menu-button',
    ActiveIcon: CalendarIcon,
    Icon: CalendarOutlinedIcon,
    iconSize: 25,
  },
  {
    path: '/messages',
    label: 'messages',
    testId: 'message-menu-button',
    ActiveIcon: MailIcon,
    Icon: MailOutlinedIcon,
  },
];

/** The app's main entries: the side menu and the top bar's tabs show the same ones. */
export function menuEntries(config: AppConfig): MenuEntry[] {
  return entries.filter((entry) => entry.path !== '/messages' || config.messaging.showModule);
}
