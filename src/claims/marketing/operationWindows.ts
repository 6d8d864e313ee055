import { translator } from '../../core/translator';
import { formatDayMonthYear } from '../../core/values/dates';
import type { ActivityDateFilter } from '../../core/values/periodPresets';
import { isSpanInPeriod } from '../../customers/activities/activityFilter';
import type { MarketingOperationRecord } from './marketingRecords';

type Operation = Omit<MarketingOperationRecord, 'id-resource' | 'dtb-id' | 'mko-uid'>;

export const presentationWindow = (mko: Operation) => [mko['present-start-date'], mko['present-end-date']] as const;
export const inStoreWindow = (mko: Operation) => [mko['customer-start-date'], mko['customer-end-date']] as const;

/** Whether today is one of a window's days, the first and the last included. A window without dates is never open. */
function isOpen([start, end]: ReturnType<typeof presentationWindow>): boolean {
  const today = new Date();
  return Boolean(start || end) && isSpanInPeriod({ startDate: today, endDate: today }, start, end);
}

const isPresented = (mko: Operation) => isOpen(presentationWindow(mko));
const isInStore = (mko: Operation) => isOpen(inStoreWindow(mko));

export const isInWindow = (mko: Operation) => isPresented(mko) || isInStore(mko);

export const noOperationInWindow = (operations: readonly Operation[]) => !operations.some(isInWindow);

/** Compares the period with the window that is open now. When both are, the one in the store counts. */
export function isOperationInPeriod(mko: Operation, period: ActivityDateFilter): boolean {
  const [start, end] = isInStore(mko) ? inStoreWindow(mko) : presentationWindow(mko);
  return isInWindow(mko) && isSpanInPeriod(period, start, end);
}

function operationPeriodLabel(inPresentation: boolean, inStore: boolean): string | null {
  if (inStore) return translator.t('in-activity');
  return inPresentation ? translator.t('in-negociation') : null;
}

function operationPeriodDates(mko: Operation, inPresentation: boolean, inStore: boolean) {
  if (!inPresentation && !inStore) return null;
  const [start, end] = inStore ? inStoreWindow(mko) : presentationWindow(mko);
  return { start: formatDayMonthYear(start) ?? '', end: formatDayMonthYear(end) ?? '' };
}

/** The label and dates of an operation in a customer's list. Without an agreement it counts as being presented. */
export function periodAtCustomer(mko: Operation, isContracted: boolean) {
  const flags = [isPresented(mko) || !isContracted, isInStore(mko) && isContracted] as const;
  return { label: operationPeriodLabel(...flags), dates: operationPeriodDates(mko, ...flags) };
}
