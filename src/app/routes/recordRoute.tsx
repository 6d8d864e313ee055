import type { ComponentType } from 'react';
import { Route, useParams } from 'react-router';

const OfRecord = ({ Screen }: { Screen: ComponentType }) => <Screen key={JSON.stringify(useParams())} />;

/**
 * The screen of the one record that the parameters of the path name. Another record starts it afresh: nothing of the
 * former one may show, or be saved.
 */
export const recordRoute = (path: string, Screen: ComponentType) => (
  <Route key={path} path={path} element={<OfRecord Screen={Screen} />} />
);
