import { apiClient } from '../../core/server/apiClient';
import { pathPart } from '../../core/server/urls';
import type { CustomerSales, TurnoverAnalysis, VisitCoverage } from './analysisRecords';

/** Reads an analysis from a web service. These services take no parameter "format". */
const askService = async <Analysis>(service: string): Promise<Analysis> =>
  (await apiClient.apiGet(`Proto.Corvia.${service}`)).data || {};

/** Reads the turnover of the customers on the user's current shelf. `fetchVisitCoverage` covers the same customers. */
export const fetchOrderAnalysis = () => askService<TurnoverAnalysis>('AnalyseCommande');

export const fetchVisitCoverage = () => askService<VisitCoverage>('CouvertureVisite');

export const fetchCustomerOrderAnalysis = (cmrUid: number | string) =>
  askService<CustomerSales>(`CommandeClient?cmr-uid=${pathPart(cmrUid)}`);
