import { expect, test } from 'vitest';
import clanBoss from './features/clanBoss';
import { Sandbox } from './Sandbox';
import { Guest } from './testing/Guest';

const stoneDemon = 1024006;

test('the whole clan hurts one boss, as often as attempts allow', () => {
  const sandbox = new Sandbox();
  sandbox.add(clanBoss);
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
  const damage = before - life();
  expect(damage).toBeGreaterThan(0);
  ann.ask('6.46', 'stQueryBattleClanBoss', { battle: false });
  expect(before - life()).toBe(2 * damage);
  ann.ask('6.46', 'stQueryBattleClanBoss', { battle: true });
  expect(ann.heard).toMatchObject([['2.6', { code: 52 }]]);
});
