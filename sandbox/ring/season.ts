import { Cycle } from '../time/Cycle';
import { daily } from '../time/periods';
import { day } from '../time/zone';

/** A season goes from Monday to Saturday, and its last day is one of fights. */
export const season = new Cycle([6 * day, day]);

const weekDays = 7;

/** Tuesday, Thursday and Saturday, counted from Monday. */
const matchDays: readonly number[] = [1, 3, 5];

/** Whether challenges are taken today. */
export const isMatchDay = () => matchDays.includes(daily.number % weekDays);

/** Whether a season runs; on Sundays none does. */
export const isSeason = () => season.phase === 0;
