import { Cycle } from '../time/Cycle';

const minute = 60;
const day = 86_400;

/** The war, and the day of rest after it. */
export const season = new Cycle([13 * day, day]);

/** Two clans fight, then their boxes can be opened. */
export const rounds = new Cycle([150 * minute, 30 * minute]);

const [war, fights] = [0, 0];

export const isSeason = (): boolean => season.phase === war;

/** Whether clans take challenges now. */
export const isOpen = (): boolean => isSeason() && rounds.phase === fights;
