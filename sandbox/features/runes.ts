import { Feature } from '../Feature';
import type { Player } from '../Player';
import { did } from '../players/deeds';
import { type Hero, heroOf, sendHero, templates } from '../players/heroes';
import { sendScores } from '../players/lineUps';
import { canPay, coinsOf, giveAndShow, pay } from '../players/rewards';
import {
  enterBag,
  leaveBag,
  type Rune,
  rollLines,
  runeRows,
  runes,
  runesOn,
} from '../players/runes';
import { changeValue, level, runePoints, wealthOf } from '../players/wealth';
import { refuse, telling } from '../Refusal';
import { constantOf, rowsOf } from '../tables';

/** Results of wearing a rune. */
const wearing = { noRune: 1, noHero: 2, wrongSlot: 3, lowLevel: 4, fewStars: 5 };

/** Results of taking one off. */
const takingOff = { noHero: 1, noRune: 2 };

/** Results of forging. */
const forging = { noRune: 1, repeated: 2, noRecipe: 3, qualities: 4, tooPoor: 5, nothing: 6 };

/** Results of re-rolling, and what can be asked for. */
const rolling = { noHero: 1, noRune: 2, tooPoor: 3, noItems: 4, nothingRolled: 5 };
const keep = 1;

const fewPoints = 2;

const recipes = [...rowsOf('mydb_fuwenhecheng_tbl').values()];
const slots = [...rowsOf('mydb_opengrids_tbl').values()].filter((row) => row.类型 === '1');
const price = constantOf(147);
const prize = constantOf(148);

/** Points for each rune that is forged, by quality. */
const pointsOf = (quality: number) => 10 * (quality + 1);

// ---- heroes and their runes ----

function wear(player: Player, ids: netData.pbWearAmulet): void {
  const { amuletonlyid, cardonlyid, pos } = ids;
  const rune = runes.of(player).bag.get(amuletonlyid) ?? refuse(wearing.noRune);
  const hero = heroOf(player, cardonlyid, wearing.noHero);
  const slot = slots[pos] ?? refuse(wearing.wrongSlot);
  if (hero.lev < Number(slot.需要等级)) refuse(wearing.lowLevel);
  if (Number(templates.get(hero.cardid)!.星级) < Number(slot.需要星级)) refuse(wearing.fewStars);
  const displaced = runesOn(hero).filter((worn) => worn.pos === pos);
  player.send('3.61', 'pbWearAmuletRet', { amuletonlyid });
  leaveBag(player, [rune]);
  if (displaced.length > 0) enterBag(player, displaced);
  const others = runesOn(hero).filter((worn) => worn.pos !== pos);
  changeRunes(player, hero, [...others, { ...rune, pos }]);
}

function takeOff(player: Player, { amuletonlyid, cardonlyid }: netData.pbTakeoffAmulet): void {
  const hero = heroOf(player, cardonlyid, takingOff.noHero);
  const rune = find(runesOn(hero), amuletonlyid) ?? refuse(takingOff.noRune);
  player.send('3.78', 'pbTakeoffAmuletRet', {});
  enterBag(player, [rune]);
  const others = runesOn(hero).filter((worn) => worn !== rune);
  changeRunes(player, hero, others);
}

function changeRunes(player: Player, hero: Hero, worn: Rune[]): void {
  hero.amulets = worn;
  sendHero(player, hero);
}

function find(list: Iterable<Rune>, onlyid: number): Rune | undefined {
  return [...list].find((rune) => rune.onlyid === onlyid);
}

// ---- re-rolling ----

function reRoll(player: Player, request: netData.pbQueryReburnAmulet): void {
  const { optype, inbag, cardonlyid, amuletonlyid } = request;
  const held = inbag
    ? runes.of(player).bag.values()
    : runesOn(heroOf(player, cardonlyid, rolling.noHero));
  const target = find(held, amuletonlyid) ?? refuse(rolling.noRune);
  const counted = optype === keep ? keepLines(target) : newLines(player, target);
  const about = { optype, inbag: Number(inbag), cardonlyid, amuletonlyid };
  player.send('3.88', 'pbQueryReburnAmuletRet', { ...about, ...counted, target });
  if (optype === keep && !inbag) sendScores(player);
}

