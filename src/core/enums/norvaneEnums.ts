import { askPatiently, lastingAnswer } from '../config/lastingAnswer';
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

/** Of this user: what the device last had may be another's. */
const fetchNorvaneMarket = async (): Promise<string> =>
  String((await askPatiently('norvane-user-env')).data?.norvaneLang || defaultMarket);

/** By market; may be empty. */
const fetchNorvaneEnums = (): Promise<Record<string, ClientEnums> | undefined> =>
  lastingAnswer('norvane-language', ({ data }) => data);
