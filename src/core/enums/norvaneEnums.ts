import { apiClient } from '../server/apiClient';
import { appStore } from '../store/appStore';
import { type ClientEnums, setEnums, setMarket } from '../store/norvaneSlice';
import { norvaneEnums } from './norvaneTables';

const defaultMarket = '1000';

/** Puts the user's market and its enumerations into the store. */
export async function loadNorvaneEnums() {
  const market = await fetchNorvaneMarket();
  appStore.dispatch(setMarket(market));
  appStore.dispatch(setEnums(await mergeMarketEnums(market)));
}

/** The server's tables win over the market's built-in ones, and these over the default market's. */
async function mergeMarketEnums(market: string): Promise<ClientEnums> {
  const server = await fetchNorvaneEnums();
  return { ...norvaneEnums[defaultMarket], ...norvaneEnums[market], ...server?.[market] };
}

async function fetchNorvaneMarket(): Promise<string> {
  const { data } = await apiClient.apiGet('norvane-user-env');
  return String(data?.norvaneLang || defaultMarket);
}

/** By market; may be empty. */
async function fetchNorvaneEnums(): Promise<Record<string, ClientEnums> | undefined> {
  return (await apiClient.apiGet('norvane-language')).data;
}
