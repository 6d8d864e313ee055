import { jsonAnswer, textAnswer } from '../answers';
import { parameter, type Query } from '../queries/queryText';
import { orderSection } from './orders/orderOptions';
import type { Route } from './resource';
import { clientName, scoreScale } from './variables';

/** The changes that this installation makes to the app's own configuration. A section replaces whole keys. */
const CONFIGURATION = {
  prospect: { showModule: true },
  customer: { canModify: true, customerDetailForm: 'Pharmacy' },
  contact: { 'physical-deletion': false },
  'customer-category': { showModule: true },
  invoice: { showDownloadPDF: true },
  litigation: { canAttachImageToComment: true },
  messaging: { showModule: true },
  newsfeed: { showModule: true },
  'marketing-operation': { showModule: true },
  planogrammes: { showModule: true },
  'visits-coverage': { showModule: true },
  turnover: { showModule: true },
  datasharing: { showModule: true },
  notification: { showModule: true },
  kpiSector: { showModule: true, powerBIUrl: '/v1.1/sample-report?sector=Alpes' },
  kpiCustomer: {
    showModule: true,
    powerBIUrl: '/v1.1/sample-report?chain={@CMRCH_NAME}&code={@CMR_CODE}',
  },
};

/** The bands that colour perfect-store figures, in the scale in which the firm counts them. */
const slices = (scale: number) => [
  { percent: 0, color: 'red', name: '< 50%' },
  { percent: 50 * scale, color: 'orange', name: '< 70%' },
  { percent: 70 * scale, color: 'green', name: '>= 70%' },
];

const escaped = (text = '') => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The chain's name. For a shop without a chain the app leaves the placeholder in the address. */
const chainOf = (name = '') => (name.startsWith('{@') ? 'Magasin indépendant' : name);

function reportTitle(query: Query): string {
  const sector = parameter(query, 'sector');
  return sector ? `Secteur ${sector}` : `Revue client ${parameter(query, 'code') ?? ''}`;
}

export const configurationRoutes: Route[] = [
  {
    method: 'GET',
    path: 'OTParam.corvia.json',
    answer: ({ records }) =>
      jsonAnswer({
        ...CONFIGURATION,
        order: orderSection(records),
        location: { showModule: clientName(records) === 'NORVANE' },
        perfectStore: { slices: slices(scoreScale(records)) },
      }),
  },
  // Brisel's own defaults suit the sample.
  { method: 'GET', path: 'OTParam.BRS.json', answer: () => jsonAnswer({}) },
  // Stands for the reporting service outside, whose pages the home screen and the customer sheet show in a frame.
  {
    method: 'GET',
    path: 'sample-report',
    open: true,
    answer: ({ query }) =>
      textAnswer(
        `<!doctype html><html lang="fr"><meta charset="utf-8"><title>Rapport</title>
<style>body{font:16px system-ui;margin:2rem}i{display:block;height:1.5rem;margin:.5rem 0;background:#1970e9}</style>
<h1>${escaped(reportTitle(query))}</h1><p>${escaped(chainOf(parameter(query, 'chain')))}</p>
<i style="width:80%"></i><i style="width:55%"></i><i style="width:30%"></i></html>`,
        'text/html; charset=utf-8',
      ),
  },
];
