import { LogicUtil } from './LogicUtil';

const right = 2;

/** The direction in which one looks after a way; to the right when there is none. */
export function lookDir(dx: number, dy: number): number {
  const dir = LogicUtil.parseDir(dx, dy);
  return dir < 0 ? right : dir;
}
