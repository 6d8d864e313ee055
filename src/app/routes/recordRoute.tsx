import type { ComponentType } from 'react';
import { Route, useParams } from 'react-router';

const OfRecord = ({ Screen }: { Screen: ComponentType }) => <Screen key={JSON.stringify(useParams())} />;

/**
 * The route of a screen for one record, which the parameters of the path name. Another record mounts the screen anew,
 * so that nothing of the former one can show, or be saved.
 */
export const recordRoute = (path: string, Screen: ComponentType) => (
  <Route key={path} path={path} element={<OfRecord Screen={Screen} />} />
);
