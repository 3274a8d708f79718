import { AdventureOptType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/stage/AdventureOptType';
import { bags, countOf, type Item } from '../players/bags';
import { recipes as fragmentRecipes, fragments } from '../players/fragments';
import { gemRows, gems } from '../players/gems';
import { type Hero, heroesOf, templates } from '../players/heroes';
import { hunts, quickBattles } from '../players/hunts';
import { runeRows, runes, runesOn } from '../players/runes';
import { recipes as starRecipes } from '../players/stars';
import { level, wealthOf } from '../players/wealth';
import { equipment, jewelSlot, slotOf, wornBy } from '../players/worn';
import { rowsOf } from '../tables';
import { clock } from '../time/Clock';
import { Guest } from './Guest';

/** What makes a party stronger. */
export const powers = [
  'levels',
  'tiers',
  'stars',
  'skills',
  'equipment',
  'gems',
  'runes',
  'jewels',
] as const;
export type Power = (typeof powers)[number];

const team = 6;
const minute = 60;

/** Items below this id are pills and packs. */
const materials = 203_000;

const openFrom = (feature: number) =>
  Number(rowsOf('mydb_FunctionOpen_tbl').get(feature)!['开启等级|dwOpenLevel']);
const [workshop, gemRoom, jewelRoom] = [999, 39, 49].map(openFrom) as [number, number, number];

const rowOf = ({ cardid }: Hero) => templates.get(cardid)!;
const starsOf = (hero: Hero) => Number(rowOf(hero).星级);
const scoreOf = ({ dwBaseID }: Item) => Number(equipment.get(dwBaseID)?.评分 ?? 0);

/** Plays the adventure as a player does who takes what there is and uses it well. */
export class Traveller extends Guest {
  /** Powers that this one does not know of. */
  without: readonly Power[] = [];

  get finished(): number {
    return hunts.of(this.player).finished;
  }

  get level(): number {
    return wealthOf(this.player, level);
  }

  get party(): Hero[] {
    const found = new Map<string, Hero>();
    const all = heroesOf(this.player).sort((a, b) => starsOf(b) - starsOf(a) || b.lev - a.lev);
    for (const hero of all) {
      const { 英雄标识: sign = '' } = rowOf(hero);
      if (found.size < team && !found.has(sign)) found.set(sign, hero);
    }
    return [...found.values()];
  }

  /** Fights the next boss, which takes two minutes with all around it; answers whether it is beaten. */
  fight(): boolean {
    const { finished } = this;
    clock.move(2 * minute);
    this.adventure(AdventureOptType.ELITE_FIGHT);
    this.ask('7.12', 'pbQueryFightResult', { fighttype: 2 });
    return this.finished > finished;
  }

  /** Lets the party hunt, and takes what it brings. */
  hunt(minutes: number): void {
    clock.move(minutes * minute);
    this.adventure(AdventureOptType.GET_PRIZE_NORMAL);
    if (this.level >= 15) {
      while (quickBattles.of(this.player).free < 2)
        this.adventure(AdventureOptType.GET_PRIZE_QUICK);
    }
  }

  /** Takes what there is, and makes the party as strong as it can be. */
  prepare(): void {
    this.collect();
    this.choose();
    if (this.can('stars')) for (const hero of this.party) this.raiseStars(hero);
    if (this.can('equipment')) this.dress();
    if (this.can('gems') && this.level >= gemRoom) this.setGems();
    if (this.can('runes')) for (const hero of this.party) this.wearRunes(hero);
    if (this.can('skills')) for (const hero of this.party) this.learn(hero);
    while (this.party.sort((a, b) => a.lev - b.lev).some((hero) => this.grows(hero)));
  }

  private can(power: Power): boolean {
    return !this.without.includes(power);
  }

  private adventure(opttype: number, param = 0): void {
    this.ask('7.14', 'pbQueryAdventureOpt', { opttype, param });
  }

  private collect(): void {
    const { player } = this;
    for (const id of rowsOf('mydb_maoxianjieduanjiangli_tbl').keys()) {
      this.adventure(AdventureOptType.STEP_PRIZE, id);
    }
    for (const id of rowsOf('mydb_maoxianxinshoujiangli_tbl').keys()) {
      this.adventure(AdventureOptType.NEW_PLAYER_PRIZE, id);
    }
    for (const taskid of rowsOf('mydb_task_tbl').keys())
      this.ask('9.3', 'stQuestFinish', { taskid });
    for (const { dwBaseID, i64ItemID: nItemID, dwCount: nItemNum } of [
      ...bags.of(player).values(),
    ]) {
      if (dwBaseID >= 201_000 && dwBaseID < materials) {
        this.ask('3.26', 'stBatchUseItem', { nItemID, nItemNum });
      }
    }
    for (const [pieceid, held] of [...fragments.of(player)]) {
      const count = Math.floor(
        held / (fragmentRecipes.get(pieceid)?.needed ?? Number.POSITIVE_INFINITY),
      );
      if (count > 0) this.ask('3.43', 'stQueryUsePiece', { pieceid, count });
    }
  }

  /** Those who bear most stand in front. */
  private choose(): void {
    const order = this.party.sort((a, b) => Number(rowOf(a).职业) - Number(rowOf(b).职业));
    const cardids = order.map(({ cardonlyid }, postype) => ({ cardonlyid, postype }));
    this.ask('7.2', 'pbSetFormation', { cardids });
  }

  private grows(hero: Hero): boolean {
    const before = hero.lev;
    if (this.can('tiers'))
      this.ask('3.32', 'stQueryDoHeroGrade', { heroOnlyId: hero.cardonlyid, bQua: true });
    if (this.can('levels'))
      this.ask('3.32', 'stQueryDoHeroGrade', { heroOnlyId: hero.cardonlyid, bQua: false });
    return hero.lev > before;
  }

  /** Gives a copy of the hero, others of its camp or what stands for them, and dust. */
  private raiseStars(hero: Hero): void {
    const recipe = starRecipes.get(hero.cardid);
    if (!recipe || (recipe.升星方式 !== '1' && recipe.挂接升星任务 !== '0')) return;
    const party = this.party.map(({ cardonlyid }) => cardonlyid);
    const spare = heroesOf(this.player).filter(({ cardonlyid }) => !party.includes(cardonlyid));
    const take = (fits: (one: Hero) => boolean) => {
      const at = spare.findIndex(fits);
      return at < 0 ? [] : spare.splice(at, 1).map(({ cardonlyid }) => cardonlyid);
    };
    const copy = Number.parseInt(recipe.升星消耗英雄池1, 10);
    const named = take(({ cardid }) => cardid === copy);
    const [camp = '', star] = recipe.升星消耗英雄池2.split('_');
    const others = take(
      (one) => rowOf(one).星级 === star && ['-1', rowOf(one).阵营].includes(camp),
    );
    const card = [...rowsOf('mydb_yingxiongka_tbl')].find(
      ([id, row]) => row.星级 === star && row.阵营 === '-1' && countOf(this.player, id) > 0,
    );
    this.ask('3.56', 'stHeroConvert', {
      HeroOnlyId: hero.cardonlyid,
      Parm1OnlyId: named,
      Parm2OnlyId: others,
      Parm2Item: others.length === 0 && card ? [card[0]] : [],
    });
  }

  private dress(): void {
    for (let slot = 0; slot < jewelSlot && this.level >= workshop; slot++) {
      this.ask('3.100', 'pbMerageEquip', { isbatch: true, equippos: slot });
    }
    const slots = this.level >= jewelRoom && this.can('jewels') ? jewelSlot + 1 : jewelSlot;
    for (const { cardonlyid } of this.party) {
      for (let slot = 0; slot < slots; slot++) this.wearBest(cardonlyid, slot);
    }
  }

  private wearBest(cardonlyid: number, slot: number): void {
    const fits = (item: Item) => slotOf(item) === slot;
    const worn = wornBy(this.player, cardonlyid).find(fits);
    const [best] = [...bags.of(this.player).values()]
      .filter(fits)
      .sort((a, b) => scoreOf(b) - scoreOf(a));
    if (best && scoreOf(best) > (worn ? scoreOf(worn) : -1)) {
      this.ask('3.6', 'stCretWearItem', { i64WearId: best.i64ItemID, cardonlyid });
    }
    if (slot === jewelSlot && worn) {
      this.ask('3.106', 'pbQueryIntensifyYiBao', { itemonlyid: worn.i64ItemID, cardonlyid });
    }
  }

  private setGems(): void {
    const held = gems.of(this.player);
    for (const [id, row] of gemRows) {
      const price = Number(row.升级消耗宝石);
      while ((held.get(id) ?? 0) >= 3 && price === id && row.升级后宝石ID !== '0') {
        const before = held.get(id);
        this.ask('3.91', 'stGemstoneGrade', { stoneId: id, parm1: id, parm2: id });
        if (held.get(id) === before) break;
      }
    }
    for (const { cardonlyid } of this.party) {
      for (const item of wornBy(this.player, cardonlyid)) {
        const before = Number(gemRows.get(item.gemstoneID ?? 0)?.宝石等级 ?? 0);
        const better = [...held.keys()].filter((id) => {
          const row = gemRows.get(id)!;
          return Number(row.装备部位) === slotOf(item) && Number(row.宝石等级) > before;
        });
        const stoneId = better.sort(
          (a, b) => Number(gemRows.get(b)!.宝石等级) - Number(gemRows.get(a)!.宝石等级),
        )[0];
        if (stoneId)
          this.ask('3.95', 'stGemstoneInlay', { stoneId, itemOnlyId: item.i64ItemID, cardonlyid });
      }
    }
  }

  private wearRunes(hero: Hero): void {
    const quality = (id: number) => Number(runeRows.get(id)!.符文品质);
    for (const pos of [0, 1]) {
      const worn = runesOn(hero).find((rune) => rune.pos === pos);
      const [best] = [...runes.of(this.player).bag.values()].sort(
        (a, b) => quality(b.baseid) - quality(a.baseid),
      );
      if (!best || (worn && quality(worn.baseid) >= quality(best.baseid))) continue;
      this.ask('3.60', 'pbWearAmulet', {
        amuletonlyid: best.onlyid,
        cardonlyid: hero.cardonlyid,
        pos,
      });
    }
  }

  /** The unique skill that suits the hero, and then its levels. */
  private learn(hero: Hero): void {
    const { cardonlyid, juexue = [] } = hero;
    const skillid = Number(rowOf(hero).推荐绝学.split('|')[0]);
    const request = { cardonlyid, pos: 0 };
    if (juexue.length === 0) this.ask('3.97', 'stComprehendJueXue', { ...request, skillid });
    else this.ask('3.99', 'stUpgradeJueXue', request);
  }
}
