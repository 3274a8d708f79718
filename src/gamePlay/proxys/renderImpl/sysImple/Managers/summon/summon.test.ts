import { expect, test, vi } from 'vitest';
import boxes from '#sandbox/features/boxes';
import summons from '#sandbox/features/summons';
import { countOf, takeItems } from '#sandbox/players/bags';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../SysRef';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { CardAniPanel } from './CardAniPanel';
import { SummonManager } from './SummonManager';
import { SummonRetPanel } from './SummonRetPanel';
import { SummonTipPanel } from './SummonTipPanel';
import { SummonType } from './SummonType';
import { countTypeOf } from './shared/SummonAgainInfo';

const managers = { funcopenManager: FuncOpenManager, summonManager: SummonManager };
const bench = new FeatureBench(managers, [boxes, summons]);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

const advanced = 3;
const tokens = 204003;

async function openSummon(account: string) {
  const guest = bench.play(account);
  SysRef.summonManager!.openByIndex(advanced);
  await bench.opened(SysRef.summonManager!);
  bench.sent.length = 0;
  return { guest, summon: SysRef.summonManager!, view: SysRef.summonManager!.view };
}

/** Goes on until everything lies open; whoever steps out is looked at. */
async function watch(): Promise<string[]> {
  const show = CardAniPanel.getMe();
  await bench.opened(show);
  const rare: string[] = [];
  for (let time = 0; time < 40_000 && !show.view.btnAgain.visible; time += 100) {
    bench.run(100);
    if (!show.view.boxSuper.visible) continue;
    rare.push(show.view.labSuperName.text);
    bench.tap(show.view.btnConfirm);
  }
  return rare;
}

test('two quick taps draw once; the cards are turned, and rare heroes step out', async () => {
  const { guest, view } = await openSummon('rich');
  bench.tap(view.btn10);
  bench.tap(view.btn10);
  expect(bench.sent).toEqual([{ code: '3.62', body: { choukatype: advanced, counttype: 1 } }]);
  bench.exchange();
  expect((await watch()).length).toBeGreaterThan(0);
  const { btnSure } = CardAniPanel.getMe().view;
  expect([btnSure.label, countOf(guest.player, tokens)]).toEqual(['再抽十次', 989]);
  bench.tap(btnSure);
  expect(bench.sent).toMatchObject([{ body: { counttype: 1 } }]);
  bench.loseLine();
  CardAniPanel.getMe().closeMe();
});

test('all cards can be turned at any moment, also while a rare one turns', async () => {
  await openSummon('t1');
  const show = CardAniPanel.getMe();
  const heroes = [110104, 110305, 110104, 110305];
  for (let moment = 0; moment < 6000; moment += 170) {
    show.showPanel({ errItems: heroes, operItems: heroes.map(() => 1) });
    await bench.opened(show);
    bench.run(moment);
    if (!show.view.boxSuper.visible && show.view.btnSure.visible) bench.tap(show.view.btnSure);
    await watch();
    bench.run(2000);
    expect([moment, show.view.btnAgain.visible, show.view.boxSuper.visible]).toEqual([
      moment,
      true,
      false,
    ]);
    show.closeMe();
  }
});

test('an answer that is lost with the connection does not end all summons', async () => {
  const { view } = await openSummon('rich-2');
  bench.tap(view.btn1);
  bench.loseLine();
  bench.tap(view.btn1);
  expect(bench.sent).toHaveLength(2);
  bench.loseLine();
});

test('money takes the place of tokens only after a question', async () => {
  const { guest, view } = await openSummon('rich-3');
  takeItems(guest.player, tokens, 995);
  bench.hearServer();
  bench.tap(view.btn10);
  const question = SummonTipPanel.getMe();
  await bench.opened(question);
  expect([bench.sent, question.view.labPrice.text]).toEqual([[], '2700召唤10次']);
  bench.tap(question.view.btnSure);
  expect(bench.sent).toMatchObject([{ body: { choukatype: advanced, counttype: 1 } }]);
  bench.loseLine();
});

test('whoever skips the cards gets everything in a list, fragments with their counts', async () => {
  await openSummon('t1');
  const result = { errItems: [110403, 301202, 999], operItems: [1, 5, 1], nParam1: 2 };
  CardAniPanel.getMe().showPanel(result, true);
  const list = SummonRetPanel.getMe();
  await bench.opened(list);
  bench.run(1000);
  const cells = list.view.listCard.array!;
  expect(cells).toMatchObject([{ dwBaseId: 110403 }, { dwBaseId: 301202, dwCount: 5 }]);
  list.closeMe();
  expect(CardAniPanel.getMe().isOpen).toBe(false);
});

test('a rare hero of a wish steps out; nothing else is drawn again from there', async () => {
  await openSummon('t5');
  const show = CardAniPanel.getMe();
  const grant = (id: number) => {
    const param = { errItems: [id], operItems: [1], nParam1: SummonType.WISH_FIRE };
    SendMsgTools.msgByOper('3.63', 0, param);
  };
  grant(110104);
  expect(show.isOpen).toBe(false);
  grant(110305);
  await bench.opened(show);
  bench.tap(show.view.btnConfirm);
  const list = SummonRetPanel.getMe();
  await bench.opened(list);
  expect([list.view.listCard.array!.length, list.view.btnAgain.visible]).toEqual([1, false]);
  list.closeMe();
});

test('an event is drawn from again at its own price', async () => {
  const { summon } = await openSummon('rich-4');
  const event = { ...summon.rowOf(SummonType.CARD_TABLE)!, itemCost: '0', srcCost: '2_77' };
  summon.draw(event, 0);
  bench.loseLine();
  summon.drawAgain();
  expect(summon.againInfo).toMatchObject({ type: SummonType.CARD_TABLE, price: 77 });
  bench.loseLine();
});

test('without tokens and money nothing is asked for', async () => {
  const { view } = await openSummon('t4');
  message.mockClear();
  bench.tap(view.btn10);
  expect([bench.sent, message.mock.calls.flat()]).toEqual([[], ['道具资源都不足']]);
});

test.each([
  [{ type: 3, cnt: 10, countType: 0 }, 0],
  [{ type: 3, cnt: 1, countType: 1 }, 1],
  [{ type: 29, cnt: 1 }, 0],
  [{ type: 29, cnt: 10 }, 1],
  [{ type: 1, cnt: 0, price: 100 }, 0],
  [{ type: 1, cnt: 0, price: 1000 }, 1],
])('%j is repeated as it was', (info, countType) => {
  expect(countTypeOf(info)).toBe(countType);
});
