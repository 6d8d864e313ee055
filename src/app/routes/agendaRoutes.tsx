import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { ChosenVisit } from '../screens/chosenScreens';
import { recordRoute } from './recordRoute';

const AgendaScreen = lazyComponent(async () => (await import('../../agenda/AgendaScreen')).AgendaScreen);
const VisitPlanningScreen = lazyComponent(
  async () => (await import('../../agenda/planning/VisitPlanningScreen')).VisitPlanningScreen,
);
const VisitCreationPage = lazyComponent(
  async () => (await import('../../agenda/visit-form/VisitCreationPage')).VisitCreationPage,
);
const AddTaskScreen = lazyComponent(async () => (await import('../../agenda/task-form/AddTaskScreen')).AddTaskScreen);
const TaskEditScreen = lazyComponent(
  async () => (await import('../../agenda/task-form/TaskEditScreen')).TaskEditScreen,
);
const VisitEditScreen = lazyComponent(
  async () => (await import('../../agenda/visit-form/VisitEditScreen')).VisitEditScreen,
);

export const agendaRoutes = [
  <Route key="agenda" path="/agenda" element={<AgendaScreen />} />,
  <Route key="planning" path="/agenda-planification" element={<VisitPlanningScreen />} />,
  ...['/add-visit', '/add-visit/customer/:cmr_uid', '/add-visit/date/:date'].map((path) =>
    recordRoute(path, VisitCreationPage),
  ),
  recordRoute('/customer-interaction/:idResource', ChosenVisit),
  recordRoute('/customer-interaction/:idResource/modify', VisitEditScreen),
  recordRoute('/add-task/date/:date', AddTaskScreen),
  recordRoute('/modify-task/:idResource', TaskEditScreen),
];
