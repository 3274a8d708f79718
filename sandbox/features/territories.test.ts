/*
 * Plays through the territories as one rich guest: taking cells, emptying them, losing them and
 * protecting them. Before each test the clock is set back and server and guest are made anew, so
 * nothing carries over. Tests set up a team, fight for a place, move the clock and read the latest
 * answer of a kind. Raids by others are called directly, without a second guest.
 */
import { beforeEach, expect, test } from 'vitest';
import { countOf } from '../players/bags';
import { heroesOf } from '../players/heroes';
import { mailboxes } from '../players/letters';
import { idOf } from '../players/people';
import { removeHeroes } from '../players/removeHeroes';
import { holdingsIn, holdingsOf, raid, territories } from '../players/territories';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import adventureTeams from './adventureTeams';
import heroes from './heroes';
import mail from './mail';
import feature from './territories';

/**
 * The numbers that the client sends as opttype.
 */
const operation = { rise: 0, claim: 1, fight: 2, leave: 3, protect: 4, list: 5, cell: 6, info: 7 };
const area = 2;

let server: Sandbox;
let guest: Guest;

beforeEach(() => {
  clock.set('2024-03-05T12:00+08:00');
  server = new Sandbox();
  for (const one of [heroes, mail, adventureTeams, feature]) server.add(one);
  guest = new Guest(server, 'rich');
});

/**
 * Takes the latest message with that code, since earlier steps of a test may have brought others;
 * undefined if none came.
 */
const heard = <T>(code: string) => guest.heard.findLast(([one]) => one === code)?.[1] as T;

function ask(opttype: number, areatype = 0, cellindex = 0): void {
  guest.ask('31.59', 'pbTerritoryQueryOpt', { opttype, areatype, cellindex });
}

const result = () => heard<netData.stNoticeCode>('2.6')?.code;

/** Puts two heroes into the next team, from that number on. */
function team(first: number): void {
  // Takes two heroes by their order in the list, so team(0) and team(2) share nobody. That matters
  // once the first pair holds a cell.
  const setinfos = heroesOf(guest.player)
    .slice(first, first + 2)
    .map(({ cardonlyid }, cardpos) => {
      return { playeronlyid: idOf(guest.player), cardonlyid, cardpos };
    });
  guest.ask('7.4', 'pbSetFullDataFormation', { formationtype: 3, setinfos });
}

/** The first place that somebody else holds, or that nobody does. */
function place(isHeld: boolean): number {
  // Places run from 1 to 10, and the first one that fits is taken.
  const held = holdingsIn(server, area).map(({ cell }) => Number(cell.领地位置));
  return Array.from({ length: 10 }, (_, index) => index + 1).find(
    (pos) => held.includes(pos) === isHeld,
  )!;
}

function fight(pos: number): netData.pbTerritoryChallengeRet {
  // Time passes before each fight, so two fights in a row do not fall on the same moment.
  clock.move(5);
  ask(operation.fight, area, pos);
  return heard('31.65');
}

test('a free cell is taken, earns by the minute, and is emptied', () => {
  team(0);
  const pos = place(false);
  expect(fight(pos)).toMatchObject({ cellindex: pos, fightresult: { win: true } });
  expect(heard('31.60')).toMatchObject({ curchallengecount: 5, bcellchanged: true });
  // Nothing has been earned yet, so the claim is refused.
  ask(operation.claim, area, pos);
  expect(result()).toBe(4);
  // 150 minutes at three pieces a minute make the 450 that the claim brings below.
  clock.move(150 * 60);
  ask(operation.cell, area, pos);
  expect(heard('31.67')).toMatchObject({
    info: { formulacounter: 150, formulaitems: [{ itemcount: 1 }] },
  });
  ask(operation.claim, area, pos);
  expect(heard<netData.stGetNewItemsRet>('28.43').infos).toContainEqual({
    itemid: 701017,
    itemcount: 450,
  });
  ask(operation.cell, area, pos);
  expect(heard('31.67')).toMatchObject({ info: { formulacounter: 0 } });
});

test('the own territory gives its finds however often it is emptied', () => {
  const countOre = () => countOf(guest.player, 203003);
  // Empties the territory first, so that the count starts from a known point.
  ask(operation.claim, 1);
  const before = countOre();
  // 25 claims of ten minutes each make 250 minutes, hence five finds. A single claim is worth only
  // a fifth of one, so the fractions have to be carried over from claim to claim.
  for (let claims = 0; claims < 25; claims++) {
    clock.move(10 * 60);
    ask(operation.claim, 1);
  }
  // Two in a hundred minutes.
  expect(countOre() - before).toBe(5);
});

test('whoever loses a cell loses a third of what it holds; the rest comes in a letter', () => {
  team(0);
  fight(place(false));
  clock.move(60 * 60);
  // An hour has earned 180 pieces; a third, 60, is lost, and the letter brings the other 120.
  expect(raid(guest.player, true)).toBe(true);
  expect(holdingsOf(guest.player)).toEqual([]);
  expect([...mailboxes.of(guest.player).letters.values()].at(-1)).toMatchObject({
    title: '领地失守',
    goods: expect.stringContaining('701017_120'),
  });
  expect(heard('31.60')).toMatchObject({ bcellchanged: true });
});

test('protection keeps others out until the player attacks somebody himself', () => {
  team(0);
  fight(place(false));
  ask(operation.protect);
  expect(raid(guest.player, true)).toBe(false);
  const others = holdingsIn(server, area).filter(({ holder }) => holder !== guest.player);
  // Finds one cell whose holder is protected and one whose holder is not; the area must have both.
  const [shut, open] = [true, false].map((isSafe) => {
    const found = others.find(({ holder }) => territories.of(holder).safe > 0 === isSafe)!;
    return Number(found.cell.领地位置);
  });
  // The first two heroes hold the cell already, so others have to attack.
  team(2);
  // Refused because the holder is protected; the fight after it is the one that ends the player's
  // own protection.
  fight(shut!);
  expect(result()).toBe(9);
  fight(open!);
  expect(heard('31.60')).toMatchObject({ crossprotectendtime: 0 });
});

test('challenges are counted, come back with time, and are refused without a team', () => {
  const pos = place(false);
  // No team is set yet, so this is refused.
  fight(pos);
  expect(result()).toBe(12);
  team(0);
  fight(pos);
  // They hold the cell now.
  team(0);
  // Heroes who hold a cell cannot be put into a team again.
  expect(heard('2.6')).toMatchObject({ subcmd: 4, code: 14 });
  fight(pos);
  expect(result()).toBe(10);
  // Two hours are enough to fill the challenges up to six, and at the full number no time of
  // change is kept.
  clock.move(2 * 3600);
  ask(operation.info);
  expect(heard('31.60')).toMatchObject({ curchallengecount: 6, challengecountlastchangetime: 0 });
});

test('a cell whose heroes are given away is free again', () => {
  team(0);
  fight(place(false));
  const [first, second] = heroesOf(guest.player);
  // Both holders go at once, which leaves the cell without anybody to hold it.
  removeHeroes(guest.player, [first!.cardonlyid, second!.cardonlyid]);
  expect(holdingsOf(guest.player)).toEqual([]);
});
