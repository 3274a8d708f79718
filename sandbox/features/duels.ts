/*
 * Fights out a challenge between the parties of two players. The function fight checks who may
 * meet, makes the whole record at once, keeps it for the server and opens it for the challenger;
 * the callback of that opened fight counts a win for one side and a loss for the other. Refusals
 * travel in the same '29.22' as the result, with their code in thecode.
 */
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { makeRecord } from '../battle/makeRecord';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { openFight, unlessFighting } from '../players/fights';
import { hasOpened } from '../players/openings';
import { partyOf } from '../players/parties';
import { findPlayer, idOf, profileOf } from '../players/people';
import { Records } from '../players/Records';
import { hears } from '../players/relations';
import { refuse, telling } from '../Refusal';
import { seconds } from '../seconds';

const locked = 1;
const lockedThere = 2;
const unknown = 3;
const stillFighting = 5;
const nobodyFights = 6;
const nobodyThere = 7;

/** The kind of battles among those that are kept. */
const duels = new Records(18);
const ring = 23001;

const scores = new PlayerState(() => ({ mywintime: 0, mylosetime: 0 }));

function sendScore(player: Player): void {
  player.send('29.23', 'pbPlayerFightTime', scores.of(player));
}

function count(player: Player, won: boolean): void {
  scores.of(player)[won ? 'mywintime' : 'mylosetime']++;
  sendScore(player);
}

function fight(player: Player, { taronlyid }: netData.pbQueryPlayFight): void {
  const other = findPlayer(player.server, taronlyid);
  // Challenging oneself gets the same answer as an unknown id.
  if (!other || other === player) refuse(unknown);
  if (!hasOpened(player, FunID.FIGHT)) refuse(locked);
  if (!hasOpened(other, FunID.FIGHT)) refuse(lockedThere);
  const left = partyOf(player);
  const right = partyOf(other);
  // A record is made only with a fighter on both sides.
  if (left.fighters.length === 0) refuse(nobodyFights);
  if (right.fighters.length === 0) refuse(nobodyThere);
  const fightrecord = makeRecord({
    instance: ring,
    left,
    right,
    seed: seconds(),
  });
  duels.keep(player.server, fightrecord);
  openFight(player, fightrecord, (won) => {
    count(player, won);
    // Both scores change together, and the opponent is sent his although he asked for nothing. No
    // goods are at stake, so the callback returns an empty string.
    count(other, !won);
    return '';
  });
  const ids = { attonlyid: idOf(player), taronlyid: idOf(other) };
  const result = { ...ids, fightrecord, tardisplayinfo: profileOf(other) };
  player.send('29.22', 'pbQueryPlayFightRet', result);
  // The opponent gets the same message, with himself in tardisplayinfo, if hears allows it between
  // the two.
  if (hears(other, player)) other.send('29.22', 'pbQueryPlayFightRet', result);
}

/** Duels between players, and with the neighbours. */
export default new Feature().onReady(sendScore).on(
  '29.21',
  'pbQueryPlayFight',
  telling(unlessFighting(fight, stillFighting), (player, thecode) =>
    player.send('29.22', 'pbQueryPlayFightRet', { thecode }),
  ),
);
