import { sampleVisit } from '../agenda/sampleVisit';
import { day, time } from '../days';

const visit = (uid: number, status: number, fromToday: number) =>
  sampleVisit(uid, 1001, status, [day(fromToday), time(7, 15), time(8)], { '@can-modify': status === 1 });

/** The shop that is asked everything has a visit in progress today, and one that is over. */
export const surveyedVisits = () => [visit(8001, 1, 0), visit(8002, 3, -21)];
