import { configurationRoutes } from './configuration';
import { contacts } from './contacts';
import { customerBags } from './customerBags';
import { customerCategories } from './customerCategories';
import { customerInfo } from './customerInfo';
import { customerInteractions } from './customerInteractions';
import { customers } from './customers';
import { customerTypes } from './customerTypes';
import { enumerationRoutes } from './enumerations';
import { notes } from './notes';
import { orderModels } from './orderModels';
import { planogramLibraryRoutes } from './planogramLibrary';
import { planograms } from './planograms';
import { planogramTypes } from './planogramTypes';
import { productCatalogs } from './productCatalogs';
import { productFamilies } from './productFamilies';
import { productCases, products } from './products';
import type { Resource, Route } from './resource';
import { retailers } from './retailers';
import { sectorScoreRoutes } from './sectorScores';
import { sessionRoutes } from './session';
import { users } from './users';
import { variables } from './variables';

/** Everything that the back office keeps; a new kind of record is one more line. */
export const resources: Resource[] = [
  users,
  variables,
  productCatalogs,
  productFamilies,
  products,
  productCases,
  orderModels,
  retailers,
  customerTypes,
  customers,
  customerInfo,
  customerBags,
  customerCategories,
  contacts,
  notes,
  customerInteractions,
  planogramTypes,
  planograms,
];

/** Addresses that belong to no kind of record. */
export const routes: Route[] = [
  ...sessionRoutes,
  ...configurationRoutes,
  ...enumerationRoutes,
  ...sectorScoreRoutes,
  ...planogramLibraryRoutes,
];
