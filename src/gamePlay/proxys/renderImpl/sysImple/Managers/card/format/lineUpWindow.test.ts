/*
 * Drives the real line-up window by taps, drags and notices, and checks what its places show, what
 * is sent and what the player is told. The window is one object from the registry that the tests
 * share, so it is closed and another player loaded before each of them. The helpers tapHero and
 * drag work in stage coordinates on the opened view, which is why open has to be awaited first. A
 * save takes effect in the saved line-ups once bench.exchange() has run.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { stage } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { HeroBench } from '#tests/HeroBench';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { CombatChlgManager } from '../../combat/CombatChlgManager';
import { MessageBox } from '../../messageBox/MessageBox';
import { CardFormatType } from './CardFormatType';
import { FmtSumPanel } from './FmtSumPanel';
import type { FormatNumBox } from './FormatNumBox';
import { MultiFmtSumPanel } from './MultiFmtSumPanel';

const bench = new HeroBench({ combatChlgManager: CombatChlgManager });
const window = SysRef.cardFormatManager;
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
/**
 * The question box never opens; a test answers it by calling the callback that showMsg was given.
 */
const showMsg = vi.spyOn(MessageBox, 'showMsg').mockReturnValue({} as MessageBox);

let players = 0;

beforeEach(() => {
  window.closeMe();
  MultiFmtSumPanel.getMe().closeMe();
  // The names run li0, li1 and so on, so a test does not start from what an earlier one saved.
  bench.play(`li${players++}`);
  message.mockClear();
  showMsg.mockClear();
});

const told = () => message.mock.calls.map(([text]) => text);
/**
 * The unique ids as the six places show them, 0 for a free one. This is the team being edited,
 * which can differ from the saved one.
 */
const team = () => window.places.map(({ dataSource }) => dataSource?.card?.OnlyID ?? 0);

async function open(type: number = CardFormatType.HUNT, challenge = false): Promise<void> {
  window.openID(type, null, null, challenge);
  await bench.opened(window);
}

/**
 * The list may have no cell for a row that is out of sight, so it is scrolled there and given a
 * moment before the tap. The hero must be listed under the current tab.
 */
function tapHero(onlyid: number): void {
  const { listCard } = window.view;
  const index = listCard.array!.findIndex((row) => row?.card.OnlyID === onlyid);
  listCard.scrollTo(index);
  bench.run(20);
  bench.tap(listCard.cellOf(index)!);
}

/**
 * Presses the middle of a place and goes to a point of the stage in two moves, the first ending
 * halfway: from x 100 to x 300 it passes 200.
 */
function drag(from: FormatNumBox, to: { x: number; y: number }): void {
  const { x, y } = from.toStage(from.width / 2, from.height / 2);
  stage.pointer.press(x, y);
  stage.pointer.move((x + to.x) / 2, (y + to.y) / 2);
  stage.pointer.move(to.x, to.y);
  stage.pointer.release(to.x, to.y);
}

const middleOf = (box: FormatNumBox) => box.toStage(box.width / 2, box.height / 2);

