import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { SignInfo } from './SignTpl';

/** A day of the calendar: the first reward is for coming, the second for a recharge. */
export interface SignDay extends ItemRecord, SignState {
  tpl: SignInfo;
}

export interface SignState {
  canGet1: boolean;
  hasGet1: boolean;
  canGet2: boolean;
  /** Also on past days without a recharge, on which nothing can be had any more. */
  hasGet2: boolean;
}

/** What has become of a day's rewards; before the server has told, nothing has. */
export function stateOf(day: number, info: netData.pbSignInInfo | null): SignState {
  if (!info) return { canGet1: false, hasGet1: false, canGet2: false, hasGet2: false };
  const { monthlogindays, signinprizelog, signinrechargelog, signinrechargeprizelog } = info;
  const canGet2 = BitTools.getBit(signinrechargelog, day) === 1;
  const taken2 = BitTools.getBit(signinrechargeprizelog, day) === 1;
  return {
    canGet1: monthlogindays >= day,
    hasGet1: BitTools.getBit(signinprizelog, day) === 1,
    canGet2,
    hasGet2: taken2 || (day < monthlogindays && !canGet2),
  };
}

/** Whether a reward of the day can be taken now. */
export function isOpen({ canGet1, hasGet1, canGet2, hasGet2 }: SignState): boolean {
  return hasGet1 ? canGet2 && !hasGet2 : canGet1;
}

/** Whether the player can take something; the calendar has so many days. */
export function hasReward(info: netData.pbSignInInfo | null, days: number): boolean {
  if (!info) return false;
  const { monthlogindays, signinprizelog, signinrechargelog, signinrechargeprizelog } = info;
  const open = Array.from({ length: Math.min(monthlogindays, days) }, (_, index) => index + 1);
  return (
    open.some((day) => BitTools.getBit(signinprizelog, day) === 0) ||
    signinrechargeprizelog < signinrechargelog
  );
}
