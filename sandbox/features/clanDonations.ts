import { Feature } from '../Feature';
import type { Player } from '../Player';
import { sendMembership, tellMembers } from '../players/clanMessages';
import { clanDays, clans, contribute } from '../players/clans';
import { did } from '../players/deeds';
import { privilegeOf } from '../players/privileges';
import { inGold, inIngots, pay } from '../players/rewards';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { daily } from '../time/periods';

const noMember = 24;
const tooFewIngots = 27;
const tooLittleGold = 28;
const noGiftsLeft = 29;
const given = 30;

const ofGold = 1;
const privilege = 3;

const levels = rowsOf('mydb_clanlevel_tbl');

function sendCounts(player: Player): void {
  const { gifts: nTimes, ofGold: nTimesGold } = clanDays.of(player);
  player.send('6.90', 'stClanGiveTimes', { nTimes, nTimesGold });
}

function donate(player: Player, { nType }: netData.stClanGiveItem): void {
  const clan = clans.of(player) ?? refuse(noMember);
  const today = clanDays.of(player);
  if (today.gifts >= privilegeOf(player, privilege)) refuse(noGiftsLeft);
  const ways = levels.get(clan.level)!.捐献消耗和产出.split(';');
  const way = ways.find((one) => one.startsWith(`${nType}-`)) ?? refuse(noGiftsLeft);
  const [cost = 0, contribution = 0] = way.split('-')[1]!.split('|').map(Number);
  if (nType === ofGold) pay(player, inGold(cost), tooLittleGold);
  else pay(player, inIngots(cost), tooFewIngots);
  today.gifts++;
  if (nType === ofGold) today.ofGold++;
  contribute(player, clan, contribution);
  did(player, 'clanGifts');
  sendCounts(player);
  sendMembership(player);
  tellMembers(player.server, clan);
  player.result('6.1', given);
}

/** What members give to their clan. */
export default new Feature()
  .onReady(sendCounts)
  .onNext(daily, ({ online }) => online.forEach(sendCounts))
  .on('6.42', 'stClanGiveItem', donate, '6.1');