describe('a line-up', () => {
  test('changes by taps on heroes and on places, and is saved', async () => {
    await open();
    expect(team()).toEqual([1001, 1002, 1003, 1004, 1005, 0]);
    const power = Number(window.view.labCP.text);
    // Taps take out 1002 by the place and 1003 by the list, since he already stands in the team.
    // 1009 then gets the first free place, the second. Four heroes are left instead of five, so
    // the power is lower.
    bench.tap(window.view.box2);
    tapHero(1003);
    tapHero(1009);
    expect(team()).toEqual([1001, 1009, 0, 1004, 1005, 0]);
    expect(Number(window.view.labCP.text)).toBeLessThan(power);
    // Another version of the hero 1001.
    tapHero(1006);
    expect(told()).toEqual(['已有同名英雄出阵']);
    bench.tap(window.view.btnSave);
    bench.exchange();
    expect(window.getCardsOfType(0).map(({ OnlyID }) => OnlyID)).toEqual([1001, 1009, 1004, 1005]);
  });

  // Five of the six places are taken at first. The automatic choice fills the sixth, and after the
  // save there is no room.
  test('has room for one more as long as a place is free', async () => {
    const { cardFormatManager } = SysRef;
    expect(cardFormatManager.canPartyGrow).toBe(true);
    await open();
    bench.tap(window.view.btnAuto);
    bench.tap(window.view.btnSave);
    bench.exchange();
    expect(cardFormatManager.canPartyGrow).toBe(false);
  });

  test('changes by dragging: onto a hero, onto a free place, and nowhere', async () => {
    await open();
    const { box1, box2, box6 } = window.view;
    drag(box1, middleOf(box2));
    expect(team()).toEqual([1002, 1001, 1003, 1004, 1005, 0]);
    // The first drag has changed the two heroes over, so it is now 1002 who leaves the first place
    // for the sixth. The last drag ends on no place and must change nothing.
    drag(box1, middleOf(box6));
    expect(team()).toEqual([0, 1001, 1003, 1004, 1005, 1002]);
    drag(box2, { x: 375, y: 20 });
    expect(team()).toEqual([0, 1001, 1003, 1004, 1005, 1002]);
  });

  // The held hero is kept in a static field of FormatModelBox. If closing the window left it set,
  // lift would refuse every later drag, on any place. The late release must not move a hero
  // either.
  test('can be dragged again after the window was closed during a drag', async () => {
    await open();
    const { x, y } = middleOf(window.view.box1);
    stage.pointer.press(x, y);
    stage.pointer.move(x + 236, y);
    window.closeMe();
    bench.run(400);
    stage.pointer.release(x + 236, y);
    await open();
    expect(team()).toEqual([1001, 1002, 1003, 1004, 1005, 0]);
    drag(window.view.box1, middleOf(window.view.box2));
    expect(team().slice(0, 2)).toEqual([1002, 1001]);
  });

  test('is the last thing before the boss, who is challenged once however often it is tapped', async () => {
    await open(CardFormatType.HUNT, true);
    drag(window.view.box1, middleOf(window.view.box6));
    bench.tap(window.view.btnSave);
    bench.tap(window.view.btnSave);
    bench.exchange();
    bench.tapAt(window.view.btnSave);
    // toMatchObject also compares the length of an array, so the single entry proves that three
    // taps sent one request.
    expect(bench.sent).toMatchObject([{ code: '7.14', body: { opttype: 2 } }]);
  });

  test('leads on only if it was asked for, and only its button says so', async () => {
    const fight = vi.fn();
    window.openID(CardFormatType.HUNT, fight);
    await bench.opened(window);
    const { tabType, imgOper, btnSave } = window.view;
    // Returns the calls counted so far, not those of this save alone, together with the picture on
    // the button.
    const save = () => {
      bench.tap(btnSave);
      bench.exchange();
      return [fight.mock.calls.length, imgOper.skin];
    };
    // The arena's, the ring's and that of the adventure.
    const results = [1, 4, 0].map((tab) => {
      tabType.selectedIndex = tab;
      return save();
    });
    // The callback was given for the type that was opened, so saving on tabs 1 and 4 leaves the
    // count at 0 and shows the plain save picture. Back on tab 0 the same button leads on.
    expect(results).toEqual([
      [0, window.operSaveRes],
      [0, window.operSaveRes],
      [1, window.operChlgRes],
    ]);
  });

  test('shows how strong a hero has become who was looked at', async () => {
    await open();
    const levels = () => {
      const index = window.view.listCard.array!.findIndex((row) => row?.card.OnlyID === 1001);
      const { level } = window.view.listCard.cellOf(index)!.controls;
      return [level!.text, window.view.box1.controls.model.controls.level.text];
    };
    // The notice comes while the window is open, and both the list and the first place must follow
    // without a new opening.
    bench.notice('3.46', { cardinfo: { cardid: 110104, cardonlyid: 1001, lev: 19 } });
    expect(levels()).toEqual(['19', '19']);
  });

  test('has a hero looked at who is held for more than a second', async () => {
    await open();
    const openHero = vi.spyOn(doors, 'openHero').mockImplementation(() => {});
    const cell = window.view.listCard.cellOf(0)!;
    const { x, y } = cell.toStage(60, 60);
    stage.pointer.press(x, y);
    // Time passes between press and release, just over the second that the hold takes.
    bench.run(1010);
    stage.pointer.release(x, y);
    expect(openHero).toHaveBeenCalledWith(cell.dataSource!.card);
    expect(team()).toHaveLength(6);
    openHero.mockRestore();
  });
});

test('the tab of a camp lists its heroes alone, from the first one on', async () => {
  bench.play('rich');
  await open();
  window.view.listCard.scrollTo(40);
  window.view.tabBelong.selectedIndex = 1;
  // The list stood at row 40 before the tab changed, so a cell for row 0 shows that it went back
  // to the top.
  expect(window.view.listCard.cellOf(0)).not.toBeNull();
  const camps = window.view.listCard.array!.map((row) => row?.card.Camp);
  expect(new Set(camps)).toEqual(new Set([1]));
  // Later tests use the same window, and tapHero finds only heroes who are listed under the
  // current tab.
  window.view.tabBelong.selectedIndex = 0;
});

