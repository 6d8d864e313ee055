/** `usr-uid` of "demo" and of "rayons". */
export const DEMO = 101;
export const RAYONS = 102;
/** His present week holds 150 events. */
export const BUSY_COLLEAGUE = 109;

/** Whose agendas a user may see beside his own. */
export const COLLEAGUES: Record<number, readonly number[]> = {
  [DEMO]: [105, 106, 107, 108, BUSY_COLLEAGUE],
  [RAYONS]: [105],
};

/** Days from Monday of the present week between which their agendas hold only what the agenda's sample plans. */
export const PLANNED_DAYS = { first: -7, last: 27 };

export const hasPlannedAgenda = (usrUid: unknown) =>
  [DEMO, RAYONS, ...Object.values(COLLEAGUES).flat()].includes(Number(usrUid));
