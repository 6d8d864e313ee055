import { format } from 'date-fns';

/** A day as the date picker takes it, "2026-03-14"; today when there is none. */
export const toPickerDate = (date?: Date | null) => format(date ?? new Date(), 'yyyy-MM-dd');
