import { Dice } from '../battle/Dice';
import { hero } from '../battle/fighters';
import type { Side } from '../battle/makeRecord';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { barracks, type Hero, tierOf } from './heroes';
import { unitsOf } from './lineUps';
import { partyOf } from './parties';
import { markedName, roleOf } from './roles';
import { rollLines, runesOn } from './runes';
import { settings } from './settings';
import { level, vipOf, wealthOf } from './wealth';
import { wornBy } from './worn';

type ShownHero = Draft<netData.pbDisPlayFormationSingle>;

/** Somebody whom players meet, whether one of them or not. */
export interface Person {
  id: number;
  name: string;
  sex: number;
  level: number;
  vip: number;
  /** Portrait and its border. */
  head: number;
  border: number;
  /** Where he lives: a row of the areas. */
  area: number;
  /** His line-up, by template ids. */
  heroes: readonly number[];
  /** The player behind him; neighbours have none. */
  player?: Player;
}

const clan = '望川客';

const [woman, man] = [0, 1];

/** The heroes of a neighbour have ids of their own from here on. */
const firstHero = 100;

/** What the first hero of a neighbour wears, and the skill that he has learnt. */
const pieces = [101015, 101055, 101075, 101085];
const rune = 206022;

/** Who lives on the server without a client. */
export const neighbours: readonly Person[] = [
  {
    id: 9001,
    name: markedName('沈青梧'),
    sex: woman,
    level: 34,
    vip: 12,
    head: 2,
    border: 1,
    area: 3,
    heroes: [120206, 110306, 140206, 150406, 160206],
  },
  {
    id: 9002,
    name: markedName('铁匠老周'),
    sex: man,
    level: 21,
    vip: 0,
    head: 1,
    border: 0,
    area: 5,
    heroes: [110104, 120205, 110403, 140205, 120304],
  },
  {
    id: 9003,
    name: markedName('小酒窝'),
    sex: woman,
    level: 12,
    vip: 3,
    head: 2,
    border: 0,
    area: 1,
    heroes: [130103, 110203, 110403],
  },
  {
    id: 9004,
    name: markedName('夜行人'),
    sex: man,
    level: 17,
    vip: 1,
    head: 1,
    border: 0,
    area: 6,
    heroes: [120104, 130204, 110203, 140104],
  },
  {
    id: 9005,
    name: markedName('白鹭洲主'),
    sex: woman,
    level: 29,
    vip: 6,
    head: 2,
    border: 1,
    area: 7,
    heroes: [110105, 120205, 130306, 140205, 150104],
  },
];

/** A player as the others see him. */
export function personOf(player: Player): Person {
  const { dwUserOnlyId, szName = '', sex = man } = roleOf(player);
  const { headId, headframeid, dwTalkConfig } = settings.of(player);
  return {
    id: Number(dwUserOnlyId),
    name: szName,
    sex,
    level: wealthOf(player, level),
    vip: vipOf(player),
    head: headId,
    border: headframeid,
    area: dwTalkConfig,
    heroes: partyOf(player).fighters.map(({ id }) => id),
    player,
  };
}

/** Strangers whom only this player meets. */
const strangers = new PlayerState<Person[]>(() => []);
const firstStranger = 9900;

/** Brings somebody new of that name, who is like the first neighbour otherwise. */
export function bringStranger(player: Player, name: string): Person {
  const known = strangers.of(player);
  const stranger = {
    ...neighbours[0]!,
    id: firstStranger + known.length,
    name: markedName(name),
  };
  known.push(stranger);
  return stranger;
}

/** Everybody whom the player can meet now. */
export function everybody(player: Player): Person[] {
  return [...neighbours, ...strangers.of(player), ...player.online.map(personOf)];
}

export function findPerson(player: Player, id: netData.Id): Person | undefined {
  return everybody(player).find((person) => person.id === Number(id));
}

/** Who fights for somebody. */
export function sideOf({ id, name, sex, level, head, heroes, player }: Person): Side {
  if (player) return partyOf(player);
  const fighters = heroes.map((cardid, place) => hero(cardid, level, place));
  return { name, player: id, sex, level, head, score: powerOf(level), fighters, relic: null };
}

/** What everybody may see of somebody. */
export function profileOf(person: Person): Draft<netData.stDisplayInfo> {
  const formations = person.player ? teamOf(person.player) : neighbourTeam(person);
  const power = powerOf(person.level);
  return {
    simpleinfo: {
      clanname: clan,
      lev: person.level,
      viplev: person.vip,
      myname: person.name,
      sex: person.sex,
      fightscore: [power, power],
      headId: person.head,
      onlyId: person.id,
      headframeid: person.border,
    },
    formations,
    formationOnlyIds: [0, 1].map(() => ({
      scoreVal: power,
      onlyId: formations.map(({ cardonlyid }) => cardonlyid!),
    })),
  };
}

export function powerOf(level: number): number {
  return 3200 * level;
}

function teamOf(player: Player): ShownHero[] {
  return unitsOf(player, 0).map(([, id]) => shownHero(player, barracks.of(player).heroes.get(id)!));
}

/** A hero with all that it wears, as others see it. */
export function shownHero(player: Player, hero: Hero): ShownHero {
  const { cardid, lev: cardlev, insqua: cardqualev, cardonlyid, fates, juexue } = hero;
  const worn = { equips: wornBy(player, cardonlyid), amulets: runesOn(hero), fates, juexue };
  return { cardid, cardlev, cardqualev, cardonlyid, ...worn };
}

function neighbourTeam({ id, heroes, level }: Person): ShownHero[] {
  return heroes.map((cardid, index) => {
    const look = { cardid, cardlev: level, cardqualev: tierOf(level) };
    const cardonlyid = firstHero + index;
    if (index > 0) return { ...look, cardonlyid };
    const dattrs = [rollLines(new Dice(id), rune)];
    const amulets = [{ onlyid: 1, pos: 0, baseid: rune, dattrs }];
    return { ...look, cardonlyid, equips: pieces.map((dwBaseID) => ({ dwBaseID })), amulets };
  });
}
