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
  // The names under which hosts open the page.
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

/** One component for both tables: login and settings keep their state while the session opens or closes under them. */
function CurrentScreen() {
  const hasShelf = useBriselSelector(selectHasCurrentShelf);
  // Without any element the page would show that it still waits.
  return useRoutes(hasShelf ? SessionRoutes : LoginRoutes) ?? <EmptyScreen />;
}

/** The screens of Brisel on its own. */
export const StandaloneRoutes = ({ isStarted }: { isStarted: boolean }) => isStarted && <CurrentScreen />;
