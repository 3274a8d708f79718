import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { SysRef } from '../../SysRef';

type Log = netData.pbRaceFightLog;

/** One of the two who have fought. */
export interface Fighter {
  name: string;
  lev: number;
  head: number;
  border: number;
  /** Whoever can be looked at: players other than the own one. */
  guid?: netData.Id;
}

const results = ['【进攻胜利】', '【进攻失败】', '【防守成功】', '【防守失败】'];
const defences = 2;

/** The attacker and the defender. */
export function fightersOf(log: Log): [attacker: Fighter, defender: Fighter] {
  const me = {
    name: LoginInfo.loginRole,
    lev: log.mylevel,
    head: log.myheadId,
    border: log.myheadframeid,
  };
  const other = {
    name: SysRef.othersManager.getPlatformName(log.targetname),
    lev: log.targetlevel,
    head: log.targetheadId,
    border: log.targetheadframeid,
    guid: Number(log.targetonlyid) ? log.targetonlyid : undefined,
  };
  return log.resulttype < defences ? [me, other] : [other, me];
}

export function resultOf({ resulttype }: Log): string {
  return results[resulttype] ?? '';
}

/** The player has come out of it well. */
export function endedWell({ resulttype }: Log): boolean {
  return resulttype % defences === 0;
}

export function pointsOf({ changepoing: change }: Log): string {
  if (change === 0) return '积分不变';
  return change > 0 ? `积分+${change}` : `积分-${-change}`;
}
