import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { deedListeners } from '../players/deeds';
import { heroesOf, templates } from '../players/heroes';
import { giveAndShow, sumOf } from '../players/rewards';
import { sales } from '../players/sales';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

/** Results of claims. */
const success = 1;
const noPack = 3;
const takenBefore = 4;
const over = 5;
const noHero = 6;

type Part = gameTables.mydb_ChengZhangLiBao_tbl;

const rows = [...rowsOf('mydb_ChengZhangLiBao_tbl').values()];

const heroIds = new Set(rows.map((row) => Number(row.英雄id)));
const partsOf = (hero: number) => rows.filter((row) => Number(row.英雄id) === hero);
const bitOf = (part: Part) => 1 << Number(part.子条目排序);

/** The packs that have begun, by their heroes; what was taken and bought of them stands as bits. */
const packs = new PlayerState(
  () => new Map<number, { ends: number; taken: number; bought: number }>(),
);

/** The highest level of a hero, whatever his stars; 0 for one that the player has not got. */
function levelOf(player: Player, id: number): number {
  const sign = templates.get(id)!.英雄标识;
  const own = heroesOf(player).filter(({ cardid }) => templates.get(cardid)!.英雄标识 === sign);
  return Math.max(0, ...own.map(({ lev }) => lev));
}

const openParts = (player: Player, hero: number) =>
  partsOf(hero).filter((part) => Number(part.需要等级) <= levelOf(player, hero));

/** A pack begins with the first hero of its kind. */
function beginPacks(player: Player): void {
  const own = packs.of(player);
  for (const hero of heroIds) {
    if (own.has(hero) || levelOf(player, hero) === 0) continue;
    const ends = Math.floor(seconds()) + Number(partsOf(hero)[0]!.持续时间);
    own.set(hero, { ends, taken: 0, bought: 0 });
  }
}

function sendPacks(player: Player): void {
  beginPacks(player);
  const live = [...packs.of(player)].filter(([, { ends }]) => ends > seconds());
  const infos = live.map(([heroid, { ends, taken, bought }]) => ({
    heroid,
    endtime: ends,
    bitlog: taken,
    bitlogrecharge: bought,
    nmaxorder: openParts(player, heroid).length,
  }));
  player.send('13.46', 'stSendHeroPacksInfos', { infos });
}

/** The request names no part, so the player gets all that is free by now. */
function take(player: Player, hero: number): void {
  if (!heroIds.has(hero)) refuse(noPack);
  const pack = packs.of(player).get(hero) ?? refuse(noHero);
  if (pack.ends <= seconds()) refuse(over);
  const due = openParts(player, hero).filter((part) => !(pack.taken & bitOf(part)));
  if (due.length === 0) refuse(takenBefore);
  for (const part of due) pack.taken |= bitOf(part);
  sendPacks(player);
  player.result('13.45', success);
  giveAndShow(player, sumOf(...due.map((part) => part.免费奖励)));
}

function buy(player: Player, part: Part): void {
  const hero = Number(part.英雄id);
  const pack = packs.of(player).get(hero) ?? refuse(noHero);
  if (pack.ends <= seconds()) refuse(over);
  if (!openParts(player, hero).includes(part)) refuse(noPack);
  if (pack.bought & bitOf(part)) refuse(takenBefore);
  pack.bought |= bitOf(part);
  sendPacks(player);
  giveAndShow(player, part.付费奖励);
}

for (const part of rows) {
  sales.give({ id: Number(part.充值档位id) }, (player) => buy(player, part));
}

deedListeners.push((player, deed) => {
  if (deed === 'partners' || deed === 'heroLevels') sendPacks(player);
});

/** Packs for single heroes, whose parts open as the hero rises. */
export default new Feature()
  .onReady(sendPacks)
  .on('13.45', 'stGetHeroPacksPrize', (player, { heroid }) => take(player, heroid));
