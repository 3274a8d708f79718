import { Cycle } from './Cycle';
import { Months } from './Months';
import { day, zone } from './zone';

export const daily = new Cycle([day]);
export const weekly = new Cycle([7 * day]);
export const monthly = new Months();

/** The client counts down to the refresh of random shops by these, from the first day of all on. */
export const thirtyDays = new Cycle([30 * day], -zone);

/** For what players can do once, or a few times, and never again. */
export const forever = new Cycle([1e6 * day]);
