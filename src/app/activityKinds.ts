import { visitsActivity } from '../agenda/customer-visits/visitsActivity';
import { litigationsActivity } from '../claims/litigations/litigationsActivity';
import { locationsActivity } from '../claims/locations/locationsActivity';
import { discountsActivity } from '../claims/marketing/discountsActivity';
import { trainingsActivity } from '../claims/trainings/trainingsActivity';
import { mediasActivity } from '../content/media/mediasActivity';
import { questionnairesActivity, visitSurveysActivity } from '../content/questionnaires/questionnairesActivity';
import type { ActivityRow } from '../customers/activities/activityKind';
import type { ActivityName } from '../customers/activities/activityNames';
import { contactsActivity } from '../customers/contacts/contactsActivity';
import { notesActivity } from '../customers/notes/notesActivity';
import { invoicesActivity } from '../orders/invoices/invoicesActivity';
import { ordersActivity } from '../orders/list/ordersActivity';
import { collectionsActivity } from '../store-checks/collections/collectionsActivity';
import { planogramsActivity } from '../store-checks/planograms/planogramsActivity';

/** Every kind of activity that customer sheets and visits show. A new feature adds its row here. */
export const activityKinds: Record<ActivityName, ActivityRow> = {
  visits: visitsActivity,
  contacts: contactsActivity,
  notes: notesActivity,
  invoices: invoicesActivity,
  questionnaires: questionnairesActivity,
  visitSurveys: visitSurveysActivity,
  medias: mediasActivity,
  collections: collectionsActivity,
  orders: ordersActivity,
  litigations: litigationsActivity,
  locations: locationsActivity,
  planograms: planogramsActivity,
  trainings: trainingsActivity,
  discounts: discountsActivity,
};
