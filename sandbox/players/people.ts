import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';
import { partyOf } from './parties';
import { markedName, roleOf } from './roles';
import { level, vipOf, wealthOf } from './wealth';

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
}

const clan = '望川客';

const [woman, man] = [0, 1];

/** The heroes of a line-up have ids of their own from here on. */
const firstHero = 100;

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
];

/** A player as the others see him. */
export function personOf(player: Player): Person {
  const { dwUserOnlyId, szName = '', sex = man } = roleOf(player);
  return {
    id: Number(dwUserOnlyId),
    name: szName,
    sex,
    level: wealthOf(player, level),
    vip: vipOf(player),
    head: sex === man ? 1 : 2,
    border: 0,
    area: 1,
    heroes: partyOf(player).fighters.map(({ id }) => id),
  };
}

/** Anybody whom the player can meet now. */
export function findPerson(player: Player, id: netData.Id): Person | undefined {
  const all = [...neighbours, ...player.online.map(personOf)];
  return all.find((person) => person.id === Number(id));
}

/** What everybody may see of somebody. */
export function profileOf(person: Person): Draft<netData.stDisplayInfo> {
  const formations = person.heroes.map((cardid, index) => ({
    cardid,
    cardlev: person.level,
    cardqualev: 1,
    cardonlyid: firstHero + index,
  }));
  const power = 3200 * person.level;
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
      onlyId: formations.map(({ cardonlyid }) => cardonlyid),
    })),
  };
}
