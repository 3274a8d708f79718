/*
 * Checks that one button can be handed to sellForMoney again and again, and that a tap buys only
 * the goods it was given last. Two rows of the recharge table serve as goods, and a spy stands in
 * for the purchase.
 */
import { expect, test, vi } from 'vitest';
import { makeNode, stage } from '#engine';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { pushButton } from '#src/gamePlay/ui/kit/frames';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { readRows } from '#tools/tables/readRows';
import { ReChargeTpl } from './ReChargeTpl';
import { EconomySrv } from './shared/EconomySrv';
import { sellForMoney } from './shared/sellForMoney';

const bench = new ScreenBench();
TplBase.registerTpl(TplType.RECHARGE, ReChargeTpl);
const [first, second] = readRows(TplType.RECHARGE);
fillTable(TplType.RECHARGE, first!, second!);
/**
 * The spy also takes away the pause of gotoPrepay, so a tap that wrongly buys is counted and not
 * swallowed by it.
 */
const buy = vi.spyOn(EconomySrv, 'gotoPrepay').mockReturnValue(true);

test('a button sells what it was given last, until that is sold out', () => {
  const button = stage.addChild(makeNode(pushButton('', 'orange', { x: 300, y: 300 })));
  const [one, other] = [first, second].map((row) => Number(row!['编号|id']));
  sellForMoney(button, one!);
  sellForMoney(button, other!);
  expect(button.label).toBe(second!.名称);
  bench.tap(button);
  sellForMoney(button, other!, { soldOut: '已售罄' });
  expect(button.label).toBe('已售罄');
  bench.tap(button);
  sellForMoney(button, 999_999);
  bench.tap(button);
  // Of the three taps only the first buys; sold-out and unknown goods add no call.
  expect(buy.mock.calls).toMatchObject([[{ id: other }]]);
  button.removeSelf();
});
