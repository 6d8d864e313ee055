import { inboxFileRoute } from '../inbox/inboxService';
import { tasks } from './agenda/tasks';
import { litigationNotes } from './claims/litigationNotes';
import { litigations } from './claims/litigations';
import { collections } from './collections/collections';
import { collectionTypes } from './collections/collectionTypes';
import { configurationRoutes } from './configuration';
import { analysisRoutes } from './customers/analyses';
import { contacts } from './customers/contacts';
import { customerBags } from './customers/customerBags';
import { customerCategories } from './customers/customerCategories';
import { customerInfo } from './customers/customerInfo';
import { customerInteractions } from './customers/customerInteractions';
import { customers } from './customers/customers';
import { customerTypes } from './customers/customerTypes';
import { notes } from './customers/notes';
import { retailers } from './customers/retailers';
import { sectorScoreRoutes } from './customers/sectorScores';
import { enumerationRoutes } from './enumerations';
import { contracts } from './marketing/contracts';
import { operations } from './marketing/operations';
import { media, mediaHierarchy } from './media/media';
import { messages } from './messages/messages';
import { calvessaRoutes } from './orders/calvessa';
import { orderOptions } from './orders/orderOptions';
import { orders } from './orders/orders';
import { planogramLibraryRoutes } from './planograms/planogramLibrary';
import { planograms } from './planograms/planograms';
import { planogramTypes } from './planograms/planogramTypes';
import { invoices } from './products/invoices';
import { orderModels } from './products/orderModels';
import { productBags } from './products/productBags';
import { productCatalogs } from './products/productCatalogs';
import { productFamilies } from './products/productFamilies';
import { productCases, products } from './products/products';
import { questionnaireResponses } from './questionnaires/questionnaireResponses';
import { questionnaires } from './questionnaires/questionnaires';
import type { Resource, Route } from './resource';
import { sessionRoutes } from './session';
import { users } from './users';
import { valueTypeRoutes } from './valueTypes';
import { variables } from './variables';

/** All records that the back office keeps; a new kind of record is one more line. */
export const resources: Resource[] = [
  users,
  variables,
  productCatalogs,
  productFamilies,
  products,
  productCases,
  productBags,
  invoices,
  orderModels,
  orderOptions,
  orders,
  retailers,
  customerTypes,
  customers,
  customerInfo,
  customerBags,
  customerCategories,
  contacts,
  notes,
  questionnaires,
  questionnaireResponses,
  customerInteractions,
  collectionTypes,
  collections,
  litigations,
  litigationNotes,
  operations,
  contracts,
  mediaHierarchy,
  media,
  messages,
  tasks,
  planogramTypes,
  planograms,
];

/** Addresses that belong to no kind of record. */
export const routes: Route[] = [
  ...sessionRoutes,
  ...configurationRoutes,
  ...enumerationRoutes,
  ...calvessaRoutes,
  ...valueTypeRoutes,
  ...sectorScoreRoutes,
  ...analysisRoutes,
  inboxFileRoute,
  ...planogramLibraryRoutes,
];
