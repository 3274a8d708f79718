/*
 * Changes one source of strength at a time and checks that it reaches the fighters. Most tests
 * alter the state of a player, such as heroes, jewels or relics, and compare the party from
 * partyOf before and after. The last one needs no player: it builds heroes directly and reads
 * their life from a battle record.
 */
import { beforeEach, expect, test } from 'vitest';
import '../features/heroSkills';
import '../features/runes';
import type { KnownSkill } from '../battle/Fighter';
import { hero } from '../battle/fighters';
import { makeRecord } from '../battle/makeRecord';
import type { Values } from '../battle/values';
import type { Player } from '../Player';
import { Sandbox } from '../Sandbox';
import { type Hero, heroesOf, templates } from './heroes';
import { lineUps } from './lineUps';
import { partyOf } from './parties';
import { newRelic, relics } from './relics';
import { addRunes, runes, runesOn } from './runes';
import { wardrobes } from './worn';

const [healing, lampSong] = [17, 4003];
const thirdTier = 3;
const drain = 8106;
const protection = 24;

interface Gains {
  skills: KnownSkill;
  values?: Values;
}

let player: Player;

beforeEach(() => {
  player = new Sandbox().player('t1');
});

/**
 * Asks for the party anew at each call, so the same expression shows the state before and after a
 * change.
 */
const first = () => partyOf(player).fighters[0]!;

/** A rune of the best kind, which has a skill. */
function wearRune(hero: Hero): void {
  addRunes(player, 206023, 1);
  // The bag keeps the order of insertion, so the last rune is the one just added. Its rolled
  // skills are replaced, as the result must not hang on the dice, and only the first set of lines
  // counts.
  const rune = [...runes.of(player).bag.values()].at(-1)!;
  rune.dattrs[0]!.skills = [{ itemid: drain, itemcount: 2 }];
  hero.amulets = [...runesOn(hero), { ...rune, pos: 2 }];
}

test.each<[string, (hero: Hero) => void, Gains]>([
  ['a tier', (hero) => (hero.insqua = thirdTier), { skills: { id: 4000, level: 1 } }],
  ['a star', (hero) => (hero.cardid += 2), { skills: { id: 3101, level: 3 } }],
  [
    'a unique skill',
    (hero) => (hero.juexue = [{ skillid: lampSong, lev: 2, pos: 0 }]),
    { skills: { id: lampSong, level: 2 }, values: { [healing]: 1200 } },
  ],
  ['the skill of a rune', wearRune, { skills: { id: drain, level: 2 } }],
])('%s counts in battles', (_name, change, { skills, values = {} }) => {
  // Without this check a skill that the hero had from the start would pass as a gain.
  expect(first().skills).not.toContainEqual(skills);
  change(heroesOf(player)[0]!);
  expect(first().skills).toContainEqual(skills);
  expect(first().values).toMatchObject(values);
});

test('a jewel of the third level brings the hero for whom it was made more defence', () => {
  const bound = heroesOf(player).find(({ cardid }) => templates.get(cardid)!.英雄标识 === '1101')!;
  const defence = (level: number) => {
    const item = { i64ItemID: 1, dwBaseID: 102003, dwCount: 1, gemstoneID: level };
    // The same key each time, so the jewel of level 3 replaces that of level 2 instead of adding
    // to it.
    wardrobes.of(player).set(1, { item, hero: bound.cardonlyid });
    return partyOf(player).fighters.find(({ hero }) => hero === bound.cardonlyid)!.defence;
  };
  const [second, third] = [defence(2), defence(3)];
  // The level itself adds 20.
  expect(third / (second + 20)).toBeCloseTo(1.1, 2);
});

test('only a relic that is awake fights, and all that raises it counts', () => {
  lineUps.of(player)[0]!.relic = 2;
  expect(partyOf(player).relic).toBeNull();
  const record = newRelic(2);
  relics.of(player).set(2, record);
  const { attack, skills } = partyOf(player).relic!;
  const { life, values } = first();
  // The map holds this same record, so the next partyOf sees the new levels.
  Object.assign(record, { lev: 20, skilllev: 8, jllev: 5, sylev: 3 });
  const grown = partyOf(player).relic!;
  expect(grown.attack).toBeGreaterThan(attack);
  expect([skills, grown.skills]).toEqual([
    [{ id: 6002, level: 1, refined: 0 }],
    [{ id: 6002, level: 8, refined: 0.4 }],
  ]);
  // The second relic protects the team, the third gives it life.
  expect(first().values[protection]! - values[protection]!).toBe(700);
  lineUps.of(player)[0]!.relic = 3;
  // The copy carries the raised levels over to the third relic.
  relics.of(player).set(3, { ...record, index: 3 });
  // A precision of -1 allows a difference of less than 5 points of life.
  expect(first().life).toBeCloseTo(life * 1.07, -1);
});

test('three heroes of one camp have more life than two', () => {
  const fire = [110104, 110203, 110305].map((id, place) => hero(id, 20, place));
  const lifeIn = (count: number) => {
    const sides = { left: { fighters: fire.slice(0, count) }, right: { fighters: [fire[0]!] } };
    return makeRecord({ instance: 1001, ...sides }).carobjs[0]!.maxhp;
  };
  // Two of a camp gain nothing; the third brings 5% more.
  expect(lifeIn(2)).toBe(fire[0]!.life);
  expect(lifeIn(3)).toBe(Math.round(1.05 * fire[0]!.life));
});
