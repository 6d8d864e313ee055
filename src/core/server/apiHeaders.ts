import { appEdition } from '../config/edition';

export const appVersion = '1.28.5.18';

const headersFor = (contentType: string) => ({
  headers: {
    'Access-Control-Allow-Origin': '*',
    'Content-Type': contentType,
    'Ot-User-Agent': `${appEdition}/${appVersion}`,
  },
});

export const apiHeaders = {
  config: headersFor('application/json'),
  configCredientials: headersFor('application/x-www-form-urlencoded'),
};
