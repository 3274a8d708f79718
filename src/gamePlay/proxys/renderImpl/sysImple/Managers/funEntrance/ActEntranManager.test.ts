import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { loader, type PointerInfo, type Sprite, stage } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import type { zhujiemian1UI } from '#src/gamePlay/ui/funEntrance/zhujiemian1UI';
import { Logger } from '#src/vemo/tools/log/Logger';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { ManagerBase } from '../ManagerBase';
import { GameAction } from '../Others/GameAction';
import { RDBinder } from '../Others/RDBinder';
import { SoundCtrl } from '../sound/SoundCtrl';
import { MainTaskManager } from '../task/MainTaskManager';
import { ActEntranManager } from './ActEntranManager';
import { BtnID } from './BtnID';

/** Stands for a feature that asks for its button itself. */
class Feature extends ManagerBase {}

/** A tutorial that can wait for a tap. */
class Guide extends ManagerBase {
  isHolding = false;
}

const bench = new ScreenBench({
  funcopenManager: FuncOpenManager,
  soundCtrl: SoundCtrl,
  actEntranceManager: ActEntranManager,
  guideManager: Guide,
  rechargeManager: Feature,
  welfareManager: Feature,
  fundManager: Feature,
  newSerManager: Feature,
  limitManager: Feature,
  mainTaskManager: MainTaskManager,
});
const home = SysRef.actEntranceManager;
const data = bench.logIn();
const loads = vi.spyOn(loader, 'load');
const logged = vi.spyOn(Logger.getMe(), 'error').mockImplementation(() => {});
let ui: zhujiemian1UI;

const button = (
  id: number,
  type: number,
  order: number,
  name: string,
  level = 1,
  vip?: number,
) => ({
  索引: id,
  类型: type,
  顺序: order,
  控件名: name,
  等级条件: level,
  vip限制: vip ?? '',
  功能名称: '',
});

fillTable(
  TplType.ICON_POS,
  button(BtnID.WELFARE, 2, 20, 'btnWelfare'),
  button(BtnID.RECHARGE, 2, 9, 'btnCharge', 3),
  button(BtnID.FUND, 2, 30, 'btnFund', 5, 2),
  button(4, 1, 1, 'btnNowhere'),
  button(BtnID.OFFER_TASK, 2, 1, 'btnOffer', 50),
  button(BtnID.LIMIT, 1, 2, 'btnLimit'),
  button(BtnID.NEWSER, 1, 1, 'btnNewRank'),
);
fillTable(TplType.ENTRAN_SPINE, { 序号: 1, 控件名称: 'imgNowhere', 特效编号: '5', 大小缩放: 0 });
fillTable(
  TplType.FUN_OPEN,
  { '功能ID|FuncID': 60, '开启等级|dwOpenLevel': 8, 开服天数: '' },
  { '功能ID|FuncID': 61, '开启等级|dwOpenLevel': 1, 开服天数: 2 },
);

beforeAll(async () => {
  home.refreshMailTip(3, true);
  bench.notice('baseLoadingOk');
  await bench.until(() => home.isOpen);
  ui = home.view;
});

beforeEach(() => rise(1));

function rise(level: number): void {
  data.wealth.sv(WealthType.LEVEL, level);
  bench.call('masterLevelChange');
}

/** The names of the buttons in a column, from the first place to the last. */
function shown(column: Sprite): string[] {
  return [...column.children].sort((a, b) => Number(a.tag) - Number(b.tag)).map(({ name }) => name);
}

function tap(target: Sprite): void {
  home.mouse_click({ target } as PointerInfo);
  bench.run(400);
}

test('nothing is more urgent than the grounds of the town', () => {
  const urgent = loads.mock.calls.filter(([, { priority }]) => priority === 0);
  const grounds = [ui.imgScrollBg1, ui.imgScrollBg2, ui.imgScrollBg3, ui.imgScrollBg4];
  const urls = urgent.map(([url]) => url);
  expect(urls).toEqual(expect.arrayContaining(grounds.map(({ skin }) => skin)));
});

test('a row without its control is told and left out', () => {
  expect(logged.mock.calls.map(([text]) => text)).toContain(
    '无法找到该控件btnNowhere请重新对照表格和UI',
  );
  home.setBtnState(BtnID.NEWSER, true, 'last row');
  expect(shown(ui.boxLT1)).toEqual(['btnNewRank']);
  home.setBtnState(BtnID.NEWSER, false, 'last row');
});

