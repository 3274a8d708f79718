import { MapActType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/MapActType';
import { showRecord } from '../battle/showRecord';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { doubtFight, sendFight, settleFight, tellEnd } from '../players/fights';
import type { Sandbox } from '../Sandbox';
import { rowsOf } from '../tables';

const instances = rowsOf('mydb_fightins_tbl');

/** The first battle instance of a kind. */
const instanceOf = (kind: number) => kind * 1000 + 1;

/**
 * Sends what a player's client seldom gets. `/battle?username=t1&kind=9` is a battle of that kind in
 * which everything happens; `&instance=1005` says where, and `&empty` leaves the rounds out.
 * `/battle?username=t1&code=5` is a settlement with that code.
 */
function send({ query }: WebRequest, sandbox: Sandbox): string {
  const player = sandbox.player(query.get('username') ?? '');
  if (!player.session) return 'This account is not in the game.';
  const insid = Number(query.get('instance') ?? instanceOf(Number(query.get('kind') ?? 1)));
  if (!instances.has(insid)) return 'There is no such battle.';
  const thecode = Number(query.get('code'));
  if (thecode) {
    player.send('7.13', 'pbQueryFightResultRet', { thecode, insid, win: true });
    return `Settled with ${thecode}.`;
  }
  const record = showRecord(insid);
  // Nobody can play one without rounds, or ask how it has ended.
  if (query.has('empty')) player.send('7.11', 'pbFightResult', { ...record, rounds: [] });
  else {
    sendFight(player, record, (win) => {
      tellEnd(player, () => tellTester(player, insid, win));
      return null;
    });
    // Of some kinds the client never asks either: this one ends with the next.
    doubtFight(player);
  }
  return 'Sent a battle.';
}

/** The tower shows what its own message tells. */
function tellTester(player: Player, insid: number, win: boolean): void {
  player.send('7.13', 'pbQueryFightResultRet', { win, insid });
  if (insid === instanceOf(MapActType.PRACTICE_TOWER)) {
    player.send('16.30', 'pbTowerFightResult', { iswin: win });
  }
}

/** Battles of all kinds end here; each feature says with `sendFight` what comes of its own. */
export default new Feature()
  .onReady(doubtFight)
  .on('7.12', 'pbQueryFightResult', settleFight)
  .onWeb('/battle', send);
