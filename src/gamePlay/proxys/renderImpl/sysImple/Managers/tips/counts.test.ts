import { beforeEach, describe, expect, test, vi } from 'vitest';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { ItemBatchUsePanel } from '../item/ItemBatchUsePanel';
import { itemOf } from '../item/itemOf';
import { CardSoulResolveTip } from '../jewel/CardSoulResolveTip';
import { OthersManager } from '../Others/OthersManager';

const [pill, box, soul] = [1, 2, 3];

fillItems({
  [pill]: { 使用按钮显示文字: '服用' },
  [box]: { 使用按钮显示文字: '打开', 每次批量使用数量: 10 },
  [soul]: { 是否可熔炼: 1, 熔炼获得资源: '16_20', 熔炼获得物品: '1_2' },
  701018: {},
});
fillTable(TplType.COIN, { ID: 16, 资源说明: '英魂', 对应物品: 701018, VCT: 22 });

const bench = new ScreenBench({ othersManager: OthersManager });
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
let data: Data;

beforeEach(() => {
  data = bench.logIn();
  message.mockClear();
});

const stack = (id: number, dwCount: number) => ({ ...itemOf(id, dwCount), i64Id: 9 });

/** Types a text in the place of what stands there. */
function type(panel: ItemBatchUsePanel | CardSoulResolveTip, text: string): string {
  const { inputCnt } = panel.view;
  inputCnt.text = text;
  inputCnt.event('input');
  return inputCnt.text;
}

describe('using many', () => {
  const panel = ItemBatchUsePanel.getMe();

  async function open(id: number, count: number): Promise<void> {
    panel.batchUse(stack(id, count));
    await bench.opened(panel);
  }

  test.each([
    ['0', '1/20'],
    ['', '1/20'],
    ['999', '20/20'],
    ['7', '7/20'],
  ])('"%s" typed for a stack of 20', async (text, shown) => {
    await open(pill, 20);
    expect(panel.view.inputCnt.text).toBe('1/20');
    expect(type(panel, text)).toBe(shown);
  });

  test('buttons and thumb stay within what one request can use', async () => {
    await open(box, 50);
    const { btnAdd10, btnAdd1, btnReduce10, btnReduce1, sliderNum, inputCnt } = panel.view;
    const shown = [btnAdd10, btnAdd1, btnReduce1, btnReduce10, btnReduce1].map((button) => {
      bench.tap(button);
      return inputCnt.text;
    });
    expect(shown).toEqual(['10/50', '10/50', '9/50', '1/50', '1/50']);
    sliderNum.value = 50;
    expect([inputCnt.text, sliderNum.value]).toEqual(['10/50', 10]);
  });

  test.each([
    [box, 3, 3, false],
    [box, 2, 3, true],
    [pill, 3, 0, true],
  ])('item %i, %i of them with %i free cells', async (id, count, free, sent) => {
    data.bag.sv('maxGrid', 60);
    data.bag.sv('usedGrid', 60 - free);
    await open(id, 20);
    type(panel, String(count));
    bench.tap(panel.view.btnUse);
    const request = { code: '3.26x', body: { nItemID: 9, nItemNum: count } };
    expect([bench.sent, message.mock.calls, panel.isOpen]).toEqual([
      sent ? [request] : [],
      sent ? [] : [['背包空间不足']],
      false,
    ]);
  });
});

test('melting shows what comes of the chosen number', async () => {
  const tip = CardSoulResolveTip.getMe();
  tip.open(stack(soul, 7));
  await bench.opened(tip);
  const { listRes, btnAdd, btnReduce, btnResolve } = tip.view;
  const products = () => (listRes.array as { dwCount: number }[]).map(({ dwCount }) => dwCount);
  expect([tip.view.inputCnt.text, products()]).toEqual(['7/7', [140, 14]]);
  bench.tap(btnAdd);
  expect([type(tip, '0'), type(tip, '8')]).toEqual(['7/7', '7/7']);
  bench.tap(btnReduce);
  expect(products()).toEqual([120, 12]);
  bench.tap(btnResolve);
  expect(bench.sent).toMatchObject([{ code: '3.30', body: { itemid: soul, delnum: 6 } }]);
});
