/*
 * Checks that a title, a border and wine are of no more use once their seven days are over, by
 * moving the clock of one shared sandbox. The clock is not set back between the tests, so each
 * works with a guest of its own.
 */
import { afterAll, expect, test } from 'vitest';
import { bags } from '../players/bags';
import { heroesOf } from '../players/heroes';
import { personOf } from '../players/people';
import { give } from '../players/rewards';
import { settings } from '../players/settings';
import { powerOf } from '../players/strength';
import { startSandbox } from '../startSandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { openedAt } from '../time/opening';
import { day } from '../time/zone';

/**
 * The ids that titles.ts gives out on the seventh day; they must be changed together.
 */
const [guestsTitle, guestsBorder] = [7, 4];

const sandbox = await startSandbox({ client: false });
afterAll(() => sandbox.close());

test('a title and a border for seven days are over after them', () => {
  const guest = new Guest(sandbox, 't1');
  const { player } = guest;
  const power = () => powerOf(player, heroesOf(player)[0]!);
  const before = power();
  // He is there when the seventh day begins.
  clock.move(openedAt(sandbox) + 6 * day - clock.now);
  guest.ask('13.2', 'stOPCretsTitleShow', { titleId: guestsTitle });
  settings.of(player).headframeid = guestsBorder;
  expect([power() > before, personOf(player).border]).toEqual([true, guestsBorder]);
  // Emptied so that the message found below stems from the end of the title and not from putting
  // it on.
  guest.heard = [];
  clock.move(7 * day);
  expect(guest.heard).toContainEqual(['13.2', { titleId: 0 }]);
  expect([power(), personOf(player).border]).toEqual([before, 0]);
});

test('wine that is good for seven days cannot be drunk after them', () => {
  const guest = new Guest(sandbox, 'new');
  const drink = () => {
    const [wine] = [...bags.of(guest.player).values()].filter((item) => item.dwBaseID === 201006);
    guest.ask('2.21', 'stCretGetUseItem', { i64id: wine!.i64ItemID });
    return guest.result;
  };
  // Two, because the first drink uses one up and the second attempt needs one to fail with.
  give(guest.player, '201006_2');
  expect(drink()).not.toBe('2.21.1');
  clock.move(7 * day);
  expect(drink()).toBe('2.21.1');
});
