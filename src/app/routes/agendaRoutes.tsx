import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { ChosenVisit } from '../chosenScreens';
import { RecordRoute } from './RecordRoute';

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
  ...['/add-visit', '/add-visit/customer/:cmr_uid', '/add-visit/date/:date'].map((path) => (
    <Route key={path} path={path} element={<RecordRoute Screen={VisitCreationPage} param={['cmr_uid', 'date']} />} />
  )),
  <Route
    key="visit"
    path="/customer-interaction/:idResource"
    element={<RecordRoute Screen={ChosenVisit} param="idResource" />}
  />,
  <Route
    key="visit-edit"
    path="/customer-interaction/:idResource/modify"
    element={<RecordRoute Screen={VisitEditScreen} param="idResource" />}
  />,
  <Route key="add-task" path="/add-task/date/:date" element={<RecordRoute Screen={AddTaskScreen} param="date" />} />,
  <Route
    key="task"
    path="/modify-task/:idResource"
    element={<RecordRoute Screen={TaskEditScreen} param="idResource" />}
  />,
];
