import { appStore } from '../../../core/store/appStore';
import { formatIsoDay, toDate } from '../../../core/values/dates';
import { datesOfToday, type Period } from '../../../core/values/periodPresets';
import { fetchImageMedia, type MediaPage, type PictureSearch } from '../mediaRequests';

/** The days whose pictures are wanted. `lastActivities` asks for the latest pictures instead, whatever their days. */
export type PicturePeriod = Period & { lastActivities?: boolean };

interface WantedPage {
  /** The number of the page, from 0. */
  page: number;
  size: number;
  /** Without a period, pictures of all days are read. */
  period?: PicturePeriod;
}

/** Reads one page of the library or of a gallery. */
export function readPicturePage({ page, size, period }: WantedPage, search: PictureSearch): Promise<MediaPage> {
  if (period?.lastActivities) {
    const latest = appStore.getState().user.config.global['number-element-last-activities'];
    return fetchImageMedia(latest, 0, undefined, undefined, search);
  }
  const dates = period && datesOfToday(period);
  const [from, to] = dates ? [dates.startDate, dates.endDate].map(formatIsoDay) : [];
  return fetchImageMedia(size, page * size, from, to, search);
}

/** The number of pages. The "last activities" are one page, however many of them the configuration asks for. */
export const pageCountOf = ({ xTotalCount }: MediaPage, size: number, period?: PicturePeriod) =>
  period?.lastActivities ? 1 : Math.ceil(xTotalCount / size);

/** A period with its days as texts, because a history entry cannot hold `Date` objects. */
export type SavedPeriod<Filter extends Period> = Omit<Filter, keyof Period> & Record<keyof Period, string>;

export const savedPeriod = <Filter extends Period>(period: Filter): SavedPeriod<Filter> => ({
  ...period,
  startDate: formatIsoDay(period.startDate),
  endDate: formatIsoDay(period.endDate),
});

export const restoredPeriod = <Saved extends SavedPeriod<Period>>({ startDate, endDate, ...preset }: Saved) => ({
  ...preset,
  startDate: toDate(startDate),
  endDate: toDate(endDate),
});
