/*
 * Tests whole battles through the records they leave. Random and staged records go through
 * `checkRecord`, while the later tests read changes of life out of small duels to see which
 * attributes and rounds alter the damage. Fixed seeds make results repeatable and let two fights
 * be compared number by number.
 */
import { expect, test } from 'vitest';
import { readSchemas } from '../protocol/schemas';
import { checkRecord } from '../testing/checkRecord';
import { randomRecord } from '../testing/randomRecord';
import { hero } from './fighters';
import { makeRecord } from './makeRecord';
import { showRecord } from './showRecord';
import type { Values } from './values';

const instance = 1001;

test('the sums of two hundred battles hold', () => {
  for (let seed = 1; seed <= 200; seed++) {
    // The seed stands in both lists, so a failure shows which battle to play again beside what was
    // found.
    expect([seed, ...checkRecord(randomRecord(seed))]).toEqual([seed]);
  }
});

test('a party of twice the level wins', () => {
  const places = [0, 1, 2, 3, 4];
  const five = (level: number) => ({
    fighters: places.map((place) => hero(110104 + 10_000 * place, level, place)),
  });
  for (let seed = 1; seed <= 50; seed++) {
    // Each pair fights from both sides, since the left acts first at equal speed and could owe a
    // victory to that.
    const [strong, weak] = [five(60), five(20)];
    expect(makeRecord({ instance, left: strong, right: weak, seed }).win).toBe(true);
    expect(makeRecord({ instance, left: weak, right: strong, seed }).win).toBe(false);
  }
});

test('the same seed gives the same battle', () => {
  expect(showRecord()).toEqual(showRecord());
});

test('the record that shows everything is sound and survives its way to the client', () => {
  const record = showRecord();
  expect(checkRecord(record)).toEqual([]);
  const codec = readSchemas();
  const bytes = codec.encode('netData.pbFightResult', { ...record });
  // Compares the decoded record with the original, so a field that the schema drops or alters
  // shows up.
  expect(codec.decode('netData.pbFightResult', bytes)).toEqual(record);
});

test('a change of one number is noticed', () => {
  const record = showRecord();
  // Proves that the check can fail at all. It needs a second round whose first action has a
  // target.
  record.rounds[1]!.allaction!.actions[0]!.castskills!.targets[0]!.maineffect!.finalhp++;
  expect(checkRecord(record)).not.toEqual([]);
});

/**
 * The numbers match the order of `damageToJobs` in Cast.
 */
const [tank, warrior, mage, helper] = [0, 1, 2, 3];

/** What a blow takes, when the striker or the one struck has 20 % more of an attribute. */
function damage(job: number, jobOfOther: number, striker: Values = {}, struck: Values = {}) {
  const fighter = (ofJob: number, values: Values) => ({
    ...hero(110104, 30, 0),
    job: ofJob,
    values,
  });
  // The first action is taken for the striker's, so his speed has to exceed the other's.
  const left = { fighters: [{ ...fighter(job, striker), speed: 999 }] };
  const right = { fighters: [fighter(jobOfOther, struck)] };
  // One seed for all calls gives the same draws, so that two results differ by the attributes
  // alone.
  const record = makeRecord({ instance, left, right, seed: 3 });
  const [first] = record.rounds.flatMap((round) => round.allaction?.actions ?? []);
  return -first!.castskills!.targets[0]!.maineffect!.changehp;
}

test.each([
  ['more physical damage', 19, [warrior, tank], [mage, tank]],
  ['more magic damage', 20, [helper, tank], [tank, tank]],
  ['more damage to warriors', 36, [tank, warrior], [tank, mage]],
  ['more damage to mages', 37, [tank, mage], [tank, helper]],
  ['more damage to tanks', 38, [tank, tank], [tank, warrior]],
  ['more damage to helpers', 39, [tank, helper], [tank, tank]],
])('%s counts where it is meant to', (_name, attribute, [by, to], [otherBy, otherTo]) => {
  // Attributes count in 1/10000, so 2000 is 0.2.
  const values = { [attribute]: 2000 };
  // One digit of precision leaves 0.05 of room for the rounding of damage to whole numbers.
  expect(damage(by!, to!, values) / damage(by!, to!)).toBeCloseTo(1.2, 1);
  // The second pair lacks the job in question, so its damage has to stay exactly the same.
  expect(damage(otherBy!, otherTo!, values)).toBe(damage(otherBy!, otherTo!));
});

test.each([
  ['physical', 21, warrior, mage],
  ['magic', 22, mage, warrior],
])('protection from %s damage counts for that kind only', (_name, attribute, by, otherBy) => {
  // Here the one struck has the attribute, which takes 0.2 from the factor instead of adding it.
  const values = { [attribute]: 2000 };
  expect(damage(by, tank, {}, values) / damage(by, tank)).toBeCloseTo(0.8, 1);
  expect(damage(otherBy, tank, {}, values)).toBe(damage(otherBy, tank));
});

test('after ten rounds of an arena fight the damage rises with each, elsewhere it does not', () => {
  // So much life keeps both standing to the last round, and with a single skill no great one
  // breaks the row of ordinary attacks.
  const tough = {
    fighters: [{ ...hero(110104, 30, 0), life: 1_000_000, skills: [{ id: 3101, level: 1 }] }],
  };
  const damages = (fightIn: number) =>
    makeRecord({ instance: fightIn, left: tough, right: tough }).rounds.map(({ allaction }) =>
      allaction!.actions.reduce(
        (sum, { castskills }) => sum - castskills!.targets[0]!.maineffect!.changehp,
        0,
      ),
    );
  const [duel, arena] = [damages(23001), damages(3001)];
  // Dividing round by round leaves the growing factor; rounding removes small differences. Each
  // round needs some damage, or the division yields no number.
  const rises = arena.map((damage, index) => Math.round(damage / duel[index]!));
  // With ten calm rounds the factor is 1 + (11 - 10) = 2 in round 11 and 6 in round 15.
  expect(rises).toEqual([1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2, 3, 4, 5, 6]);
});
