/*
 * Drives the floating messages through a bench screen and reads the result back from the sprites
 * of the alert layer. Two small tables supply the item rows and the tip texts, keyed by request
 * and result such as `4.18.5`. The tests share one screen, so time is run on before each of them
 * until old messages have faded.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Label, RichLabel, type Sprite } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ChatManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/ChatManager';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { type OperParam, SendMsgTools } from './SendMsgTools';
import { StrTools } from './StrTools';

const bench = new ScreenBench({ chatManager: ChatManager });
fillTable(
  TplType.ITEM,
  { 物品编号: 7, 物品名称_su8: '肉包', 道具品质: 2, 是否系统提示获得: 1 },
  { 物品编号: 8, 物品名称_su8: '白米饭', 道具品质: 0, 是否系统提示获得: 0 },
);
fillTable(
  TplType.OPER_TIP,
  { 消息号: '4.18.5', 提示文字: '[4]买了[5]', 提示位置: 0 },
  { 消息号: '4.18.0', 提示文字: '[4]购买成功，还可买[1]/[1]次', 提示位置: 0 },
  { 消息号: '4.18.1', 提示文字: '0', 提示位置: 0 },
  { 消息号: '4.18.2', 提示文字: '', 提示位置: 0 },
  { 消息号: '4.18.4', 提示文字: '[5][6]满了', 提示位置: 0 },
);

/** The messages on the screen, the newest first, with their heights. */
function messages(): Sprite[] {
  // The column may not exist before the first message, which then counts as no messages. Newer
  // ones stand lower, so a falling y gives the newest first.
  const column = BRYRender.myAlert.childAt(0);
  return [...(column?.children ?? [])].sort((a, b) => b.y - a.y);
}

function textOf(message: Sprite): string {
  // A message holds either a rich label, whose parts are joined, or a plain one.
  const rich = message.childOf(RichLabel);
  if (!rich) return message.childOf(Label)!.text;
  return rich.elements.map((part) => (part as Label).text).join('');
}

function shown(): string[] {
  return messages().map(textOf);
}

beforeEach(() => {
  // Longer than the life of a message, so each test starts with an empty column.
  bench.run(1500);
});

test('new messages push the old ones up, fade after a second and are used again', () => {
  SendMsgTools.message('一');
  SendMsgTools.message('二', '#ffffff');
  const [newest, old] = messages();
  expect(shown()).toEqual(['二', '一']);
  expect([newest!.y, old!.y]).toEqual([0, -73]);
  bench.run(50);
  expect(newest!.scaleX).toBeCloseTo(1.2);
  // At this point the message has been up for 1225 ms and is halfway through its fade.
  bench.run(1000 + 175);
  expect(newest!.scaleX).toBe(1);
  expect(newest!.alpha).toBeCloseTo(0.5, 1);
  bench.run(185);
  expect(shown()).toEqual([]);
  SendMsgTools.message('三');
  // The sprite comes from one of the two faded messages, so its alpha must have been set back to
  // 1.
  expect([newest, old]).toContain(messages()[0]);
  expect(messages()[0]!.alpha).toBe(1);
});

test('a text that is wider than the screen becomes smaller; the next one does not', () => {
  const sizeOf = (text: string) => {
    SendMsgTools.message(text);
    const label = messages()[0]!.childOf(Label)!;
    // The label keeps its own width and is scaled, so the width on the screen is the product of
    // both.
    const shownWidth = label.width * label.scaleX;
    bench.run(1500);
    return [shownWidth, label.scaleX];
  };
  expect(sizeOf('长'.repeat(60))[0]).toBeCloseTo(670);
  // A label that is used again must not keep the scale of the long text before it.
  expect(sizeOf('短')[1]).toBe(1);
});

// Turning the tip off silences a gain but not a loss. A change of 0 and the value 7 show nothing,
// and the minus sign is replaced by the word for spending.
test.each<[number, number, boolean?, string?]>([
  [3, 120, true, '获得  金币120'],
  [3, -50, false, '消耗  金币50'],
  [3, 50, false],
  [3, 0],
  [7, 50],
  [-1, -2, true, '消耗  PK值2'],
])('of the value %i a change by %i (told: %s) shows "%s"', (type, change, tip, text) => {
  SendMsgTools.messageWealth(type, change, tip);
  expect(shown()).toEqual(text ? [text] : []);
});

