import type { ComponentType } from 'react';
import { useParams } from 'react-router';

interface RecordRouteProps {
  Screen: ComponentType;
  /** Name of the route's parameter that tells the record, or the names of all that do. */
  param: string | readonly string[];
}

/** The screen of one record. Another record starts it afresh: nothing of the former one may show, or be saved. */
export function RecordRoute({ Screen, param }: RecordRouteProps) {
  const params = useParams();
  const ids = [param].flat().map((name) => params[name]);
  return <Screen key={JSON.stringify(ids)} />;
}
