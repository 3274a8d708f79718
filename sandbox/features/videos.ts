import { Feature } from '../Feature';
import type { Player } from '../Player';
import { battlesOf, briefingOf, findBattle } from '../players/Records';

/** What can be done with kept battles. */
const [list, watch] = [0, 1];

const unknown = 1;
const otherFault = 2;

/** The list of what most have watched and liked. */
const hot = -1;
const longest = 50;

type Request = netData.pbFightRecordOperate;

function operate(player: Player, request: Request): void {
  const { opttype, fightresulttype, recordindex } = request;
  const refuse = (errcode: number) =>
    player.send('2.73', 'pbFightRecordOptRet', {
      opttype,
      fightresulttype,
      recordindex,
      errcode,
    });
  if (opttype === list) sendList(player, fightresulttype);
  else if (opttype !== watch) refuse(otherFault);
  else if (!replay(player, recordindex)) refuse(unknown);
}

function sendList(player: Player, fightresulttype: number): void {
  const isHot = fightresulttype === hot;
  const battles = battlesOf(player.server, isHot ? undefined : fightresulttype);
  if (isHot) battles.sort((a, b) => b.replays + b.likes - (a.replays + a.likes));
  const infos = battles.slice(0, longest).map(briefingOf);
  player.send('2.71', 'pbGetFightBriefingCache', { fightresulttype, infos });
}

/** False when the battle is forgotten. */
function replay(player: Player, recordindex: netData.Id): boolean {
  const battle = findBattle(player.server, recordindex);
  if (!battle) return false;
  battle.replays++;
  player.send('2.72', 'pbFightRecordReplay', { recordindex, fightrecord: battle.record });
  return true;
}

/** The battles that features keep: their lists, and the battles themselves to be watched. */
export default new Feature().on('2.70', 'pbFightRecordOperate', operate);
