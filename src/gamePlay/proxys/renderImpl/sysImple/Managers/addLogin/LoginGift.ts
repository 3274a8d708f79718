import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import type { AddLoginInfo } from './AddLoginTpl';

/** What the server knows of the player's first days. */
export interface LoginState {
  days: number;
  /** Free gifts that were taken, by their days as bits. */
  log: number;
  /** The second in which the last of them was taken. */
  lastTime: number;
}

export const isTaken = ({ log }: LoginState, { day }: AddLoginInfo) =>
  BitTools.getBit(log, day) === 1;

/** Whether a free gift waits for the player. */
export function hasFreeGift(rows: readonly AddLoginInfo[], state: LoginState): boolean {
  return rows.some((row) => state.days >= row.day && !isTaken(state, row));
}

/** The gifts end with the day on which the last of them was taken. */
export function isOver(rows: readonly AddLoginInfo[], state: LoginState, now: number): boolean {
  const all = rows.every((row) => isTaken(state, row));
  return all && Calendar.dayNumber(now) > Calendar.dayNumber(state.lastTime);
}

/** A day of the window: its free gift, or what is offered on it. */
export interface LoginGift {
  row: AddLoginInfo;
  free: boolean;
  canGet: boolean;
  hasGet: boolean;
  chosen: boolean;
}
