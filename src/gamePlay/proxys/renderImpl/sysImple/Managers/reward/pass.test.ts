import { beforeEach, describe, expect, test } from 'vitest';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ValueHandler } from '#src/gamePlay/proxys/logicImpl/handlers/ValueHandler';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { BtnID } from '../funEntrance/BtnID';
import { ManagerBase } from '../ManagerBase';
import { OthersManager } from '../Others/OthersManager';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { passRows } from './PassRow';
import type { RewardBox } from './RewardBox';
import { RewardBuy } from './RewardBuy';
import { RewardManager } from './RewardManager';
import type { RewardInfo } from './RewardTpl';

const wanted = new Set<number>();

class Entrances extends ManagerBase {
  setBtnState(id: number, show: boolean): void {
    if (show) wanted.add(id);
    else wanted.delete(id);
  }
}

const bench = new ScreenBench({
  othersManager: OthersManager,
  funcopenManager: FuncOpenManager,
  actEntranceManager: Entrances,
  rewardManager: RewardManager,
});
const pass = SysRef.rewardManager;

const step = (排序: number, 奖励排序: number, 领取条件值: number, 免费奖励: string, 轮数 = 1) => ({
  排序,
  轮数,
  战令类型: 1,
  奖励排序,
  领取条件值,
  充值类型id: 5,
  积分名称: '积分',
  激活文本: '激活',
  已激活文本: '已激活',
  免费奖励,
  付费奖励: '501_2',
  战令激活奖励: '501_9',
  前端展示奖励: '501_99',
});

fillItems({ 501: {} });
fillTable(
  TplType.WAR_REWARD,
  step(1, 0, 0, '501_1'),
  step(2, 1, 100, '0'),
  step(3, 2, 300, '501_1'),
  { ...step(4, 3, 400, '501_1'), 付费奖励: '0' },
  step(5, 0, 0, '501_1', 2),
);
fillTable(TplType.RECHARGE, { '编号|id': 5, 名称: '68元', '需要金额|needMoney': 68 });

beforeEach(() => {
  bench.logIn({ level: 10 });
  bench.sent.length = 0;
});

function tell(score: number, more: Partial<netData.pbWarHornfo> = {}): void {
  bench.notice('13.40', { infos: [{ resid: 18, value: score }] });
  bench.notice('13.39', { info: [{ type: 1, step: 1, nresettime: 5000, ...more }] });
}

test.each([
  [0, [0, 0, 0]],
  [50, [1, 0, 0]],
  [125, [1, 0.5, 0]],
  [250, [1, 1, 0.5]],
  [300, [1, 1, 1]],
])('with a score of %i the way is done as far as %j', (score, ways) => {
  const rows = [0, 100, 300].map(
    (con, order) => ({ con, order, free: '0', rmb: '0' }) as RewardInfo,
  );
  const track = { nawardlog: 0, nawardfreelog: 0, npay: 0 };
  expect(passRows(rows, track, score).map(({ val }) => val)).toEqual(ways);
});

describe('a step', () => {
  const claim = (order: number) => ({ code: '13.38', body: { type: 1, order } });

  test.each([
    ['of a free reward', 0, 0, {}, '领取', true, [claim(0)]],
    ['above the score', 1, 50, {}, '领取', false, []],
    ['whose free reward was taken', 0, 0, { nawardfreelog: 1 }, '继续领取', false, 'offer'],
    ['of a pass that is bought', 0, 0, { nawardfreelog: 1, npay: 1 }, '继续领取', true, [claim(0)]],
    ['without a free reward', 1, 100, { npay: 1 }, '领取', true, [claim(1)]],
    ['that is done', 0, 0, { nawardfreelog: 1, nawardlog: 1, npay: 1 }, '已领取', false, []],
    ['without a reward of the pass', 3, 400, { nawardfreelog: 8, npay: 1 }, '已领取', false, []],
  ] as const)('%s', async (_name, place, score, state, label, dot, sent) => {
    tell(score, state);
    await bench.open(pass);
    const { btnGet, tip } = (pass.view.listTask.cellOf(place) as RewardBox).controls;
    expect([btnGet.label, tip.visible]).toEqual([label, dot]);
    bench.tap(btnGet);
    if (sent !== 'offer') bench.tap(btnGet);
    const offer = RewardBuy.getMe();
    if (sent === 'offer') await bench.opened(offer);
    expect(bench.sent).toEqual(sent === 'offer' ? [] : sent);
    expect(offer.isOpen).toBe(sent === 'offer');
    // What was refused can be asked for again.
    SendMsgTools.msgByOper('13.38', 2);
    expect(btnGet.disabled).toBe(sent.length === 0);
    offer.closeMe();
    pass.closeMe();
    bench.run(300);
  });
});

test('from level 10 on there are a button and dots', () => {
  const state = () => [wanted.has(BtnID.OFFER_TASK), RDBinder.tipType(RDType.REWARD_TAB1)];
  const data = bench.logIn({ level: 9 });
  tell(0);
  expect(state()).toEqual([false, false]);
  const rise = { type: WealthType.LEVEL, changed: 1, finalValue: 10 };
  new ValueHandler(data).handleWealthChange(rise);
  expect(state()).toEqual([true, true]);
  tell(100, { nawardfreelog: 1 });
  expect(state()).toEqual([true, false]);
});

test('the offer follows a purchase that arrives while it is open', async () => {
  tell(0);
  await bench.open(pass);
  bench.tap(pass.view.btnAct);
  const offer = RewardBuy.getMe();
  await bench.opened(offer);
  const { btnBuy } = offer.view;
  expect(btnBuy.disabled).toBe(false);
  tell(0, { npay: 1 });
  expect(btnBuy.disabled).toBe(true);
  offer.closeMe();
});

test('a track without steps shows nothing of the other one', async () => {
  tell(0);
  await bench.open(pass);
  const { labScoreName, labTime, tabReward } = pass.view;
  const texts = () => {
    bench.run(1000);
    return [labScoreName.text, labTime.text];
  };
  expect(texts()).toEqual(['积分', '01小时06分钟']);
  tabReward.selectedIndex = 1;
  expect(texts()).toEqual(['', '']);
});
