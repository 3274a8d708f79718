import { HExpdStageType as Kind } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/heroExpd/HExpdStageType';
import { floors } from '#tools/tables/computed/expedition';
import type { Fighter } from '../battle/Fighter';
import { fight } from '../battle/makeRecord';
import { eventBonus } from '../events/taskEvents';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { adventurePartyOf, type Member, sendAdventureTeam } from '../players/adventureTeams';
import { did } from '../players/deeds';
import {
  comradesOf,
  enterFloor,
  expeditions,
  foesOf,
  journeys,
  markOf,
  powerOfFoes,
  rowAt,
  type Spot,
  type Stage,
  sendBuffs,
  sendExpedition,
  team,
  woundsOf,
} from '../players/expeditions';
import { sendFight, unlessFighting } from '../players/fights';
import { forHire, gearFor } from '../players/forHire';
import { heroesOf, templates } from '../players/heroes';
import { nearestTo } from '../players/people';
import { coinsOf, giveAndShow, pay } from '../players/rewards';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';

const unfinished = 0;
const chosen = 1;
const notNext = 2;
const noItems = 3;
const nobodyFell = 4;
const noTeam = 5;
const stillFighting = 6;
const unknown = 7;
const allDone = 10;
const floorNotDone = 11;

const answer = '2.37';
const instance = 7001;

/** The constant that names the item which wakes the fallen. */
const awakening = 145;

/** What fountains give back, and how much the fallen wake with. */
const healed = 0.5;
const awoken = 0.5;

const offered = 3;
const shopKind = 3;

const rewards = rowsOf('mydb_Expedition_tbl');
const buffs = rowsOf('mydb_ExpeditionSkill_tbl');
const goods = rowsOf('mydb_shenmishangdian_tbl');
const ownGoods = [...goods].filter(([, row]) => Number(row.类型) === shopKind).map(([id]) => id);

const treasure = '701002_100|203008_10|203001_20|204005_1';

const drawn = <T>(list: readonly T[], count: number) =>
  [...list].sort(() => Math.random() - 0.5).slice(0, count);

// ---- the map ----

function stageAt(player: Player, { level, pos }: Spot): Stage {
  return expeditions.of(player).levels[level - 1]?.[pos] ?? refuse(unknown);
}

/** Where the player can go now. */
function nextStage(player: Player, spot: Spot): Stage {
  const { at, levels, begun } = expeditions.of(player);
  const stage = stageAt(player, spot);
  if (begun) refuse(unfinished);
  if (stage.state === 2) refuse(chosen);
  const counts = [levels[at.level - 1]!.length, levels[spot.level - 1]!.length] as const;
  const near = Kind.liesNext(at.pos, counts[0], spot.pos, counts[1]);
  if (spot.level !== at.level + 1 || !near) refuse(notNext);
  return stage;
}

/** The other stages of the level are left behind. */
function begin(player: Player, spot: Spot): void {
  const trip = expeditions.of(player);
  trip.begun = spot;
  trip.levels[spot.level - 1]!.forEach((stage, pos) => {
    if (pos === spot.pos) stage.state = 1;
    else stage.kind = Kind.ABANDONED;
  });
}

function finish(player: Player): void {
  const trip = expeditions.of(player);
  trip.at = trip.begun!;
  trip.begun = null;
  stageAt(player, trip.at).state = 2;
  sendExpedition(player);
  did(player, 'expeditionStages');
}

function move(player: Player, request: netData.stExpeditionChooseLevel): void {
  const spot = { level: request.subId, pos: request.pos };
  const stage = nextStage(player, spot);
  if (Kind.isFight(stage.kind)) {
    challenge(player, spot, stage);
    return;
  }
  if (stage.kind === Kind.PORTAL) refuse(floorNotDone);
  if (stage.kind === Kind.TAVERN) hire(player, Number(request.parm));
  begin(player, spot);
  if (stage.kind === Kind.SHOP) {
    sendExpedition(player);
    return;
  }
  if (stage.kind === Kind.FUNTAIN) heal(player);
  if (stage.kind === Kind.REVIVE) wake(player);
  finish(player);
  if (stage.kind === Kind.TREASURE) giveAndShow(player, treasure);
}

