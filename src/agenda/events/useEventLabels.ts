import { useMemo } from 'react';
import { useIsNorvaneClient } from '../../core/config/clientMode';
import { useClientEnums } from '../../core/enums/enumHooks';
import type { ShelfRecord } from '../../core/records/user';
import { childrenByRel } from '../../core/server/envelope';
import { useAppSelector } from '../../core/store/appStore';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { trimSeconds } from '../../core/values/dates';
import { useAgendaEnum } from '../../customers/activities/visits/visitLabels';
import { type AgendaEvent, eventEndTime, eventStartTime, isTask, taskType } from './agendaEvent';

export const TASK_COLOR = '#f2d5d6';

/** "09:00 - 10:30" */
export const eventTimeText = (event: AgendaEvent) =>
  `${trimSeconds(eventStartTime(event))} - ${trimSeconds(eventEndTime(event))}`;

export interface EventLabels {
  /** The name of a visit's customer, or of a task's type. */
  title: string;
  /** The type of a visit; empty for a task. */
  typeLabel: string;
  /** The name of a visit's shelf when it is not the selected one; empty when the user does not have that shelf. */
  otherShelf?: string;
}

/** Gives the texts that name an event on its card, in lists and calendars. */
export function useEventLabels(): (event: AgendaEvent) => EventLabels {
  const isNorvane = useIsNorvaneClient();
  const { lookupEnum } = useClientEnums();
  const visitTypes = useAgendaEnum('CllType');
  const slfUid = useSelectedShelfUid();
  const user = useAppSelector((state) => state.user.user);

  return useMemo(() => {
    const shelves = childrenByRel<ShelfRecord>(user, 'shelf');
    return (event) => {
      if (isTask(event)) {
        const type = taskType(event);
        const clientName = isNorvane ? lookupEnum('ApptpName', type?.['apptp-uid'] ?? '') : undefined;
        return { title: clientName ?? type?.['apptp-name'] ?? '', typeLabel: '' };
      }
      const shelf = Number(event['slf-uid']);
      return {
        title: event.resource?.name ?? '',
        typeLabel: visitTypes.labelOf(event['cll-type']),
        otherShelf: shelf === slfUid ? undefined : (shelves.find((one) => one['slf-uid'] === shelf)?.name ?? ''),
      };
    };
  }, [isNorvane, lookupEnum, visitTypes, slfUid, user]);
}
