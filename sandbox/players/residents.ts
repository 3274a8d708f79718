import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { Dice } from '../battle/Dice';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { newItemId } from './bags';
import { barracks, barracksOf, type Hero, heroesOf, levels, newHero, templates } from './heroes';
import { hunts } from './hunts';
import { lineUps } from './lineUps';
import { Resident } from './Resident';
import { activeRelics, relics } from './relics';
import { markedName, roles } from './roles';
import { runes } from './runes';
import { settings } from './settings';
import { signOf, skins } from './skins';
import { titles } from './titles';
import { changeVip, highestLevel, highestVip } from './wealth';
import { wardrobes } from './worn';

interface Character {
  name: string;
  sex: number;
  /** From 0 for a beginner to 1 for whoever has got all that there is. */
  strength: number;
}

const [woman, man] = [0, 1];
const hour = 3600;

const firstId = 9001;
const population = 120;

/** They talk, write and trade with the players. */
const neighbours: readonly Character[] = [
  { name: '沈青梧', sex: woman, strength: 0.98 },
  { name: '铁匠老周', sex: man, strength: 0.68 },
  { name: '小酒窝', sex: woman, strength: 0.38 },
  { name: '夜行人', sex: man, strength: 0.55 },
  { name: '白鹭洲主', sex: woman, strength: 0.93 },
];

/**
 * As many as have no common divisor with the given names: so no pair of them comes twice. The dice of new roles
 * know other given names.
 */
const families = [...'顾柳苏叶林江秦萧陆白楚谢裴温云宋纪燕洛程岳方霍'];
const givenNames = [
  ['晚晴', '疏桐', '蒹葭', '听雪', '若兰', '红袖', '阿宁', '月白', '知夏', '素馨', '小满', '折枝'],
  ['临风', '照野', '惊蛰', '不语', '渡川', '破虏', '砚之', '试剑', '千山', '怀安', '横刀', '守拙'],
];

const looks = [...rowsOf('mydb_changeappearance_tbl')];
const areas = [...rowsOf('mydb_tongshengtalk').keys()];
const borders = [...rowsOf('mydb_touxiangkuang_tbl').keys()];

const firstHero = 1001;
const [fewestHeroes, mostHeroes] = [3, 12];
const [fewestStars, mostStars] = [3, 6];
const highestHero = Math.max(...levels.keys());

/** The versions of every hero with their stars, the fewest first. */
const versions = new Map<string, { id: number; stars: number }[]>();
for (const [id, row] of templates) {
  const known = versions.get(row.英雄标识) ?? [];
  versions.set(row.英雄标识, [...known, { id, stars: Number(row.星级) }]);
}

/** The last one is left to the players. */
const stages = rowsOf('mydb_maoxianfuben_tbl').size - 1;

const mostRelics = rowsOf('mydb_shenqi_tbl').size;

/** Weapon, armour, boots and helmet of the lowest quality; those of the next ones follow. */
const pieces = [101011, 101051, 101071, 101081];
const qualities = 5;

/** Everybody who lives on the server without a client, always the same. */
export const residents = new ServerState<Resident[]>((server) =>
  Array.from({ length: population }, (_, index) => settle(server, index, characterOf(index))),
);

/** Somebody new of that name, who is like the first resident otherwise. */
export function bringStranger(server: Sandbox, name: string): Resident {
  const all = residents.of(server);
  const stranger = settle(server, all.length, { ...neighbours[0]!, name });
  all.push(stranger);
  return stranger;
}

function characterOf(index: number): Character {
  const sex = index % 2;
  const pair = index >> 1;
  const given = givenNames[sex]!;
  const name = families[pair % families.length]! + given[pair % given.length];
  return neighbours[index] ?? { name, sex, strength: (index + 1) / population };
}

function settle(server: Sandbox, index: number, { name, sex, strength }: Character): Resident {
  const id = firstId + index;
  const resident = new Resident(server, id);
  const dice = new Dice(id);
  const nLevel = Math.ceil(highestLevel * strength);
  roles.set(resident, [{ szName: markedName(name), nLevel, sex, dwUserOnlyId: id }]);
  changeVip(resident, Math.floor((highestVip + 1) * strength * dice.next()));
  titles.set(resident, { owned: new Map(), worn: 0 });
  runes.set(resident, { bag: new Map(), rolls: new Map(), lastId: 0, dice });
  skins.set(resident, { owned: new Map(), worn: new Map(), ever: new Set() });
  const finished = Math.floor(stages * strength);
  Object.assign(hunts.of(resident), { stage: finished + 1, finished });
  recruit(resident, strength, dice);
  equip(resident, strength);
  dress(resident, strength, dice);
  resident.lastSeen = seconds() - Math.ceil(dice.between(1, 60)) * hour;
  return resident;
}

function recruit(resident: Resident, strength: number, dice: Dice): void {
  const level = Math.ceil(highestHero * strength ** 2);
  const stars = fewestStars + Math.round((mostStars - fewestStars) * strength);
  const count = fewestHeroes + Math.floor((mostHeroes - fewestHeroes) * strength);
  const own = dice.pick([...versions.values()], count).map((all, index) => {
    const { id } = all.find((one) => one.stars >= stars) ?? all.at(-1)!;
    return newHero(id, firstHero + index, level);
  });
  barracks.set(resident, barracksOf(resident, own));
  const carried = Math.floor(mostRelics * strength);
  relics.set(resident, activeRelics(carried, strength));
  lineUps.of(resident)[CardFormatType.HUNT]!.relic = carried;
}

/** All heroes wear the same quality, those of beginners nothing. */
function equip(resident: Resident, strength: number): void {
  const quality = Math.min(qualities, Math.floor((qualities + 1) * strength)) - 1;
  const worn = heroesOf(resident).flatMap(({ cardonlyid: hero }) =>
    pieces.map((lowest) => {
      const item = { i64ItemID: newItemId(), dwBaseID: lowest + quality, dwCount: 1 };
      return [item.i64ItemID, { item, hero }] as const;
    }),
  );
  wardrobes.set(resident, new Map(quality < 0 ? [] : worn));
}

/** Some look like one of their heroes. */
function dress(resident: Resident, strength: number, dice: Dice): void {
  const [hero] = heroesOf(resident) as [Hero];
  const [like] = looks.find(([, row]) => Number(row.解锁条件) === signOf(hero))!;
  const choice = settings.of(resident);
  if (dice.chance(0.6)) Object.assign(choice, { headId: like, bodyId: like });
  choice.headframeid = borders[Math.floor(borders.length * strength * dice.next())]!;
  choice.dwTalkConfig = dice.pick(areas, 1)[0]!;
}
