import { beforeEach, describe, expect, test, vi } from 'vitest';
import gemDungeon from '#sandbox/features/gemDungeon';
import { fights, settleFight } from '#sandbox/players/fights';
import type { Guest } from '#sandbox/testing/Guest';
import { HeroBench } from '#tests/HeroBench';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { RiftManager } from '../../rift/RiftManager';
import { GemInfoType } from '../GemInfoType';
import { GemChapterPanel } from './GemChapterPanel';
import { GemFormat } from './GemFormat';
import { GemInsField } from './GemInsField';
import { GemInsManager } from './GemInsManager';
import { GemProgress } from './GemProgress';
import { meetsCondition } from './meetsCondition';
import { StarRwdPanel } from './StarRwdPanel';

const bench = new HeroBench(
  { riftManager: RiftManager, gemInsManager: GemInsManager, gemInsField: GemInsField },
  [gemDungeon],
);

let guest: Guest;

beforeEach(async () => {
  guest = bench.play('rich');
  await bench.open(SysRef.gemInsManager);
});

const view = () => SysRef.gemInsManager.view;
const stages = () =>
  view().listStage.array!.map((row) => row && `${row.stage.chapter}-${row.stage.pass}`);

/** Fights the chosen stage as if the player had watched the battle. */
function fight(): void {
  SysRef.gemInsManager.ask(0, SysRef.gemInsManager.data!.index);
  bench.exchange();
  fights.of(guest.player).open!.record.win = true;
  guest.heard.length = 0;
  settleFight(guest.player, { Giveup: 0 } as netData.pbQueryFightResult);
  bench.hearServer();
}

test.each([
  ['water heroes', { kind: 0, type: 2, count: 1 }, { Camp: 1, job: 0 }, true],
  ['not those of fire', { kind: 0, type: 2, count: 1 }, { Camp: 0, job: 0 }, false],
  ['none is few enough', { kind: 1, type: 1, count: 0 }, { Camp: 1, job: 0 }, true],
  ['exactly one healer', { kind: 9, type: 0, count: 1 }, { Camp: 1, job: 3 }, true],
  ['an unknown comparison', { kind: 0, type: 5, count: 1 }, { Camp: 1, job: 0 }, false],
])('a condition counts %s', (_case, condition, hero, met) => {
  expect(meetsCondition([hero], condition)).toBe(met);
});

test('rewards are remembered for 64 chapters', () => {
  const progress = new GemProgress();
  progress.takeChapterReward(1);
  progress.takeChapterReward(60);
  const taken = [1, 28, 32, 33, 60].filter((chapter) => progress.hasChapterReward(chapter));
  expect(taken).toEqual([1, 60]);
});

test('stars count, whatever the tables know; a chapter without stages brings nothing', () => {
  const progress = new GemProgress();
  const leveldoneinfos = [1, 9999].map((insindex) => ({ insindex, doneinfo: 0b101 }));
  progress.take({ chapterprizegetlog: 0, leveldoneinfos } as unknown as netData.pbGemInsInfo);
  expect([progress.stars, progress.isPerfect(99)]).toEqual([4, false]);
});

// One player goes on from test to test.

test('the reward of the day is marked when it is taken', () => {
  expect(view().imgGot.visible).toBe(false);
  SysRef.gemInsManager.ask(GemInfoType.REQ_DAILYRWD);
  bench.exchange();
  expect(view().imgGot.visible).toBe(true);
});

describe('the stages', () => {
  test('are fought when the line-up is saved, also an unchanged one', async () => {
    bench.tap(view().btnCha);
    await bench.opened(GemFormat.getMe());
    expect(GemFormat.getMe().view.labDesc.text).toBe('上阵至少1名水系英雄');
    bench.tap(GemFormat.getMe().view.btnSave);
    bench.exchange();
    expect(fights.of(guest.player).open?.record.insid).toBe(17001);
    GemFormat.getMe().closeMe();
  });

  test('begin at the foot of the column, and go on with each victory', () => {
    expect(stages()).toEqual([null, null, '1-1']);
    fight();
    expect(stages()).toEqual([null, '1-2', '1-1']);
    expect(SysRef.gemInsManager.data!.index).toBe(2);
    for (let stage = 2; stage <= 5; stage++) fight();
    expect([view().labStage.text, stages()]).toEqual(['第2章', [null, null, '2-1']]);
  });

  test('of an earlier chapter stay shown when news come', () => {
    for (let stage = 1; stage <= 5; stage++) fight();
    SysRef.gemInsManager.chapter = 1;
    const [improved] = view().listStage.array!;
    view().listStage.selectedIndex = 1;
    bench.notice('13.17', { leveldoneinfos: [], starsprizegetlog: [] } as never);
    expect(improved!.stage.chapter).toBe(1);
    expect([view().labStage.text, view().listStage.selectedIndex]).toEqual(['第1章', 1]);
  });
});

test('an earlier chapter stays shown, also when the same row is chosen in it', () => {
  const win = (stages: number) => {
    const leveldoneinfos = Array.from({ length: stages }, (_, index) => {
      return { insindex: index + 1, doneinfo: 1 };
    });
    bench.notice('13.17', { leveldoneinfos, starsprizegetlog: [] } as never);
  };
  win(12);
  SysRef.gemInsManager.chapter = 0;
  const { selectedIndex } = view().listStage;
  SysRef.gemInsManager.chapter = 1;
  expect(view().listStage.selectedIndex).toBe(selectedIndex);
  win(12);
  expect(view().labStage.text).toBe('第1章');
});

describe('rewards', () => {
  test('for stars are taken from the list, and marked there', async () => {
    while (SysRef.gemInsManager.progress.stars < 6) fight();
    await bench.open(StarRwdPanel.getMe());
    const { listRwd } = StarRwdPanel.getMe().view;
    const [first] = listRwd.array!;
    expect(first!.state).toBe('ready');
    first!.take();
    bench.exchange();
    expect(listRwd.array![0]!.state).toBe('taken');
  });

  test('of a perfect chapter are taken by a tap on their icon', async () => {
    const { progress } = SysRef.gemInsManager;
    vi.spyOn(progress, 'isPerfect').mockImplementation((chapter) => chapter === 1);
    await bench.open(GemChapterPanel.getMe());
    const tell = vi.fn();
    doors.showItemTip = tell;
    const tapIcon = (index: number) => {
      const cell = GemChapterPanel.getMe().view.listChapter.cellOf(index)!;
      bench.tapAt(cell.controls.img.controls.imgIcon);
    };
    [0, 1].forEach(tapIcon);
    expect(bench.sent).toMatchObject([
      { body: { opttype: GemInfoType.REQ_CHAPTERRWD, param1: 1 } },
    ]);
    expect([GemChapterPanel.getMe().isOpen, tell.mock.calls.length]).toEqual([true, 1]);
    vi.restoreAllMocks();
    GemChapterPanel.getMe().closeMe();
  });

  test('of a locked chapter lead nowhere', async () => {
    await bench.open(GemChapterPanel.getMe());
    const { listChapter } = GemChapterPanel.getMe().view;
    listChapter.selectedIndex = 3;
    expect([GemChapterPanel.getMe().isOpen, view().labStage.text]).toEqual([true, '第1章']);
  });
});