function keepLines(rune: Rune) {
  const rolled = rune.dattrs[1] ?? refuse(rolling.nothingRolled);
  rune.dattrs = [rolled];
  return {};
}

/** Every so many re-rolls of a tier one brings the best of all. */
function newLines(player: Player, rune: Rune) {
  const { rolls, dice } = runes.of(player);
  const row = runeRows.get(rune.baseid)!;
  if (!canPay(player, coinsOf(row.洗练消耗资源))) refuse(rolling.tooPoor);
  pay(player, row.洗练消耗道具, rolling.noItems);
  pay(player, coinsOf(row.洗练消耗资源));
  const tier = Number(row.符文等阶);
  const needed = Number(row.超级洗练次数);
  const count = (rolls.get(tier) ?? 0) + 1;
  const best = needed > 0 && count >= needed;
  rolls.set(tier, best ? 0 : count);
  rune.dattrs = [rune.dattrs[0]!, rollLines(dice, rune.baseid, best)];
  return { refreshtype: tier, refreshtime: rolls.get(tier) };
}

// ---- forging and exchange ----

function forge(player: Player, { amulets }: netData.pbQueryMerageAmulet): void {
  const { bag, dice } = runes.of(player);
  if (new Set(amulets).size < amulets.length) refuse(forging.repeated);
  const material = amulets.map((id) => bag.get(id) ?? refuse(forging.noRune));
  const qualities = new Set(material.map(({ baseid }) => runeRows.get(baseid)!.符文品质));
  if (qualities.size > 1) refuse(forging.qualities);
  const [quality] = qualities;
  const recipe =
    recipes.find((row) => row.材料品质 === quality && Number(row.材料数量) === amulets.length) ??
    refuse(forging.noRecipe);
  if (wealthOf(player, level) < Number(recipe.需要等级)) refuse(forging.noRecipe);
  pay(player, coinsOf(recipe.消耗资源), forging.tooPoor);
  leaveBag(player, material);
  changeValue(player, runePoints, pointsOf(Number(quality)) * amulets.length);
  const success = dice.chance(Number(recipe.成功率) / 10_000);
  if (success) did(player, 'runesMade');
  giveAndShow(player, success ? `${recipe.成功获得符文}_1` : recipe.失败获得道具);
  if (!success) refuse(forging.nothing);
  player.result('3.84', 0);
}

function exchange(player: Player): void {
  if (wealthOf(player, runePoints) < price) refuse(fewPoints);
  changeValue(player, runePoints, -price);
  giveAndShow(player, `${prize}_1`);
  player.result('3.86', 0);
}

/** Runes: what heroes wear of them, and what players make of them. */
export default new Feature()
  .onReady((player) => {
    const { bag, rolls } = runes.of(player);
    player.send('3.33', 'pbAmuletBag', {
      amulets: [...bag.values()],
      amuletpoint: wealthOf(player, runePoints),
      refreshtimes: [...rolls].map(([itemid, itemcount]) => ({ itemid, itemcount })),
    });
  })
  .on(
    '3.60',
    'pbWearAmulet',
    telling(wear, (player, thecode) => player.send('3.61', 'pbWearAmuletRet', { thecode })),
  )
  .on(
    '3.77',
    'pbTakeoffAmulet',
    telling(takeOff, (player, thecode) => player.send('3.78', 'pbTakeoffAmuletRet', { thecode })),
  )
  .on('3.83', 'pbQueryMerageAmulet', forge, '3.84')
  .on('3.85', null, exchange, '3.86')
  .on(
    '3.87',
    'pbQueryReburnAmulet',
    telling(reRoll, (player, thecode) =>
      player.send('3.88', 'pbQueryReburnAmuletRet', { thecode }),
    ),
  );