test('a window that lists the gains takes them away, and nothing else', () => {
  SendMsgTools.messageWealth(3, 120);
  SendMsgTools.message('已解锁下一章');
  SendMsgTools.messageWealth(5, -50);
  SendMsgTools.messageItem({ dwBaseId: 7 });
  SendMsgTools.dropGains();
  // The gain of 120 and the item are gone; the loss and the plain message stay, newest first.
  expect(shown()).toEqual(['消耗  元宝50', '已解锁下一章']);
});

test('items tell their names and counts, if their rows want it', () => {
  const item: ItemRecord = { dwBaseId: 7 };
  SendMsgTools.messageItem(item);
  SendMsgTools.messageItem({ dwBaseId: 8, dwCount: 3 });
  // The item of row 8 is silent because its row turns the tip off. A missing count is read as 1
  // and also written into the record that was passed in.
  expect([shown(), item.dwCount]).toEqual([['获得肉包*1'], 1]);
  // An item without a row in the table must not break the caller.
  expect(() => SendMsgTools.messageItem({ dwBaseId: 9 })).not.toThrow();
});

test('attributes stand in one line', () => {
  SendMsgTools.messageAttrs([
    { type: 2, value: 99.5 },
    { type: 12, value: 1234 },
  ]);
  // The first value is rounded, 99.5 to 100, while the second is in hundredths of a percent, 1234
  // to 12.34%.
  expect(shown()).toEqual(['攻击+100  暴击+12.34%']);
});

// A parameter fills the first place of its mark, so the second `[1]` stays. Inserted text is taken
// literally: neither `$&` nor a `[5]` inside a name is replaced. With a parameter object, a mark
// without a value becomes empty; without the object, the marks stay. Texts of `0` or nothing are
// silent, and a result without a row gets the general message even when quiet.
test.each<[number, OperParam | undefined, boolean, string[]]>([
  [0, { nParam1: 5, szParam4: '$&张三' }, false, ['$&张三购买成功，还可买5/[1]次']],
  [5, { szParam4: '李[5]四', szParam5: '刀' }, false, ['李[5]四买了刀']],
  [0, undefined, false, ['[4]购买成功，还可买[1]/[1]次']],
  [0, undefined, true, []],
  [1, {}, false, []],
  [2, {}, false, []],
  [3, {}, true, ['操作返回：id->4.18 结果->3']],
  [4, { szParam6: '背包' }, false, ['背包满了']],
])('result %i with %j', (result, param, quiet, texts) => {
  SendMsgTools.msgByOper('4.18', result, param, quiet);
  expect(shown()).toEqual(texts);
});

test('parts of random names that hold a banned word float up', () => {
  ResourceStored.bannedWords = ['AB'];
  const part = (id: number, text: string) => ({ id, 字库标志: 1, 字库内容_su8: text });
  fillTable(TplType.ROLE_NAME, part(1, 'xABy'), part(2, '青'));
  StrTools.showBanWords();
  // Emptied before the check, so a failing expectation does not leave the word banned for later
  // tests.
  ResourceStored.bannedWords = [];
  expect(shown()).toEqual(['xABy']);
});

test('the handlers of a request hear of every result, each once, before the player', () => {
  // The check inside the handler proves the order: the screen is still empty when it runs. It
  // holds for the second call too, since result 1 has the text `0` and shows nothing.
  const handler = vi.fn(() => expect(shown()).toEqual([]));
  const other = vi.fn();
  // `handler` is added twice but must be called once per result.
  for (const one of [handler, other, handler]) SendMsgTools.addOperMsgHandler('4.18', one);
  SendMsgTools.addOperMsgHandler('4.17', other);
  const param = { nParam1: 1 };
  SendMsgTools.msgByOper('4.18', 1, param);
  SendMsgTools.msgByOper('4.18', 3);
  expect(handler.mock.calls).toEqual([
    ['4.18', 1, param],
    ['4.18', 3, undefined],
  ]);
  // `other` also listens to `4.17`, yet just the two results of `4.18` reach it.
  expect(other).toHaveBeenCalledTimes(2);
});

test('a flood of messages keeps the newest that the screen has room for', () => {
  for (let i = 1; i <= 500; i++) SendMsgTools.message(`第${i}条`);
  const column = BRYRender.myAlert.children.at(-1)!;
  // All 500 arrive without any time passing, so the limit has to be kept while adding and cannot
  // rely on fading.
  expect(column.numChildren).toBe(12);
});