test('a button shows while anybody asks for it', () => {
  const steps: [show: boolean, sender: string, shown: boolean][] = [
    [false, 'a', false],
    [true, 'a', true],
    [true, 'a', true],
    [true, 'b', true],
    [false, 'a', true],
    [false, 'a', true],
    [false, 'b', false],
  ];
  for (const [show, sender, expected] of steps) {
    home.setBtnState(BtnID.WELFARE, show, sender);
    expect(shown(ui.boxRT1).includes('btnWelfare')).toBe(expected);
  }
});

test('level and VIP decide with the senders; the order is that of the table', () => {
  for (const id of [BtnID.FUND, BtnID.WELFARE, BtnID.RECHARGE]) home.setBtnState(id, true, 'c');
  expect(shown(ui.boxRT1)).toEqual(['btnWelfare']);
  rise(5);
  expect(shown(ui.boxRT1)).toEqual(['btnCharge', 'btnWelfare']);
  data.mainRole.sv('feature', { btVipLev: 2, Feature: {} });
  bench.call('vipLevChange');
  expect(shown(ui.boxRT1)).toEqual(['btnCharge', 'btnWelfare', 'btnFund']);
});

test('a button glows while it shows, may glow and is asked to', () => {
  const glow = vi.spyOn(ResGetTools, 'showTipOperEff').mockReturnValue(null);
  home.showEff(BtnID.LIMIT, true);
  home.showEffBtn.push(BtnID.LIMIT);
  home.renderBtnEff();
  expect(glow).not.toHaveBeenCalled();
  home.setBtnState(BtnID.LIMIT, true, 'glow');
  home.showEff(BtnID.LIMIT, false);
  expect(glow.mock.calls).toEqual([true, false].map((on) => [ui.btnLimit, on, '10005']));
  home.setBtnState(BtnID.LIMIT, false, 'glow');
  glow.mockRestore();
});

test('the column rolls up; a lone button stays once the player may recharge', () => {
  const look = () => [ui.boxRT1.visible, ui.btnRecharge2.visible, ui.btnFold2.rotation];
  expect(look()).toEqual([true, false, 180]);
  tap(ui.btnFold2);
  expect(look()).toEqual([false, false, 0]);
  tap(ui.btnFold2);
  rise(3);
  tap(ui.btnFold2);
  expect(look()).toEqual([false, true, 0]);
  expect(ui.btnFold2.y).toBe(70);
  tap(ui.btnFold2);
  expect(look()).toEqual([true, false, 180]);
});

test('the folded group tells of dots on its buttons', () => {
  home.setBtnState(BtnID.LIMIT, true, 'c');
  RDBinder.sendTip('c', 319, true);
  tap(ui.btnActPanel);
  expect([ui.boxLT1.y, ui.boxLT1.alpha, ui.boxTipAct.visible]).toEqual([-500, 0, true]);
  expect(ui.imgTipActPanel.visible).toBe(true);
  // A button may come and go with its dot.
  for (const shown of [false, true]) {
    home.setBtnState(BtnID.LIMIT, shown, 'c');
    expect(ui.imgTipActPanel.visible).toBe(shown);
  }
  RDBinder.sendTip('c', 319, false);
  expect(ui.imgTipActPanel.visible).toBe(false);
  // This one lies on a button of the column.
  RDBinder.sendTip('c', 1100, true);
  expect(ui.imgTipActPanel.visible).toBe(false);
  tap(ui.btnActPanel);
  expect([ui.boxLT1.y, ui.boxLT1.alpha, ui.boxTipAct.visible]).toEqual([88, 1, false]);
});

test('the fixed buttons fold into their corner and come back', () => {
  const { x } = ui.boxLDH;
  const { y } = ui.boxLDV;
  const look = () => [ui.boxLDH.x, ui.boxLDV.y, ui.boxLDH.visible, ui.btnExpend.rotation];
  tap(ui.btnExpend);
  expect(look()).toEqual([167, 119, false, 45]);
  expect(ui.boxTip.visible).toBe(true);
  for (const waiting of [false, true]) {
    home.refreshMailTip(3, waiting);
    expect(ui.imgTipExpend.visible).toBe(waiting);
  }
  tap(ui.btnExpend);
  expect(look()).toEqual([x, y, true, 0]);
});

