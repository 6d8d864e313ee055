import { runWithOverlay } from '../../core/page/overlay';
import type { ActivityProps } from '../../customers/activities/activityKind';
import {
  createCustomerPlanogram,
  fetchPlanogramTypes,
  fetchTypedPlanograms,
  type TypedPlanogram,
} from './planogramRequests';

/** "Meuble 202435-1479" on 5 March 2024 at 14:07:09. */
export const newPlanogramName = (now: Date) =>
  `Meuble ${now.getFullYear()}${now.getMonth() + 1}${now.getDate()}-${now.getHours()}${now.getMinutes()}${now.getSeconds()}`;

interface Creation extends Pick<ActivityProps<TypedPlanogram>, 'host' | 'changeList'> {
  navigate: (path: string) => unknown;
}

/** Makes an empty planogram for the customer and opens it in the editor. */
export const createAndOpenPlanogram = ({ host: { cmrUid, slfUid }, changeList, navigate }: Creation) =>
  runWithOverlay(async () => {
    const [type] = await fetchPlanogramTypes();
    const name = newPlanogramName(new Date());
    await createCustomerPlanogram(cmrUid, slfUid, name, type?.['smtpt-uid']);
    const planograms = await fetchTypedPlanograms(cmrUid);
    changeList(() => planograms);
    const created = planograms.resource.find((planogram) => planogram.name === name);
    if (created) navigate(`/planogram/${created['id-resource']}`);
  });
