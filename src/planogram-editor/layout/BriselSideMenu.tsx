import Home from '@mui/icons-material/Home';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import People from '@mui/icons-material/People';
import PeopleOutlined from '@mui/icons-material/PeopleOutlined';
import Shelves from '@mui/icons-material/Shelves';
import { styled } from '@mui/material/styles';
import { useLayoutEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { NavLink } from 'react-router';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { SideMenuItem } from '../store/editorState';
import { selectSelectedMenuItem } from '../store/selectors';

const entries = [
  { item: SideMenuItem.Home, link: '/', text: 'app:home', Icon: HomeOutlined, SelectedIcon: Home },
  {
    item: SideMenuItem.Planograms,
    link: '/planogramsearch',
    text: 'app:planograms',
    Icon: Shelves,
    SelectedIcon: Shelves,
  },
  {
    item: SideMenuItem.Customers,
    link: '/customersearch',
    text: 'app:customers',
    Icon: PeopleOutlined,
    SelectedIcon: People,
  },
];

const SideMenuList = styled('ul')({ margin: 0, padding: 0, listStyle: 'none' });

const SideMenuLink = styled(NavLink)({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 2,
  padding: '0.75rem 0',
  fontSize: 12,
  color: 'var(--text-color)',
  textDecoration: 'none',
  '&:hover': { backgroundColor: 'var(--side-menu-item-bg-hover)' },
  '&.active': { color: 'var(--side-menu-item-active)' },
  '& svg': { fontSize: '1.5rem', color: 'var(--primary)' },
});

const sideMenuItemStyle = (isSelected: boolean) =>
  isSelected
    ? { fontWeight: 400, backgroundColor: 'rgb(0 0 0 / 5%)', boxShadow: 'inset 3px 0 var(--action)' }
    : { fontWeight: 600 };

/** Marks the menu entry of the screen that calls this hook. */
export function useSelectedMenuItem(item: SideMenuItem) {
  const dispatch = useBriselDispatch();
  useLayoutEffect(() => {
    dispatch(briselActions.setSelectedMenuItem(item));
  }, [dispatch, item]);
}

export function BriselSideMenu() {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  const selected = useBriselSelector(selectSelectedMenuItem);

  return (
    <SideMenuList>
      {entries.map(({ item, link, text, Icon, SelectedIcon }) => (
        <li key={item} style={sideMenuItemStyle(item === selected)}>
          <SideMenuLink to={link} onClick={() => dispatch(briselActions.setSelectedMenuItem(item))}>
            {item === selected ? <SelectedIcon /> : <Icon />}
            {t(text)}
          </SideMenuLink>
        </li>
      ))}
    </SideMenuList>
  );
}
