import { FRiftEventType as Spot } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftEventType';
import { FRiftTaskType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftTaskType';
import { Dice } from '../battle/Dice';
import { Wounds } from '../battle/Wounds';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { PeriodState } from '../time/PeriodState';
import { day } from '../time/zone';
import { adventures, adventureTeams, sendAdventureTeam } from './adventureTeams';
import { idOf } from './people';
import { goodsOf } from './rewards';

/** The number that its party has among those of the adventures. */
export const dreamTeam = 2;

/** Everything begins anew on Mondays, Wednesdays and Fridays. */
export const journeys = new Cycle([2 * day, 2 * day, 3 * day]);

/** What waits in one place, by the kinds of the event table. */
export interface Place {
  kind: number;
  taken: boolean;
  /** The item with its count, or the number of the question. */
  what: number;
  count: number;
}

/** Something that can be used up, and what the player got of it beside the first ones. */
interface Supply {
  used: number;
  extra: number;
}

export interface Offer {
  id: number;
  goods: number;
  sold: boolean;
}

export interface Dream {
  /** Floors behind the player. */
  done: number;
  /** What is left of guards and boss, by their ids: 0 to 1. */
  foes: Map<number, number>;
  /** What each guard watches over. */
  places: Map<number, Place[]>;
  party: Wounds;
  kills: number;
  /** Ids of the rewards for kills. */
  rewarded: Set<number>;
  healing: Supply;
  banishing: Supply;
  calls: Supply;
  /** Levels of the statuses that strengthen the party. */
  blessings: Map<number, number>;
  keys: number;
  offers: Offer[];
}

const floors = rowsOf('mydb_shenjie_tbl');
export const lastFloor = floors.size;
export const tasks = [...rowsOf('mydb_shenjiedati_tbl').values()];
const { QUESTION, MYTH_EVENT } = FRiftTaskType;

/** What the places of a floor hold, before it is dealt out. */
const kinds = [
  ...Array(7).fill(Spot.PICK),
  ...Array(2).fill(Spot.NONE),
  Spot.SHOP,
  Spot.HEAL_POT,
  Spot.HEAL_POT,
  Spot.EXPEL_POT,
  Spot.QUESTION,
  Spot.QUESTION,
  Spot.MYTH_EVENT,
  Spot.MYTH_EVENT,
  Spot.BOX,
  Spot.GAME,
  Spot.KEY,
];
const placesOfGuard = 5;

const finds = '201002_2|203001_4|203008_2|203009_1|204002_1|701001_6000|701013_8000|701002_15';

export const dreams = new PeriodState<Dream>(journeys, (player) => {
  adventureTeams.of(player).delete(dreamTeam);
  return {
    done: 0,
    kills: 0,
    keys: 0,
    foes: new Map(),
    places: new Map(),
    party: new Wounds(),
    rewarded: new Set(),
    healing: { used: 0, extra: 0 },
    banishing: { used: 0, extra: 0 },
    calls: { used: 0, extra: 0 },
    blessings: new Map(),
    offers: [],
  };
});

/** The most floors that a player has ever left behind. */
export const deepest = new PlayerState(() => 0);

adventures.set(dreamTeam, {
  wounds: (player) => dreams.of(player).party,
  stays: true,
});

/** The guards of the present floor and its boss, the last one. */
export function foesOf({ done }: Dream): number[] {
  const row = floors.get(Math.min(done + 1, lastFloor))!;
  return `${row.精英配置}|${row.boss配置}`.split('|').map((pair) => Number(pair.split('_')[0]));
}

export const isDead = ({ foes }: Dream, foe: number) => foes.get(foe) === 0;

/** Everybody on the floor is well, and every place is filled. */
export function enterFloor(player: Player): void {
  const dream = dreams.of(player);
  const all = foesOf(dream);
  const dice = new Dice(idOf(player) + seconds());
  const dealt = dice.pick(kinds, kinds.length);
  dream.foes = new Map(all.map((foe) => [foe, 1]));
  dream.places = new Map(
    all.slice(0, -1).map((guard) => {
      return [guard, dealt.splice(0, placesOfGuard).map((kind) => fill(kind, dream.done, dice))];
    }),
  );
}

function fill(kind: number, depth: number, dice: Dice): Place {
  const place = { kind, taken: false, what: 0, count: 1 };
  if (kind === Spot.PICK) {
    const { itemid, itemcount } = dice.pick(goodsOf(finds), 1)[0]!;
    return { ...place, what: itemid, count: Math.ceil(itemcount * (1 + depth / 5)) };
  }
  return { ...place, what: dice.pick(questionsOf(kind), 1)[0] ?? 0 };
}

/** The numbers of the questions that can be asked there. */
function questionsOf(kind: number): number[] {
  const type = { [Spot.QUESTION]: QUESTION, [Spot.MYTH_EVENT]: MYTH_EVENT }[kind];
  const rows = tasks.filter((row) => Number(row.类型) === type);
  return [...new Set(rows.map((row) => Number(row.问题编号)))];
}

export function sendDream(player: Player): void {
  const dream = dreams.of(player);
  const { done, foes, places, kills, rewarded, healing, banishing, calls, blessings } = dream;
  const supply = ({ used, extra }: Supply) => ({ itemid: used, itemcount: extra });
  const searched = [...places].filter(([guard]) => isDead(dream, guard));
  player.send('9.25', 'stSyncFdlInfo', {
    nIndex: done,
    monsters: [...foes].map(([itemid, share]) => {
      return { itemid, itemcount: Math.ceil(10_000 * share) };
    }),
    events: searched.map(([monId, spots]) => ({ monId, infos: spots.map(eventOf) })),
    tVal: { itemid: kills, itemcount: [...rewarded].reduce((bits, id) => bits | (1 << id), 0) },
    hVal: supply(healing),
    dVal: supply(banishing),
    trVal: supply(calls),
    verTime: Math.ceil(journeys.ends - seconds()),
    buffs: [...blessings].map(([itemid, itemcount]) => ({ itemid, itemcount })),
    keyNum: dream.keys,
  });
}

const eventOf = ({ kind, taken, what, count }: Place) => ({
  info: { itemid: kind, itemcount: taken ? 1 : 0 },
  parm1: what,
  parm2: count,
});

/** Party and floor, as they are at the moment. */
export function sendJourney(player: Player): void {
  if (dreams.of(player).foes.size === 0) enterFloor(player);
  sendAdventureTeam(player, dreamTeam);
  sendDream(player);
}

/** How many potions are left, and how often they may still be used; the constants follow each other. */
export function leftOf({ used, extra }: Supply, firstConstant: number) {
  const allowed = constantOf(firstConstant) - used;
  return { allowed, owned: constantOf(firstConstant + 1) + extra - used };
}
