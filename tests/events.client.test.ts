/*
 * Events are opened and closed by requests to the sandbox while the page stays in the game, so its
 * entrances and windows have to follow.
 */
import { expect, test } from 'vitest';
import type {} from '#sandbox/page/probe';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-events';

playInPage(account);

/** Opens an event for some days, or closes it. */
const event = (id: number, days = 0) =>
  fetch(`${sandbox.address}event?username=${account}&id=${id}&days=${days}`);

test('an event opens, a purchase counts for another one, whose reward is taken before it ends', async () => {
  // Without days the events are closed, which gives the test a known beginning whatever the
  // calendar of the sandbox says. The next line waits until the page has dropped the entrance.
  for (const id of [720, 218, 31]) await event(id);
  await client.page.waitForFunction(() => !probe.middleOf('name', 'btnAllGift'));
  await event(720, 1);
  await client.clickEntrance('btnAllGift');
  await client.click('buy');
  await client.click('btnConfirm');
  await client.clickText('确定');
  await client.reads('已购买');
  await client.click('btnClose');
  await client.clickEntrance('btnLimit');
  await client.reads('98/98');
  await client.clickIn('listRwd', 233, -272);
  await client.clickText('确定');
  await client.reads('已领取');
  // Both changes arrive while the window is open, which must report the end and show a task not
  // yet begun.
  await event(218, 1);
  await event(204);
  await client.reads('活动已结束');
  await client.reads('0/1');
  expect(client.faults).toEqual([]);
}, 200_000);
