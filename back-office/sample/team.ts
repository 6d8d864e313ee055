/** `usr-uid` of "demo" and of "rayons". */
export const DEMO = 101;
export const RAYONS = 102;
export const COLLEAGUE = 105;
/** A regional manager, of the other division. */
export const MANAGER = 106;
/** A colleague whose present week holds 150 events. */
export const BUSY_COLLEAGUE = 109;

/** The users whose agendas a user may see beside his own. */
export const COLLEAGUES: Record<number, readonly number[]> = {
  [DEMO]: [COLLEAGUE, MANAGER, 107, 108, BUSY_COLLEAGUE],
  [RAYONS]: [COLLEAGUE],
};

/** The days, counted from this week's Monday, on which these agendas hold only what the agenda's sample plans. */
export const PLANNED_DAYS = { first: -7, last: 27 };

export const hasPlannedAgenda = (usrUid: unknown) =>
  [DEMO, RAYONS, ...Object.values(COLLEAGUES).flat()].includes(Number(usrUid));
