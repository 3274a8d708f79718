import { Feature } from '../Feature';
import type { Player } from '../Player';
import { reached } from '../players/deeds';
import { type Hero, heroesOf, heroOf, sendHero, templates } from '../players/heroes';
import { removeHeroes } from '../players/removeHeroes';
import { canPay, pay, sumOf } from '../players/rewards';
import { recipes, starListeners, tasksOf } from '../players/stars';
import { needFree, needRoom } from '../players/ties';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

/** Results of getting a star, at once or by tasks. */
const results = {
  noHero: 1,
  noStar: 2,
  wrongHeroes: 3,
  noItems: 5,
  tooMany: 7,
  wrongItem: 8,
  twice: 9,
  itself: 10,
  risen: 11,
  noTask: 12,
  doneAlready: 13,
  taskDone: 15,
  bagFull: 16,
  fatesFull: 17,
};

/** What keeps a hero from getting a star, and besides from being given for that of another one. */
const bars = { exchanged: 19, inCrystal: 20 };
const ties = { inLineUp: 4, locked: 21, ...bars };

/** What a client offers: heroes by name, heroes of camps, and items that stand for such heroes. */
interface Offer {
  hero: Hero;
  named: readonly number[];
  others: readonly number[];
  items: readonly number[];
}

/** What is wanted: heroes by name, heroes of camps, and items; as tables write it. */
interface Price {
  named: string;
  camps: string;
  items: string;
}

const cards = rowsOf('mydb_yingxiongka_tbl');

const entries = (cell = '0') =>
  cell
    .split('|')
    .filter((entry) => entry.includes('_'))
    .map((entry) => entry.split('_').map(Number));

const template = (hero: Hero) => templates.get(hero.cardid)!;

/** Takes the price out of the offer, or refuses it. */
function charge(player: Player, offer: Offer, price: Price): void {
  const ids = [...offer.named, ...offer.others];
  const given = ids.map((id) => givable(player, offer.hero, id));
  if (new Set(ids).size < ids.length) refuse(results.twice);
  needRoom(player, given, results);
  const named = given.slice(0, offer.named.length).map(({ cardid }) => cardid);
  const wanted = entries(price.named).flatMap(([id = 0, count]) => Array<number>(count!).fill(id));
  if (String(named.sort()) !== String(wanted.sort())) refuse(results.wrongHeroes);
  checkCamps(given.slice(offer.named.length), offer.items, price.camps);
  const items = sumOf(price.items, offer.items.map((id) => `${id}_1`).join('|'));
  if (!canPay(player, items)) refuse(results.noItems);
  pay(player, items, results.noItems);
  if (ids.length > 0) removeHeroes(player, ids);
}

function risingHero(player: Player, id: number): Hero {
  needFree(player, id, bars);
  return heroOf(player, id, results.noHero);
}

function givable(player: Player, hero: Hero, id: number): Hero {
  if (id === hero.cardonlyid) refuse(results.itself);
  needFree(player, id, ties);
  return heroOf(player, id, results.noHero);
}

/** Everything must find a place: in the pool of its own camp, else in that of any. */
function checkCamps(heroes: readonly Hero[], items: readonly number[], camps: string): void {
  const pools = entries(camps).map(([camp = 0, star = 0, left = 0]) => ({ camp, star, left }));
  const offers = [
    ...heroes.map((hero) => ({
      camp: Number(template(hero).阵营),
      star: Number(template(hero).星级),
    })),
    ...items.map((id) => {
      const row = cards.get(id) ?? refuse(results.wrongItem);
      return { camp: Number(row.阵营), star: Number(row.星级) };
    }),
  ];
  for (const { camp, star } of offers.sort((a, b) => b.camp - a.camp)) {
    const fitting = pools.filter((pool) => pool.star === star && pool.left > 0);
    const place =
      fitting.find((pool) => pool.camp === camp) ??
      fitting.find((pool) => pool.camp === -1 || camp === -1) ??
      refuse(results.tooMany);
    place.left--;
  }
  if (pools.some(({ left }) => left > 0)) refuse(results.wrongHeroes);
}

function convert(player: Player, request: netData.stHeroConvert): void {
  const hero = risingHero(player, request.HeroOnlyId);
  const row = recipes.get(hero.cardid) ?? refuse(results.noStar);
  if (tasksOf(hero).length > 0) refuse(results.noStar);
  const { Parm1OnlyId: named, Parm2OnlyId: others, Parm2Item: items } = request;
  const price = { named: row.升星消耗英雄池1, camps: row.升星消耗英雄池2, items: row.消耗材料 };
  charge(player, { hero, named, others, items }, price);
  raise(player, hero);
}

function doTask(player: Player, request: netData.stQueryDoneHeroConvertTask): void {
  const hero = risingHero(player, request.onlyID);
  const tasks = tasksOf(hero);
  const bit = tasks.findIndex(({ id }) => id === request.taskID);
  const { row, done } = tasks[bit] ?? refuse(results.noTask);
  if (done) refuse(results.doneAlready);
  const { Parm1OnlyId: named, Parm2OnlyId: others, Parm2Item: items } = request;
  const price = {
    named: row.英雄目标1,
    camps: row.英雄目标2,
    items: sumOf(row.道具目标1, row.道具目标2),
  };
  charge(player, { hero, named, others, items }, price);
  hero.task |= 1 << bit;
  if (tasksOf(hero).every((task) => task.done)) {
    raise(player, hero);
    return;
  }
  sendHero(player, hero);
  player.result('3.56', results.taskDone);
}

/** The client shows the hero before and after, so it hears of the new template first. */
function raise(player: Player, hero: Hero): void {
  hero.cardid = Number(recipes.get(hero.cardid)!.升星英雄);
  hero.task = 0;
  sendHero(player, hero);
  const stars = Number(template(hero).星级);
  const isBest = heroesOf(player).every((one) => Number(template(one).星级) <= stars);
  if (isBest) reached(player, 'heroStar', stars);
  player.result('3.56', results.risen);
  for (const listener of starListeners) listener(player, stars);
}

/** Stars of heroes. */
export default new Feature()
  .on('3.55', 'stQueryDoneHeroConvertTask', doTask, '3.56')
  .on('3.56', 'stHeroConvert', convert);
