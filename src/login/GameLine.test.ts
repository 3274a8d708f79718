import { beforeEach, expect, test, vi } from 'vitest';
import { page, Sprite, stage } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { DCTipPanel } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/DCTipPanel';
import { ReconnectTip } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/ReconnectTip';
import { PfApi } from '#src/pf/PfApi';
import { ScreenBench } from '#tests/ScreenBench';
import { GameLine } from './GameLine';

const bench = new ScreenBench();
const tip = ReconnectTip.getMe();
const reload = vi.spyOn(PfApi.getMe(), 'reloadGame').mockImplementation(() => {});
const logins = () => bench.posted.filter((notice) => notice.getName() === 'DC_Login').length;
const connect = (connecting: boolean) => Object.assign(BRYRender.net, { connecting });
const box = () => BRYRender.myAlert.children.at(-1) as Sprite & Record<string, Sprite>;
const boxText = () => (box().labDesc as unknown as { innerHTML: string }).innerHTML;
let line: GameLine;

function drop(): void {
  connect(false);
  line.lose();
}

function play(): void {
  connect(true);
  line.play();
}

beforeEach(() => {
  line?.go('over');
  BRYRender.net.close = () => connect(false);
  Object.assign(BRYRender.net, { hasLostDeeds: false });
  bench.posted.length = 0;
  reload.mockClear();
  line = new GameLine();
  play();
});

test.each<[string, ('letIn' | 'play')[]]>([
  ['the server lets the player in and is ready', ['letIn', 'play']],
  ['it says so the other way round', ['play', 'letIn']],
  ['it is never ready', ['letIn']],
])('when %s', (_, news) => {
  connect(true);
  line.go('entering');
  for (const one of news) line[one]();
  bench.run(20_010);
  expect(line.state).toBe(news.includes('play') ? 'playing' : 'returning');
});

test('a lost line is made anew; what was bought last is told', async () => {
  const heard = vi.spyOn(BRYRender.proxy!, 'commandHandler');
  drop();
  bench.run(1990);
  expect([tip.isOpen, logins()]).toEqual([false, 0]);
  await bench.until(() => tip.isOpen);
  expect([line.state, logins()]).toEqual(['returning', 1]);
  drop();
  line.play();
  bench.run(2010);
  expect([line.state, logins()], 'the news were older than the loss').toEqual(['returning', 2]);
  connect(true);
  line.lose();
  Object.assign(BRYRender.net, { hasLostDeeds: true });
  play();
  await bench.until(() => box().name === 'tongyongquerenkuang1');
  expect(boxText()).toBe('刚才的操作没有得到回应，请查看后再试');
  bench.run(300);
  bench.tap(box().btnConfirm!);
  bench.run(30_000);
  expect([line.state, tip.isOpen, logins()]).toEqual(['playing', false, 2]);
  const interrupted = heard.mock.calls.filter(([name]) => name === 'playInterrupted');
  expect(interrupted).toHaveLength(1);
  heard.mockRestore();
});

test('a lost line is made anew as soon as there is a network', async () => {
  const offline = vi.spyOn(page, 'isOffline', 'get').mockReturnValue(true);
  drop();
  await bench.until(() => tip.isOpen);
  bench.run(60_000);
  expect([tip.isOpen, logins()]).toEqual([true, 0]);
  offline.mockRestore();
  bench.run(2010);
  expect(logins()).toBe(1);
});

/** A login that has begun to ask. */
function ask(): void {
  connect(true);
  line.expectAnswer();
}

test.each([
  ['is lost', drop],
  ['has no answer', () => bench.run(20_000)],
])('a login that %s three times ends in a question', async (_name, fail) => {
  drop();
  for (const _ of [1, 2, 3]) {
    bench.run(2010);
    ask();
    fail();
  }
  expect([line.state, logins()]).toEqual(['over', 3]);
  await bench.until(() => box().name === 'tongyongquerenkuang1');
  expect([tip.isOpen, boxText()]).toEqual([false, '您的网络不稳定，是否重新刷新游戏？']);
  bench.run(300);
  bench.tap(box().btnConfirm!);
  expect([reload.mock.calls.length, line.state]).toEqual([1, 'over']);
});

test('an answer is waited for in a hidden page, whose time comes in large pieces', () => {
  drop();
  bench.run(2010);
  ask();
  stage.hidden = true;
  bench.run(60_000);
  expect(line.state).toBe('returning');
  stage.hidden = false;
  bench.run(22_010);
  expect([line.state, logins()]).toEqual(['returning', 2]);
});

test('an account that somebody uses elsewhere is not taken back, also while a lost line is made anew', async () => {
  drop();
  await bench.until(() => tip.isOpen);
  ask();
  line.takenOver();
  const dialog = DCTipPanel.getMe();
  await bench.until(() => dialog.isOpen);
  expect(dialog.view.labDCTime.text).toBe('你的账号已在其他设备登陆');
  bench.tapAt(dialog.view.labDCTime);
  expect(dialog.isOpen).toBe(true);
  drop();
  bench.run(30_000);
  expect([tip.isOpen, logins()]).toEqual([false, 1]);
  bench.tap(dialog.view.sureBtn);
  expect([dialog.isOpen, reload.mock.calls.length]).toEqual([false, 1]);
});

test('the sign of the dialog is loaded while there is a line', () => {
  const holdEffect = vi.fn();
  const getEffect = () => new Sprite();
  ResGetTools.effects = { getEffect, getSkEffect: getEffect, holdEffect };
  play();
  expect(holdEffect).toHaveBeenCalledWith('40003', 'start');
});
