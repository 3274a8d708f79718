/*
 * Runs the real `OthersManager` on a bench and checks what it passes on: server messages enter
 * through `bench.notice`, calls inside the client through `bench.call`. Results show up in spies,
 * labels, the panel of got items or the `told` list, which a small item screen fills. The manager
 * and the filled tables serve all tests, while the player's data and `told` start anew before each
 * one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clipboard, Label, Sprite } from '#engine';
import type { CallName } from '#src/game/bry/render/CallBodies';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { TplRecords } from '#src/game/resource/pattern/resource/templates/TplRecords';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../SysRef';
import { ItemCmd } from '../item/ItemCmd';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { ManagerBase } from '../ManagerBase';
import { ClipBoard } from './ClipBoard';
import { OthersManager } from './OthersManager';

const day = 86_400_000;
const [worn, inBag] = [1, 3];

/** What the item screens are told. */
const told: unknown[] = [];

/**
 * Listens for the three calls that the item screens get, and tags each so that a test can tell
 * which one arrived. Of a wealth change only the type is kept.
 */
class ItemScreen extends ManagerBase {
  override initManager(): void {
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, (change) => told.push(['bag', change]));
    this.onCall('itemCmdUpdateEquipItem', (change) => told.push(['equip', change]));
    this.onCall('itemCmdUpdateBagWealth', ({ type }) => told.push(['wealth', type]));
  }
}

fillItems({ 1: {}, 2: {} });
// Pairs of privilege type and amount: type 7 gives 2, type 3 gives 4, and other types are absent.
fillTable(TplType.VIP_CONFIG, { vip等级: 3, 特权枚举: '7_2|3_4' });

fillTable(TplType.ACHIEVEMENT, { 索引: 9, 完成次数: 30, 奖励: '1_5' });
fillTable(TplType.SELECT_BOX, { 宝箱ID: 9, 道具奖励: '1_5|2_5' });

const bench = new ScreenBench({ othersManager: OthersManager, bagManager: ItemScreen });
const others = SysRef.othersManager;
let data: Data;

beforeEach(() => {
  data = bench.logIn();
  // Emptied in place, since the listeners of the item screen keep pushing to this same array.
  told.length = 0;
});

test('the result of a request reaches its handlers and the player', () => {
  // The key joins `maincmd`, `subcmd` and `code` of the request below. The first three places take
  // `parm1` to `parm3`, but the fourth takes `thestr`, not `parm4`.
  fillTable(TplType.OPER_TIP, { 消息号: '4.18.2', desc: '[1]、[2]、[3]：[4]' });
  const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
  const handler = vi.fn();
  SendMsgTools.addOperMsgHandler('4.18', handler);
  const numbers = { parm1: 1, parm2: 2, parm3: 3, parm4: 4, parm5: 5 };
  // As a replacement string in JavaScript, `$&` means the matched text and would leave `[4]` in
  // the message; the server's text has to come through literally.
  const request = { maincmd: 4, subcmd: 18, code: 2, thestr: '$&', deleteitems: [7], erritems: [] };
  bench.notice('2.6', { ...request, ...numbers });
  expect(handler.mock.calls[0]).toMatchObject(['4.18', 2, { nParam5: 5, operItems: [7] }]);
  expect(message).toHaveBeenCalledWith('1、2、3：$&');
  message.mockRestore();
});

test('got items are shown, without those that the tables lack', async () => {
  const infos = [1, 99, 2].map((itemid) => ({ itemid, itemcount: 4 }));
  bench.notice('28.43', { infos });
  const panel = ItemGetPanel.getMe();
  await bench.until(() => panel.isOpen);
  bench.run(500);
  const shown = panel.view.listRwd.array;
  // Matching an array also compares its length, so this proves that item 99, which has no row, was
  // left out and not just moved.
  expect(shown).toMatchObject([{ dwBaseId: 1, dwCount: 4 }, { dwBaseId: 2 }]);
  panel.closeMe();
});

const item = { dwBaseId: 1, baseInfo: {} };
// Position 3 leads to a bag call and position 1 to an equipment call. Bag calls carry a `tplID`,
// which is -1 when the whole bag is filled anew. An added item without a row, such as 99, must
// cause no call.
test.each<[CallName, object | undefined, unknown[]]>([
  ['propsInitBack', { btPosition: inBag }, ['bag', { type: 'itemCmdSubInit', tplID: -1 }]],
  ['propsInitBack', { btPosition: worn }, ['equip', { type: 'itemCmdSubInit' }]],
  ['uiInitEquipment', undefined, ['equip', { type: 'itemCmdSubInit' }]],
  [
    'propsAddBack',
    { btPosition: inBag, item },
    ['bag', { type: 'itemCmdSubAddOrUpdate', tplID: 1, opItem: item }],
  ],
  [
    'propsAddBack',
    { btPosition: worn, item },
    ['equip', { type: 'itemCmdSubAddOrUpdate', opItem: item }],
  ],
  ['propsAddBack', { btPosition: inBag, item: { dwBaseId: 99 } }, []],
  [
    'propsDeleteBack',
    { dwPos: inBag, dwBaseId: 1, item },
    ['bag', { type: 'itemCmdSubDelete', tplID: 1, opItem: item }],
  ],
  ['uiEquipItem', { item }, ['equip', { type: 'itemCmdSubTakeOn', opItem: item }]],
  ['uiTakeOffItem', { item }, ['equip', { type: 'itemCmdSubTakeOff', opItem: item }]],
  ['updateBagWealth', { type: 3 }, ['wealth', 3]],
  ['masterBaseAttriChange', {}, ['wealth', 0]],
])('%s becomes a call for the item screens', (name, body, expected) => {
  bench.call(name, body);
  // Wrapping the expected call in a list demands exactly one call; an empty expectation means none
  // at all.
  expect(told).toEqual(expected.length ? [expected] : []);
});