function goOn(player: Player): void {
  const { floor, levels, begun, at } = expeditions.of(player);
  if (begun) refuse(unfinished);
  if (at.level < levels.length - 1) refuse(floorNotDone);
  if (floor >= floors) refuse(allDone);
  enterFloor(player, floor + 1);
  sendExpedition(player);
}

// ---- fights ----

/** Whom a buff strengthens: jobs follow everybody, then come camps. */
function isMeant(target: number, { id }: Fighter): boolean {
  const row = templates.get(id);
  return (
    target === 0 ||
    (target < 5 ? Number(row?.职业) === target - 1 : Number(row?.阵营) === target - 5)
  );
}

const values = { 1: 'life', 2: 'attack', 3: 'defence' } as const;

function strengthen(fighter: Fighter, owned: readonly number[]): Fighter {
  const stronger = { ...fighter };
  for (const id of owned) {
    const row = buffs.get(id)!;
    if (!isMeant(Number(row.作用目标), fighter)) continue;
    const [attribute, rise] = row.附带技能.split('_').map(Number);
    const value = values[attribute as keyof typeof values];
    stronger[value] += Math.round((fighter[value] * rise!) / 100);
  }
  return stronger;
}

/** What happens in the battle holds at once, whenever the client asks how it has ended. */
function challenge(player: Player, spot: Spot, stage: Stage): void {
  const trip = expeditions.of(player);
  const party = adventurePartyOf(player, team);
  if (party.fighters.length === 0) refuse(noTeam);
  const wounds = woundsOf(trip, spot);
  const fighters = party.fighters.map((fighter) => strengthen(fighter, trip.buffs));
  const { record, left, right } = fight({
    instance,
    left: { ...party, fighters },
    right: wounds.of({ score: powerOfFoes(stage), fighters: foesOf(stage) }),
    seed: seconds(),
  });
  trip.own.keep(left);
  wounds.keep(right);
  const isElite = stage.kind !== Kind.MOB;
  if (record.win) {
    begin(player, spot);
    const fresh = [...buffs.keys()].filter((id) => !trip.buffs.includes(id));
    trip.offer = drawn(fresh, offered);
  }
  const row = rewards.get(rowAt(trip, spot.level))!;
  const event = eventBonus(player, 'expeditionStages') ? '循环活动' : '';
  sendFight(player, record, (won) => {
    sendExpedition(player);
    return won ? row[`${event}${isElite ? '精英奖励' : '普通奖励'}`]! : '';
  });
}

function showFoes(player: Player, { subId, pos }: netData.stSyncExpeditionAdversaryData): void {
  const trip = expeditions.of(player);
  const spot = { level: subId, pos };
  const stage = stageAt(player, spot);
  if (!Kind.isFight(stage.kind)) refuse(unknown);
  const wounds = woundsOf(trip, spot);
  player.send('2.36', 'stSyncExpeditionAdversaryData', {
    subId,
    pos,
    id: rowAt(trip, subId),
    scoreVal: powerOfFoes(stage),
    infos: foesOf(stage).map((foe) => ({
      _info: { cardid: foe.id, lev: foe.level },
      nowHP: Math.ceil(foe.life * wounds.shareOf(foe)),
      maxHP: foe.life,
      robot: true,
      pos: foe.place,
    })),
  });
}

function takeBuff(player: Player, { pos }: netData.stGetExpeditionRareItem): void {
  const trip = expeditions.of(player);
  trip.buffs.push(trip.offer[pos] ?? refuse(unknown));
  trip.offer = [];
  finish(player);
}

// ---- wounds ----

function heal(player: Player): void {
  const { own } = expeditions.of(player);
  for (const mark of comradesOf(player).map(markOf)) {
    const share = own.shareOf(mark);
    if (share > 0) own.set(mark, share + healed);
  }
}

function fallenOf(player: Player): ReturnType<typeof markOf>[] {
  const { own } = expeditions.of(player);
  return comradesOf(player)
    .map(markOf)
    .filter((mark) => own.shareOf(mark) <= 0);
}

function wake(player: Player): void {
  for (const mark of fallenOf(player)) expeditions.of(player).own.set(mark, awoken);
}

