import { askPatiently, lastingAnswer } from '../config/lastingAnswer';
import { notify } from '../page/notify';
import { logError } from '../server/envelope';
import { failureStatus } from '../server/failureKinds';
import { perSession } from '../session/untilLogout';
import { appStore } from '../store/appStore';
import { type ClientEnums, setEnums, setMarket } from '../store/norvaneSlice';
import { translator } from '../translator';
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

/** The market is kept in memory, and for one session: the next user of the device may work for another market. */
const lastMarket = perSession(() => ({ code: defaultMarket }));

/** Reads the user's market, or gives the last known one: without a market selects would be empty. Never rejects. */
async function fetchNorvaneMarket(): Promise<string> {
  const last = lastMarket();
  try {
    last.code = String((await askPatiently('norvane-user-env')).data?.norvaneLang || defaultMarket);
  } catch (failure) {
    logError(failure);
    if (failureStatus(failure) === 404) last.code = defaultMarket;
    else notify('error', translator.t('error-in-params'));
  }
  return last.code;
}

/** Reads the server's tables by market. There may be none. */
const fetchNorvaneEnums = (): Promise<Record<string, ClientEnums> | undefined> =>
  lastingAnswer('norvane-language', ({ data }) => data);
