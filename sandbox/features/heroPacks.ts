import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { heroesOf, heroListeners, templates } from '../players/heroes';
import { type Goods, giveAndShow, sumOf } from '../players/rewards';
import { sales } from '../players/sales';
import { sendLeft } from '../players/untaken';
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

interface Pack {
  /** The highest level that a hero of the kind has ever had: what it has opened stays open. */
  level: number;
  ends: number;
  /** Bits of the parts. */
  taken: number;
  bought: number;
}

/** The packs that have begun, by their heroes. */
const packs = new PlayerState(() => new Map<number, Pack>());

/** The highest level of a hero, whatever his stars; 0 for one that the player has not got. */
function levelOf(player: Player, id: number): number {
  const sign = templates.get(id)!.英雄标识;
  const own = heroesOf(player).filter(({ cardid }) => templates.get(cardid)!.英雄标识 === sign);
  return Math.max(0, ...own.map(({ lev }) => lev));
}

const openParts = (hero: number, { level }: Pack) =>
  partsOf(hero).filter((part) => Number(part.需要等级) <= level);

/** A pack begins with the first hero of its kind. Answers whether any hero has come further before its end. */
function update(player: Player): boolean {
  const own = packs.of(player);
  const risen = [...heroIds].filter((hero) => {
    const { level = 0, ends = Number.POSITIVE_INFINITY } = own.get(hero) ?? {};
    return seconds() < ends && levelOf(player, hero) > level;
  });
  for (const hero of risen) {
    const ends = Math.floor(seconds()) + Number(partsOf(hero)[0]!.持续时间);
    const pack = own.get(hero) ?? { ends, taken: 0, bought: 0 };
    own.set(hero, { ...pack, level: levelOf(player, hero) });
  }
  return risen.length > 0;
}

/** Takes the free parts that have opened. */
function collect(hero: number, pack: Pack): Goods {
  const due = openParts(hero, pack).filter((part) => !(pack.taken & bitOf(part)));
  for (const part of due) pack.taken |= bitOf(part);
  return sumOf(...due.map((part) => part.免费奖励));
}

/** What somebody has left in a pack until its end comes by letter. */
function endPacks(player: Player): void {
  for (const [hero, pack] of packs.of(player)) {
    if (pack.ends <= seconds()) sendLeft(player, '成长礼包', collect(hero, pack));
  }
}

function sendPacks(player: Player): void {
  endPacks(player);
  update(player);
  const live = [...packs.of(player)].filter(([, { ends }]) => ends > seconds());
  const infos = live.map(([heroid, pack]) => ({
    heroid,
    endtime: pack.ends,
    bitlog: pack.taken,
    bitlogrecharge: pack.bought,
    nmaxorder: openParts(heroid, pack).length,
  }));
  player.send('13.46', 'stSendHeroPacksInfos', { infos });
}

/** The request names no part, so the player gets all that is free by now. */
function take(player: Player, hero: number): void {
  if (!heroIds.has(hero)) refuse(noPack);
  const pack = packs.of(player).get(hero) ?? refuse(noHero);
  if (pack.ends <= seconds()) refuse(over);
  const goods = collect(hero, pack);
  if (!goods) refuse(takenBefore);
  sendPacks(player);
  player.result('13.45', success);
  giveAndShow(player, goods);
}

function buy(player: Player, part: Part): void {
  const hero = Number(part.英雄id);
  const pack = packs.of(player).get(hero) ?? refuse(noHero);
  if (pack.ends <= seconds()) refuse(over);
  if (!openParts(hero, pack).includes(part)) refuse(noPack);
  if (pack.bought & bitOf(part)) refuse(takenBefore);
  pack.bought |= bitOf(part);
  sendPacks(player);
  giveAndShow(player, part.付费奖励);
}

for (const part of rows) {
  sales.give({ id: Number(part.充值档位id) }, (player) => buy(player, part));
}

heroListeners.push((player) => {
  if (update(player)) sendPacks(player);
});

/** Packs for single heroes, whose parts open as the hero rises. */
export default new Feature()
  .onReady(sendPacks)
  .on('13.45', 'stGetHeroPacksPrize', (player, { heroid }) => take(player, heroid));
