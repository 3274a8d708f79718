import { beforeAll, expect, test } from 'vitest';
import type {} from '#sandbox/page/probe';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich');

/** The codes of all that the server is asked for. */
const asked: string[] = [];

beforeAll(() => {
  for (const [code, request] of Object.entries(sandbox.requests)) {
    const { answer } = request;
    request.answer = (to, body) => {
      asked.push(code);
      answer.call(request, to, body);
    };
  }
});

const keyOf = (button: string) => (button.startsWith('btn') ? 'name' : 'text');

/** Goes the way again when a window that opens by itself, such as a gift pack, has come over it. */
async function reach(manager: string, way: readonly string[], button: string): Promise<void> {
  const { page } = client;
  const target = { key: keyOf(button), value: button } as const;
  for (let isCovered = true; isCovered; ) {
    await page.evaluate((name) => probe.open(name), manager);
    for (const control of way) await client.click(control);
    await page.evaluate(() => probe.settled());
    isCovered = await page.evaluate(({ key, value }) => {
      return !probe.middleOf(key, value) || probe.isCovered(key, value);
    }, target);
  }
}

/** Two taps come before the answer to the first one can, and a third one right after it. */
async function hammer(button: string): Promise<void> {
  const { x, y } = await (keyOf(button) === 'name' ? client.shown(button) : client.reads(button));
  await client.page.evaluate(
    async ([x, y]) => {
      const { pointer, screen } = probe.stage;
      const tap = () => {
        pointer.press(x / screen!.scale, y / screen!.scale);
        pointer.release(x / screen!.scale, y / screen!.scale);
      };
      await probe.heldTime.hold();
      tap();
      tap();
      // What the server was asked before it has answered when it answers this.
      await fetch('/logo.png', { method: 'HEAD' });
      probe.heldTime.pass(150);
      tap();
      await probe.heldTime.release();
    },
    [x, y] as const,
  );
}

/** Whatever spends, gives or takes something has a row: the window, the way to the button, its request. */
test.each<[string, string, readonly string[], string, string]>([
  ['an instance of the day', 'dailyInsManager', [], '挑战', '7.18'],
  ['a title', 'titleManager', [], '佩戴', '13.2'],
  ['a donation', 'clanManager', ['btnDonate'], 'btnCon', '6.42'],
  ['a skill of the clan', 'clanSkillManager', [], 'btnUP', '6.114'],
  ['a clan worshipped', 'clanBattleManager', ['btnTopList'], '膜拜', '31.42'],
  ['a vote', 'ladderManager', ['btnDazen'], 'btnWorship0', '31.20'],
  ['gifts for friends', 'friendManager', [], 'btnSendAllGift', '10.4'],
  ['new friends', 'friendManager', ['item1'], 'btnAgree', '10.32'],
  ['fortunes', 'divineManager', [], 'btnGet', '3.65'],
  ['secret goods', 'mythShopManager', ['btnBuy'], 'btnConfirm', '4.39'],
])('%s: tapped hastily, paid once', async (_what, manager, way, button, code) => {
  await reach(manager, way, button);
  asked.length = 0;
  await hammer(button);
  await client.page.evaluate(() => probe.settled());
  expect(asked.filter((one) => one === code)).toEqual([code]);
});
