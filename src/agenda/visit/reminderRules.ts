import type { AppConfig } from '../../core/config/defaultAppConfig';
import type { VisitRecord } from '../../core/records/visit';
import { rememberOnDevice } from '../../core/store/rememberOnDevice';
import { formatIsoDay, isWithinTimeWindow } from '../../core/values/dates';
import { VisitStatus } from '../../customers/activities/visits/visitStatus';

const PAUSE_MS = 5 * 60_000;

/**
 * Whether the last offer or refusal, whose time local storage keeps, is old enough. The first call writes that time,
 * and so the next one says no.
 */
function isStartReminderDue(key: string): boolean {
  const last = localStorage.getItem(key);
  if (last !== null) return Date.now() - Number(last) > PAUSE_MS;
  rememberOnDevice(key, String(Date.now()));
  return true;
}

/** Whether to offer now to start this visit: it is planned for about this time, and was not just offered. */
export function shouldOfferStart(
  visit: VisitRecord,
  minutes: Pick<AppConfig['visit'], 'RemindStartVisitBefore' | 'RemindStartVisitAfter'>,
): boolean {
  const { 'cll-start-time': start, '@href': key } = visit;
  return (
    Boolean(visit['@can-modify'] && start && key) &&
    Number(visit['cll-status']) === VisitStatus.Planned &&
    visit['cll-date'] === formatIsoDay(new Date()) &&
    isWithinTimeWindow(start, minutes.RemindStartVisitBefore, minutes.RemindStartVisitAfter) &&
    isStartReminderDue(key)
  );
}
