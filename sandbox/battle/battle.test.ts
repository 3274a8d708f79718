import { expect, test } from 'vitest';
import { readSchemas } from '../protocol/schemas';
import { checkRecord } from './checkRecord';
import { hero } from './fighters';
import { makeRecord } from './makeRecord';
import { randomRecord } from './randomRecord';
import { showRecord } from './showRecord';

const instance = 1001;

test('the sums of two hundred battles hold', () => {
  for (let seed = 1; seed <= 200; seed++) {
    expect([seed, ...checkRecord(randomRecord(seed))]).toEqual([seed]);
  }
});

test('a party of twice the level wins', () => {
  const places = [0, 1, 2, 3, 4];
  const five = (level: number) => ({
    fighters: places.map((place) => hero(110104 + 10_000 * place, level, place)),
  });
  for (let seed = 1; seed <= 50; seed++) {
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
  expect(codec.decode('netData.pbFightResult', bytes)).toEqual(record);
});

test('a change of one number is noticed', () => {
  const record = showRecord();
  record.rounds[1]!.allaction!.actions[0]!.castskills!.targets[0]!.maineffect!.finalhp++;
  expect(checkRecord(record)).not.toEqual([]);
});
