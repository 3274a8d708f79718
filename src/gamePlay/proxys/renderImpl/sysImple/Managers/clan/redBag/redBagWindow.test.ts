import { beforeEach, expect, test, vi } from 'vitest';
import clans from '#sandbox/features/clans';
import recharge from '#sandbox/features/recharge';
import redBags from '#sandbox/features/redBags';
import { nameOf } from '#sandbox/players/people';
import { sales } from '#sandbox/players/sales';
import { Guest } from '#sandbox/testing/Guest';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../../SysRef';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { MessageBox } from '../../messageBox/MessageBox';
import { ReChargeTpl } from '../../recharge/ReChargeTpl';
import { EconomySrv } from '../../recharge/shared/EconomySrv';
import { ClanManager } from '../ClanManager';
import { ClanRedBagManager } from './ClanRedBagManager';
import { RedBagTip } from './RedBagTip';

const bench = new FeatureBench(
  {
    funcopenManager: FuncOpenManager,
    clanManager: ClanManager,
    clanRedBagManager: ClanRedBagManager,
  },
  [clans, recharge, redBags],
);
TplBase.registerTpl(TplType.RECHARGE, ReChargeTpl);
const window = SysRef.clanRedBagManager;
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const buy = vi.spyOn(EconomySrv, 'gotoPrepay').mockReturnValue(true);
const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue({} as MessageBox);

const smallest = 501;

beforeEach(() => {
  for (const spy of [message, buy, ask]) spy.mockClear();
});

test('who has paid sees the bag go out, and who grabs it', async () => {
  const { player } = bench.play('rich');
  LoginInfo.loginRole = nameOf(player);
  await bench.open(window);
  const { view } = window;
  const before = view.listGet.array!.length;
  bench.tap(view.btnRedBag);
  expect(buy).toHaveBeenCalledWith(expect.objectContaining({ id: smallest }));
  sales.sell(player, smallest);
  bench.hearServer();
  expect(view.htmlDesc.innerHTML).toContain('>4</span>');
  const own = view.listGet.array!.find((bag) => bag!.delivername!.endsWith('rich'))!;
  expect([view.listGet.array!.length, own.canGet]).toEqual([before + 1, true]);

  const other = new Guest(player.server, 't1');
  other.ask('6.118', 'pbGrabClanRedPack', { i64onlyid: Number(own.i64onlyid) });
  expect(other.heard).toContainEqual(['6.119', expect.objectContaining({ errcode: 0 })]);
  other.ask('6.118', 'pbGrabClanRedPack', { i64onlyid: Number(own.i64onlyid) });
  expect(other.heard).toContainEqual(['6.119', expect.objectContaining({ errcode: 6 })]);

  view.tabRedBag.selectedIndex = 1;
  view.listGet.selectedIndex = view.listGet.array!.indexOf(own);
  bench.exchange();
  const grabbed = view.listGet.array!.find((bag) => bag!.i64onlyid === own.i64onlyid)!;
  expect([grabbed.canGet, grabbed.grabList!.length]).toEqual([false, 2]);
  view.listGet.selectedIndex = view.listGet.array!.indexOf(grabbed);
  await bench.opened(RedBagTip.getMe());
  expect(RedBagTip.getMe().view.labNum.text).toBe('6/8');
  bench.notice('6.1', { btType: 0 });
  expect(view.listGet.array).toEqual([]);
});

test.each([
  ['none left today', 3, 5, ['今日发放红包次数已满，请明天再来'], 0],
  ['more sent than allowed', 3, 9, ['今日发放红包次数已满，请明天再来'], 0],
  ['a full list, before anything else', 200, 5, [], 1],
  ['a list that is too full', 201, 0, [], 1],
])('nothing is bought: %s', async (_name, size, sent, messages, questions) => {
  bench.play('rich');
  await bench.open(window);
  message.mockClear();
  bench.notice('6.121', { infos: [{ redpackindex: 1, delivertimes: sent }] });
  bench.notice('6.120', { infos: [], clanredpackcursize: size });
  bench.tap(window.view.btnRedBag);
  expect(buy).not.toHaveBeenCalled();
  expect(message.mock.calls.flat()).toEqual(messages);
  expect(ask).toHaveBeenCalledTimes(questions);
});

test('names are never markup, and a bag of an unknown kind can be seen', async () => {
  bench.play('rich');
  await bench.open(window);
  const strange = { i64onlyid: 1, redpackindex: 99, delivername: '<b>甲</b>' };
  bench.notice('6.120', {
    infos: [strange, { ...strange, i64onlyid: 2, grabinfo: '1709712000,5,7,<i>' }],
  });
  const [cell] = window.view.listGet.cells;
  expect(cell!.controls.labSender.innerHTML).toContain('&lt;b&gt;甲&lt;/b&gt;');
  const tip = RedBagTip.getMe();
  tip.open({ ...window.view.listGet.array![1]!, endtime: 9e9 } as Parameters<typeof tip.open>[0]);
  await bench.opened(tip);
  expect([tip.view.labNum.text, tip.view.labDesc.text]).toEqual(['0/1', '']);
  tip.closeMe();
});

test('a bag that has expired closes its window', async () => {
  bench.play('rich');
  const tip = RedBagTip.getMe();
  const [bag] = window.view.listGet.array!;
  tip.open({ ...(bag as Parameters<typeof tip.open>[0]), endtime: 1 });
  await bench.until(() => tip.view !== null);
  bench.run(300);
  expect(tip.isOpen).toBe(false);
});
