/*
 * Runs the level popup, the guides behind it and the assistant's panel on one shared bench. The
 * tests build on each other: only the first logs in, and the popup is the same object throughout.
 * Guide starts are replaced by a spy, so they are recorded and not carried out.
 */
import { expect, test, vi } from 'vitest';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../SysRef';
import { FuncOpenManager } from '../funcOpen/FuncOpenManager';
import { OthersManager } from '../Others/OthersManager';
import { BeautySpeakPanel } from './BeautySpeakPanel';
import { GuideManager } from './GuideManager';
import { LevChange } from './LevChange';
import { LittleFairy } from './LittleFairy';

fillItems({ 501: {}, 502: {} });
// Level 5 has no row, only 3 and 6 start a guide, and level 4 names one feature that exists and
// one that does not.
fillTable(
  TplType.EXP,
  ...[1, 2, 3, 4, 6, 7].map((level) => ({
    索引: level,
    等级: level,
    功能预告: level === 4 ? '9|99' : '0',
    触发引导id: level % 3 === 0 ? level : 0,
    升级奖励: level === 3 ? '502_1|501_10' : '501_5',
  })),
);
fillTable(TplType.FUN_OPEN, {
  '功能ID|FuncID': 9,
  '功能名称|Functionname': '商城',
  功能简述: '买卖公道',
  '开启等级|dwOpenLevel': 4,
  预览图片: 'bag',
});

const bench = new ScreenBench({
  othersManager: OthersManager,
  funcopenManager: FuncOpenManager,
  guideManager: GuideManager,
});

test('a new level shows the rewards of all levels passed, and what opens', async () => {
  bench.logIn();
  const popup = LevChange.getMe();
  const open = vi.spyOn(popup, 'openMe');
  const guide = vi.spyOn(SysRef.guideManager, 'pushGuide').mockReturnValue();
  // Neither report may open the popup: the first is no rise, and the second ends at the level
  // without a row.
  bench.call('playerLevelChange', { oldLv: 3, curLv: 2 });
  bench.call('playerLevelChange', { oldLv: 4, curLv: 5 });
  bench.run(1000);
  expect(open).not.toHaveBeenCalled();
  // Both reports arrive before the popup opens, so they are shown as one rise from 1 to 4.
  bench.call('playerLevelChange', { oldLv: 1, curLv: 3 });
  bench.call('playerLevelChange', { oldLv: 3, curLv: 4 });
  await bench.opened(popup);
  const { listRwd, listFunc, imgBG } = popup.view;
  // Item 501 adds up over levels 2, 3 and 4 as 5 + 10 + 5 = 20. It leads the list because level 2
  // already brings it.
  expect(listRwd.array).toMatchObject([
    { dwBaseId: 501, dwCount: 20 },
    { dwBaseId: 502, dwCount: 1 },
  ]);
  // Feature 99 is missing from the table and leaves no entry.
  expect(listFunc.array).toMatchObject([{ labFun: '商城', labCon: '4级开启' }]);
  bench.tapAt(imgBG);
  expect(popup.isOpen).toBe(false);
  bench.run(1000);
  // The guide belongs to level 3, which was only passed on the way to 4, so the guides need both
  // ends of the rise.
  expect(guide.mock.calls).toEqual([[3]]);
  // The server may tell of a level in two ways.
  bench.call('masterLevelChange', { dwLevel: 3, oldLev: 2 });
  bench.call('playerLevelChange', { oldLv: 2, curLv: 3 });
  await bench.until(() => popup.isOpen);
  popup.closeMe();
  bench.run(1000);
  // Reaching level 3 once more opens the popup again but adds no second start of its guide.
  expect(guide).toHaveBeenCalledTimes(1);
});

test('a level that comes while the last one is shown leaves that its guide', async () => {
  const popup = LevChange.getMe();
  const guide = vi.spyOn(SysRef.guideManager, 'pushGuide').mockReturnValue();
  // A spy still in place from the test before would be handed back with its old calls, which would
  // spoil the count below.
  guide.mockClear();
  bench.call('playerLevelChange', { oldLv: 5, curLv: 6 });
  await bench.until(() => popup.isOpen);
  // Comes while 5 to 6 is on the screen, so it has to wait until that is closed.
  bench.call('playerLevelChange', { oldLv: 6, curLv: 7 });
  popup.closeMe();
  await bench.until(() => popup.isOpen);
  // The start is 6 and not 5, because the first rise was no longer pending when the second came.
  expect([popup.view.labOldLev.text, popup.view.labCurLev.text]).toEqual(['6', '7']);
  bench.run(500);
  popup.closeMe();
  bench.run(1000);
  // Level 7 has no guide. Had its rise replaced the shown levels too early, closing would have led
  // to 7 and lost guide 6.
  expect(guide.mock.calls).toEqual([[6]]);
});

test('what the last battle has brought does not float over a new level', async () => {
  const popup = LevChange.getMe();
  vi.spyOn(SysRef.guideManager, 'pushGuide').mockReturnValue();
  bench.run(1500);
  bench.call('playerLevelChange', { oldLv: 6, curLv: 7 });
  // Sent after the level report but before the popup is open, so the message still floats at first
  // and goes when the popup opens.
  SendMsgTools.messageWealth(3, 120);
  const floating = BRYRender.myAlert.childAt(0)!;
  expect(floating.numChildren).toBe(1);
  await bench.until(() => popup.isOpen);
  expect(floating.numChildren).toBe(0);
  popup.closeMe();
  bench.run(1000);
});

test('the assistant keeps what she said before, the newest on top', async () => {
  const panel = BeautySpeakPanel.getMe();
  const fairy = LittleFairy.getMe();
  for (const words of ['一', '二', '三']) fairy.fly2CenterNSpeak(words, '', '');
  await bench.opened(panel);
  const { labCurWords, boxPastWords } = panel.view;
  expect(labCurWords.innerHTML).toBe('三');
  // Past words are stacked with the newest first: the second speech lies at 0, and the first
  // starts 10 below its end.
  const [second, first] = boxPastWords.children;
  expect([second!.y, first!.y]).toEqual([0, second!.height + 10]);
  panel.clearWords();
  expect(boxPastWords.numChildren).toBe(0);
});