test('the town is dragged from end to end, and every layer ends with it', () => {
  const { imgSysMap: map } = ui;
  const drag = (way: number) => {
    stage.pointer.press(375, 700);
    stage.pointer.move(375 + way, 650);
    stage.pointer.release(375 + way, 650);
    bench.run(3000);
  };
  const layers = [ui.imgScrollBg1, ui.imgScrollBg2, ui.imgScrollBg3, ui.imgScrollBg4];
  expect(map.x).toBe((750 - map.width) / 2);
  drag(5000);
  expect([map.x, map.y]).toEqual([0, 0]);
  for (const layer of layers) expect(layer.x).toBeCloseTo(0);
  drag(-9000);
  expect(map.x).toBe(750 - map.width);
  for (const layer of layers) expect(layer.x).toBeCloseTo(map.width - layer.width);
  expect(ui.boxScroll2.x).toBe(ui.imgScrollBg2.x);

  const guide = SysRef.guideManager as unknown as Guide;
  guide.isHolding = true;
  drag(300);
  expect(map.x).toBe(750 - map.width);
  guide.isHolding = false;
});

test.each([
  ['in the middle', 'imgSummon', true],
  ['near the end', 'imgRift', false],
] as const)('the town scrolls to a building %s', (_name, building, centred) => {
  home.checkTween2Sys(ui[building]);
  bench.run(1100);
  expect([ui.imgSysMap.x === 0, ui.imgSysMap.y]).toEqual([!centred, 0]);
  if (centred) expect(ui[building].toNode(ui.boxSysMap, 0, 0).x).toBeCloseTo(375);
});

test('the town follows only whoever moved it last, the tutorial or the player', () => {
  const { imgSysMap: map } = ui;
  stage.pointer.press(375, 700);
  stage.pointer.move(300, 700);
  home.checkTween2Sys(ui.imgSummon);
  bench.run(1100);
  const shown = map.x;
  stage.pointer.move(600, 700);
  stage.pointer.release(600, 700);
  bench.run(2000);
  expect(map.x).toBe(shown);

  home.checkTween2Sys(ui.imgRift);
  bench.run(200);
  const { x } = map;
  stage.pointer.press(375, 700);
  stage.pointer.move(275, 700);
  bench.run(1100);
  expect(map.x).toBe(x - 100);
  stage.pointer.release(275, 700);
});

test('nineteen people walk about the town', () => {
  const models = Array.from({ length: 19 }, (_, index) => {
    const walker = (home.view as unknown as Record<string, Sprite>)[`imgmodel${index + 1}`];
    return walker?.childByName('model');
  });
  const before = models.map((model) => model?.x);
  bench.run(1000);
  expect(models.filter((model, index) => model && model.x !== before[index])).toHaveLength(19);
});

test('a locked building says when it opens, and runs its action all the same', () => {
  const parts = ['lock', 'content'].map((name) => ui.imgArena.childByName(name)!);
  const look = () => parts.map(({ visible }) => visible);
  const desc = parts[0]!.childByName('desc') as unknown as { text: string };
  const doAction = vi.spyOn(GameAction, 'doAction').mockReturnValue(true);
  rise(7);
  expect([...look(), desc.text]).toEqual([true, false, '8级开启']);
  home.checkTween2Sys(ui.imgArena);
  bench.run(1100);
  bench.tap(ui.imgArena);
  expect(doAction.mock.calls).toEqual([[6]]);
  rise(8);
  expect([...look(), desc.text]).toEqual([false, true, '']);
  rise(7);
  // Told anew after a reconnection.
  data.wealth.sv(WealthType.LEVEL, 8);
  bench.call('masterBaseAttriChange', { dwLevel: 8 });
  expect([...look(), desc.text]).toEqual([false, true, '']);
  doAction.mockRestore();
});

test('a building opens when its day begins', () => {
  const lock = ui.imgClan.childByName('lock')!;
  expect(lock.visible).toBe(true);
  data.openSrvSec = data.serverNow - 2.5 * 86_400;
  bench.run(1000);
  expect(lock.visible).toBe(false);
});

test('letters that wait, known before there is a home screen', () => {
  expect([ui.imgTipMail.visible, ui.labMail.visible, ui.labMail.text]).toEqual([true, true, '3']);
  home.refreshMailTip(0);
  expect([ui.imgTipMail.visible, ui.labMail.visible]).toEqual([false, false]);
});
