import { Navigate, type RouteObject, useRoutes } from 'react-router';
import { BriselLoginScreen } from './account/BriselLoginScreen';
import { BriselSettingsScreen } from './account/BriselSettingsScreen';
import { BriselHomeScreen } from './BriselHomeScreen';
import { BriselCustomerDetailScreen } from './customers/BriselCustomerDetailScreen';
import { BriselCustomerSearchScreen } from './customers/BriselCustomerSearchScreen';
import { isDebugBuild } from './launch/buildSettings';
import { PlanogramRoute } from './PlanogramRoute';
import { PlanogramListScreen } from './planograms/PlanogramListScreen';
import { useBriselSelector } from './store/briselStore';
import { selectHasCurrentShelf } from './store/selectors';
import { addStandaloneTexts } from './texts/frStandaloneTexts';

addStandaloneTexts();

const EmptyScreen = () => <main aria-label={document.title} />;

const redirect = (path: string, to: string): RouteObject => ({ path, element: <Navigate to={to} replace /> });

const commonRoutes: RouteObject[] = [
  { path: '/login', element: <BriselLoginScreen /> },
  { path: '/settings', element: <BriselSettingsScreen /> },
  // Hosts open the page under these file names.
  redirect('/index.html', '/'),
  redirect('/OTHTML.BRS.html', '/'),
  ...(isDebugBuild() ? [{ path: '/dev', element: <EmptyScreen /> }] : []),
];

const LoginRoutes: RouteObject[] = [...commonRoutes, redirect('/', '/login')];

const SessionRoutes: RouteObject[] = [
  ...commonRoutes,
  redirect('/', '/mainscreen'),
  { path: '/mainscreen', element: <BriselHomeScreen /> },
  { path: '/planogramsearch', element: <PlanogramListScreen /> },
  { path: '/customersearch', element: <BriselCustomerSearchScreen /> },
  { path: '/customer/:cmrUid', element: <BriselCustomerDetailScreen /> },
  { path: '/planogram/:planoId', element: <PlanogramRoute /> },
];

/** One component for both route tables, so that login and settings keep their state when a session opens or closes. */
function CurrentScreen() {
  const hasShelf = useBriselSelector(selectHasCurrentShelf);
  // An unknown path shows an empty screen: an empty page would show the spinner of the start.
  return useRoutes(hasShelf ? SessionRoutes : LoginRoutes) ?? <EmptyScreen />;
}

/** The screens of Brisel when it runs on its own, outside Corvia. Renders nothing until the editor has started. */
export const StandaloneRoutes = ({ isStarted }: { isStarted: boolean }) => isStarted && <CurrentScreen />;
