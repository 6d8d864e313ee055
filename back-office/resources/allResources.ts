import { configurationRoutes } from './configuration';
import { enumerationRoutes } from './enumerations';
import type { Resource, Route } from './resource';
import { sessionRoutes } from './session';
import { users } from './users';
import { variables } from './variables';

/** Everything that the back office keeps; a new kind of record is one more line. */
export const resources: Resource[] = [users, variables];

/** Addresses that belong to no kind of record. */
export const routes: Route[] = [...sessionRoutes, ...configurationRoutes, ...enumerationRoutes];
