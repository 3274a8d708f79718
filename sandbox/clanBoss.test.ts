import { expect, test } from 'vitest';
import battles from './features/battles';
import clanBoss from './features/clanBoss';
import { clans, join } from './players/clans';
import { Sandbox } from './Sandbox';
import { Guest } from './testing/Guest';

const stoneDemon = 1024006;

test('the whole clan hurts one boss, as often as attempts allow', () => {
  const sandbox = new Sandbox();
  for (const feature of [clanBoss, battles]) sandbox.add(feature);
  const [ann, bob] = [new Guest(sandbox, 'ann'), new Guest(sandbox, 'bob')];
  const bodyOf = ({ heard }: Guest, code: string) => heard.findLast(([one]) => one === code)?.[1];
  const life = () => {
    bob.ask('6.80', 'stGetClanBossDamageRank', { bossId: stoneDemon });
    return (bodyOf(bob, '6.84') as netData.stReturnClanBossDamageRank).bosshp;
  };
  const before = life();
  ann.ask('6.46', 'stQueryBattleClanBoss', { battle: false });
  expect(ann.heard).toMatchObject([['2.6', { code: 59 }]]);
  ann.ask('6.46', 'stQueryBattleClanBoss', { battle: true });
  expect(bodyOf(ann, '7.11')).toBeDefined();
  ann.ask('7.12', 'pbQueryFightResult', { Giveup: 0 });
  const damage = before - life();
  expect(damage).toBeGreaterThan(0);
  ann.ask('6.46', 'stQueryBattleClanBoss', { battle: false });
  expect(before - life()).toBe(2 * damage);
  ann.ask('6.46', 'stQueryBattleClanBoss', { battle: true });
  expect(ann.heard).toMatchObject([['2.6', { code: 52 }]]);
});

test('whoever joins hears which boss can be fought, and who fights how much is left after the battle', () => {
  const sandbox = new Sandbox();
  for (const feature of [clanBoss, battles]) sandbox.add(feature);
  const [ann, loner] = [new Guest(sandbox, 'ann'), new Guest(sandbox, 'alone')];
  join(loner.player, clans.of(ann.player)!);
  expect(loner.heard).toMatchObject([['6.45', { index: 1 }]]);
  const codes = () => ann.heard.map(([code]) => code);
  ann.ask('6.46', 'stQueryBattleClanBoss', { battle: true });
  expect(codes()).toEqual(['7.11']);
  ann.ask('7.12', 'pbQueryFightResult', { Giveup: 0 });
  expect(codes()).toEqual(expect.arrayContaining(['6.84', '7.13']));
  expect(ann.heard.at(-1)![1]).toMatchObject({ win: true, res: [{ itemid: 701001 }, {}] });
});