test('three heroes of a camp reach its first step', async () => {
  const panel = FmtSumPanel.getMe();
  // Camp 2 comes three times, camp 0 twice and camp 1 once, which gives the order of the rows;
  // camp 3 has no hero here and is listed all the same. Only camp 2 reaches a step, so the sum
  // below is that step alone.
  panel.showSum([2, 0, 2, 1, 2, 0]);
  await bench.opened(panel);
  const rows = panel.view.listCamps.array!.map((row) => [row?.camp, row?.actived?.reqNum]);
  expect(rows.slice(0, 4)).toEqual([
    [2, 3],
    [0, undefined],
    [1, undefined],
    [3, undefined],
  ]);
  expect(panel.view.listSum.array).toMatchObject([
    { type: 4, value: 300 },
    { type: 6, value: 500 },
  ]);
  panel.closeMe();
});

describe('three teams', () => {
  test('share the heroes: one moves only when there is room', async () => {
    await open(CardFormatType.CSARENA_DEF);
    expect([team(), window.view.tabTeams.visible]).toEqual([[1001, 1002, 0, 0, 0, 0], true]);
    tapHero(1003);
    // 1003 stands in the second team, so the window asks first. Answering with true moves him to
    // the first free place here, and leaves his old place empty.
    showMsg.mock.lastCall![1]!(true);
    expect(team()).toEqual([1001, 1002, 1003, 0, 0, 0]);
    window.view.tabTeams.selectedIndex = 1;
    expect(team()).toEqual([0, 1004, 0, 0, 0, 0]);
  });

  test('are forgotten with the window unless they were saved', async () => {
    await open(CardFormatType.CSARENA_DEF);
    const hidden = window.isHide(5);
    tapHero(1001);
    window.setRelic(5, 2);
    window.setHide(5, !hidden);
    window.closeMe();
    await open(CardFormatType.CSARENA_DEF);
    bench.tap(window.view.btnSave);
    bench.exchange();
    // One message covers the hero taken out and the relic: had either edit outlived the window,
    // the save would have found a change.
    expect([told(), team()[0], window.isHide(5)]).toEqual([['阵容没有变化'], 1001, hidden]);
  });

  test('lose a hero who is gone, also from the teams that are not shown', async () => {
    await open(CardFormatType.CSARENA_DEF);
    // 1003 stands in the second team while the first is shown. The save sends the teams together,
    // so his id must not occur anywhere in the requests.
    bench.notice('3.21', { cardonlyid: [1003] });
    bench.tap(window.view.btnSave);
    expect(JSON.stringify(bench.sent)).not.toContain('1003');
  });

  test('change places with their relics when one is dragged onto another', async () => {
    await open(CardFormatType.CSARENA_DEF);
    window.setRelic(4, 2);
    // The relic 2 was just given to type 4; taking it for type 6 leaves type 4 with 0, as the
    // first rows show.
    window.takeRelic(6, 2, 1);
    bench.tap(window.view.btnMutiSum);
    const panel = MultiFmtSumPanel.getMe();
    await bench.opened(panel);
    const shown = () => panel.teams.map(({ cards, relic }) => [cards[0]?.OnlyID, relic]);
    expect(shown()).toEqual([
      [1001, 0],
      [1003, 0],
      [1005, 2],
    ]);
    const { boxTeam1, boxTeam3 } = panel.view;
    const from = boxTeam1.toStage(300, 100);
    const to = boxTeam3.toStage(300, 100);
    stage.pointer.press(from.x, from.y);
    stage.pointer.move(to.x, to.y);
    stage.pointer.release(to.x, to.y);
    // The first and third rows have changed over, heroes and relics together, and the middle one
    // is untouched.
    expect(shown()).toEqual([
      [1005, 2],
      [1003, 0],
      [1001, 0],
    ]);
    expect([4, 5, 6].map((type) => window.isHide(type))).toEqual([false, false, true]);
    panel.closeMe();
    bench.run(300);
    bench.tap(window.view.btnSave);
    bench.exchange();
    // The exchange reaches the saved line-ups only through the save: type 4 now has the heroes who
    // stood in type 6.
    expect(window.getCardsOfType(4).map(({ OnlyID }) => OnlyID)).toEqual([1005, 1006]);
  });
});