function useItem(player: Player): void {
  if (fallenOf(player).length === 0) refuse(nobodyFell);
  pay(player, `${constantOf(awakening)}_1`, noItems);
  wake(player);
  sendExpedition(player);
}

// ---- the tavern ----

/** The strongest heroes of neighbours. Their ids differ, also from those of all who are hired. */
function guestsOf(player: Player): Member[] {
  const known = new Set(expeditions.of(player).hired.map(({ hero }) => hero.cardonlyid));
  const guests: Member[] = [];
  for (const owner of nearestTo(player)) {
    const free = heroesOf(owner).filter(({ cardonlyid }) => !known.has(cardonlyid));
    const [hero] = free.sort((a, b) => b.lev - a.lev);
    if (!hero) continue;
    known.add(hero.cardonlyid);
    guests.push({ owner, hero: forHire(hero) });
    if (guests.length >= offered) break;
  }
  return guests;
}

function showGuests(player: Player, request: netData.stReturnExpeditionWaitHireServant): void {
  const { subId, pos } = request;
  if (stageAt(player, { level: subId, pos }).kind !== Kind.TAVERN) refuse(unknown);
  const trip = expeditions.of(player);
  if (trip.guests.length === 0) trip.guests = guestsOf(player);
  const infos = trip.guests.map(({ hero }) => {
    return { info: hero, nId: Number(gearFor(hero)?.主键 ?? 0) };
  });
  player.send('2.41', 'stReturnExpeditionWaitHireServant', { subId, pos, infos });
}

function hire(player: Player, onlyid: number): void {
  const trip = expeditions.of(player);
  const guest = trip.guests.find(({ hero }) => hero.cardonlyid === onlyid);
  trip.hired.push(guest ?? refuse(unknown));
  trip.guests = [];
}

// ---- the shop ----

function showGoods(player: Player, { subID, pos }: { subID: number; pos: number }): void {
  const trip = expeditions.of(player);
  if (stageAt(player, { level: subID, pos }).kind !== Kind.SHOP) refuse(unknown);
  if (trip.goods.length === 0) {
    trip.goods = drawn(ownGoods, 6).map((row, index) => ({ id: index + 1, row, sold: false }));
  }
  player.send('2.32', 'stReturnExpeditionGoods', {
    subID,
    pos,
    goods: trip.goods.map(({ id, row, sold }) => ({ nIndex: row, i64Id: id, bBuy: sold })),
  });
}

function trade(player: Player, { goodsID, giveup }: netData.stBuyGoodsFromExpedition): void {
  const trip = expeditions.of(player);
  const { begun } = trip;
  if (!begun || stageAt(player, begun).kind !== Kind.SHOP) refuse(unknown);
  if (!giveup) {
    const offer = trip.goods.find(({ id, sold }) => id === Number(goodsID) && !sold);
    const row = goods.get((offer ?? refuse(chosen)).row)!;
    pay(player, coinsOf(`${row.货币类型}_${row.货币数量}`), noItems);
    offer!.sold = true;
    giveAndShow(player, row.物品和数量);
    showGoods(player, { subID: begun.level, pos: begun.pos });
    if (trip.goods.some(({ sold }) => !sold)) return;
  }
  trip.goods = [];
  finish(player);
}

/** The expedition: level after level the player chooses where to go, and wounds stay. */
export default new Feature()
  .onReady((player) => {
    sendBuffs(player);
    sendAdventureTeam(player, team);
  })
  .onNext(journeys, ({ online }) => online.forEach(sendExpedition))
  .on('2.34', null, sendExpedition)
  .on('2.30', 'stExpeditionChooseLevel', unlessFighting(move, stillFighting), answer)
  .on('2.31', null, goOn, answer)
  .on('2.32', 'stReturnExpeditionGoods', showGoods, answer)
  .on('2.35', 'stBuyGoodsFromExpedition', trade, answer)
  .on('2.36', 'stSyncExpeditionAdversaryData', showFoes, answer)
  .on('2.39', 'stGetExpeditionRareItem', takeBuff, answer)
  .on('2.41', 'stReturnExpeditionWaitHireServant', showGuests, answer)
  .on('2.54', null, useItem, answer);
