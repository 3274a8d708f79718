import { looseEquals } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { movedBy } from './placeChanges';

type Fight = netData.pbTiantiRecords;
type Side = netData.pbSimpleRecPlayerInfo;

/** A kept fight as the reports show it. */
export interface Report {
  left: Side | null;
  right: Side | null;
  /** Of the player's own fights: how it went, and by how many places it has moved him. */
  own?: { result: string; moved: number };
}

/** The player stands at the left. */
export function ownReport({ attacker, target, attackerwin: won }: Fight): Report {
  const attacked = isMe(attacker);
  const [left, right] = attacked ? [attacker, target] : [target, attacker];
  const moved = left && isMe(left) ? movedBy(left) : 0;
  const result = attacked ? `进攻${won ? '胜利' : '失败'}` : `防守${won ? '失败' : '胜利'}`;
  return { left, right, own: { result, moved } };
}

/** By the name where a record has no id: names have their server in front. */
function isMe(side: Side | null): boolean {
  if (!side) return false;
  return looseEquals(side.onlyid, MyLogicData.data.OnlyId) || side.name === LoginInfo.loginRole;
}

/** Of the fights of others the winner stands there. */
export function othersReport({ attacker, target, attackerwin: won }: Fight): Report {
  return won ? { left: attacker, right: target } : { left: target, right: attacker };
}
