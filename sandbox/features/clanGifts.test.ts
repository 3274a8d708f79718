import { expect, test } from 'vitest';
import { activityOf } from '../players/clanActivity';
import { clans, contributions } from '../players/clans';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import clanDonations from './clanDonations';
import clanTasks from './clanTasks';

test('a gift earns contribution, funds and activity, until the day has no more', () => {
  const sandbox = new Sandbox();
  sandbox.add(clanDonations);
  sandbox.add(clanTasks);
  const guest = new Guest(sandbox, 'ann');
  for (const { greet } of clanTasks.greetings) greet(guest.player);
  const clan = clans.of(guest.player)!;
  const { funds } = clan;
  const give = () => {
    guest.ask('6.42', 'stClanGiveItem', { nType: 1 });
    return guest.heard.map(([code]) => code);
  };
  // So near to the next level it brings power, too.
  activityOf(guest.player).points = 59;
  expect(give()).toEqual(expect.arrayContaining(['6.116', '2.60']));
  const { left } = contributions.of(guest.player);
  expect(left).toBeGreaterThan(0);
  expect(clan.funds - funds).toBe(left);
  // Gold for three more gifts is there; the level of VIP allows four.
  for (let i = 0; i < 3; i++) give();
  guest.ask('6.42', 'stClanGiveItem', { nType: 1 });
  expect(guest.heard).toMatchObject([['2.6', { code: 29 }]]);
});
