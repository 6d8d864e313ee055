import { apiClient } from '../../core/server/apiClient';
import { pathPart } from '../../core/server/urls';
import type { CustomerSales, TurnoverAnalysis, VisitCoverage } from './analysisRecords';

/** The web services take no "format". */
const askService = async <Analysis>(service: string): Promise<Analysis> =>
  (await apiClient.apiGet(`Proto.Corvia.${service}`)).data || {};

/** Of the customers on the user's current shelf; so is the coverage. */
export const fetchOrderAnalysis = () => askService<TurnoverAnalysis>('AnalyseCommande');

export const fetchVisitCoverage = () => askService<VisitCoverage>('CouvertureVisite');

export const fetchCustomerOrderAnalysis = (cmrUid: number | string) =>
  askService<CustomerSales>(`CommandeClient?cmr-uid=${pathPart(cmrUid)}`);