test('labels and callbacks follow the currencies that they are bound to', () => {
  const label = new Label();
  const amounts: unknown[] = [];
  const heard = (amount?: number) => amounts.push(amount);
  data.wealth.sv(WealthType.GOLD, 120_000);
  others.bindWealth(WealthType.GOLD, label);
  others.bindWealth(WealthType.GOLD, label, null, heard);
  others.bindWealth(WealthType.GOLD, null, new Sprite(), heard);
  others.bindWealth(WealthType.GOLD, null, null, heard);
  // 120,000 is shortened to 12 units of ten thousand. Three bindings pass the callback, yet it
  // runs only twice, and without an amount at this point.
  expect([label.text, amounts]).toEqual(['12万', [undefined, undefined]]);
  data.wealth.sv(WealthType.GOLD, 7);
  // News of another currency must not refresh the gold label, although the gold amount has already
  // changed. Only the call for gold itself brings the 7 to the label and the callbacks.
  bench.call('updateBagWealth', { type: WealthType.YB });
  expect(label.text).toBe('12万');
  bench.call('updateBagWealth', { type: WealthType.GOLD });
  expect([label.text, amounts.slice(2)]).toEqual(['7', [7, 7]]);
});

// Day 0 counts as day 1, so both end at the first midnight after the opening.
test.each([
  [0, 1],
  [1, 1],
  [2, 2],
  [216, 216],
  [217, 217],
  [433, 433],
])('day %i of the server ends %i days after its first midnight', (number, days) => {
  const opened = new Date(2026, 0, 5, 13, 30);
  data.openSrvSec = opened.getTime() / 1000;
  data.srvSysSec = data.openSrvSec;
  // `Date` carries surplus days into later months: for 216 days, January 221 becomes August 9. For
  // day 1 the time left from 13:30 is 10.5 hours.
  const end = new Date(2026, 0, 5 + days);
  expect(others.getLeftTime(number)).toBe(end.getTime() - opened.getTime());
  // Twice the number of days later the end has passed; the result turns negative and is not cut
  // off at zero.
  data.srvSysSec += (2 * days * day) / 1000;
  expect(others.getLeftTime(number)).toBeLessThan(0);
});

test('small answers', () => {
  // The result lies strictly above the value, so 200 gives 300. The step grows at the limits
  // themselves: 10,000 already uses 1000, and 100,000 uses 10,000.
  expect([99, 200, 250, 10_000, 100_000].map((value) => others.getInte(value))).toEqual([
    100, 300, 300, 11_000, 110_000,
  ]);
  data.PlatForm = { platform: 'p', zoneid: 3 };
  // A dot marks a name that already carries its server, so it is returned unchanged.
  expect(['李白', 's1.李白'].map((name) => others.getPlatformName(name))).toEqual([
    'p3.李白',
    's1.李白',
  ]);
  const chances = () => [3, 7, 8].map((type) => others.getVIPTimeByType(type));
  // Without a VIP row each chance is 0, just as type 8 still is once the row is set.
  expect(chances()).toEqual([0, 0, 0]);
  data.sv('vipTpl', TplTable.getTbl(TplType.VIP_CONFIG).getTplInfo(3));
  expect(chances()).toEqual([4, 2, 0]);
});

test.each([
  [true, '已复制'],
  [false, '浏览器无法适配，复制失败'],
])('copying a text: %s', async (copied, expected) => {
  // The outcome arrives as a resolved boolean, so a refused copy is told by `false` and not by an
  // exception.
  vi.spyOn(clipboard, 'write').mockResolvedValue(copied);
  const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
  await ClipBoard.getMe().copy('10001');
  expect(message.mock.calls).toEqual([[expected]]);
  message.mockRestore();
});

// The decoders that turn the Chinese column names into these fields are registered by
// `OthersManager` when it starts; the reward strings stay undivided.
test.each<[keyof TplRecords, object]>([
  [TplType.ACHIEVEMENT, { index: 9, cnt4Cpl: 30, rwd: '1_5' }],
  [TplType.SELECT_BOX, { id: 9, items: '1_5|2_5' }],
])('%s has typed rows', (table, row) => {
  expect(TplTable.getTbl(table).getTplInfo(9)).toMatchObject(row);
});
