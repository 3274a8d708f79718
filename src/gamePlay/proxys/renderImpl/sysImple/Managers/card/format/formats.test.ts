/*
 * Tests the manager of the line-ups without its window: what it keeps from the server's notices,
 * whom it tells of changes, and how edited line-ups are saved. The bench plays a player and passes
 * notices and requests, while an Editor stands in for the manager and edits as soon as it is asked
 * to open. Messages to the player are caught by a spy and read back through told(). After a save,
 * bench.exchange() has to run before the saved places are read.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import { CardFormatManager } from './CardFormatManager';
import { CardFormatType } from './CardFormatType';

/** Lets the test edit as the window does. */
class Editor extends CardFormatManager {
  override get isOpen(): boolean {
    return true;
  }

  /**
   * Starts the edit at once for the type that openID has noted, so that no test has to wait for a
   * view.
   */
  override openMe(): boolean {
    this.edit(this.openType);
    return true;
  }

  get team() {
    return this.lineUp;
  }
}

/**
 * Puts the Editor into the registry, which is what makes the cast two lines below hold.
 */
const bench = new HeroBench({ cardFormatManager: Editor });
const formats = SysRef.cardFormatManager;
const editor = formats as Editor;
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const saved = vi.fn();

beforeEach(() => {
  bench.play('t1');
  // Cleared after the player is loaded, so that messages and calls from loading do not count in
  // the test.
  message.mockClear();
  saved.mockClear();
});

const told = () => message.mock.calls.map(([text]) => text);
/**
 * Gives the unique ids by place, 0 for a free place, and undefined for a type that has no line-up
 * at all.
 */
const placesOf = (type: number) =>
  formats.saved.slotsOf(type)?.map((unit) => unit?.cardonlyid ?? 0);

test('the line-ups are told by types; teams without heroes only tell whether they hide', () => {
  expect([formats.Teams.length, placesOf(0), placesOf(5), placesOf(10)]).toEqual([
    6,
    [1001, 1002, 1003, 1004, 1005, 0],
    [1003, 1004, 0, 0, 0, 0],
    undefined,
  ]);
  expect([1001, 1006, 1010].map((id) => formats.getFmtByID(id))).toEqual([0, 6, -1]);
  expect([4, 5].map((type) => formats.isHide(type))).toEqual([true, false]);
  expect(formats.getDataByType(4).map(({ type }) => type)).toEqual([4, 5, 6]);
  expect([formats.getCP(0) > 0, formats.getCP(10)]).toEqual([true, 0]);
});

test('a change of one line-up leaves the others', () => {
  const infos = [{ belongtype: 1, postype: 2, cardonlyid: 1006 }];
  const godweapons = [0, 1].map((belongtype) => ({ belongtype, godweaponindex: belongtype + 2 }));
  // Scores are indexed by type, so 900 is for type 0 and 70 for type 1. The relic of type 1 is 1 +
  // 2 = 3.
  formats.updateDataOld({ infos, formationFightScore: [900, 70], godweapons });
  expect([placesOf(0)?.[0], placesOf(1)]).toEqual([1001, [0, 0, 1006, 0, 0, 0]]);
  expect([formats.getCP(1), formats.saved.relicOf(1)]).toEqual([70, 3]);
  expect(MyLogicData.Ability.FightScore).toBe(900);
});

test('only the registry tells the other screens, and new scores tell the player', () => {
  const calls = vi.spyOn(BRYRender._this, 'logicCommandHandler');
  // Takes the calls out of the spy as it reads them, so a second reading has only what came since.
  const names = () => calls.mock.calls.splice(0).map(([name]) => name);
  bench.notice('7.1', { teams: [{ fightscore: 700, infos: [{ cardonlyid: 1001 }] }] });
  expect(names().filter((name) => name === 'formatrefresh')).toHaveLength(1);
  calls.mockClear();
  // 700 is the score that type 0 already has, so the player's power is not told again; the 5
  // belongs to type 1 and is no power of the player.
  bench.notice('2.60', { scores: [700, 5] });
  expect([names(), MyLogicData.Ability.FightScore]).toEqual([[], 700]);
  bench.notice('2.60', { scores: [800] });
  expect([new Set(names()), MyLogicData.Ability.FightScore]).toEqual([
    new Set(['masterAbilityChange']),
    800,
  ]);
  calls.mockRestore();
});

describe('a line-up that is edited', () => {
  test('is sent when it has changed, and counts as saved when it has not', () => {
    editor.openID(CardFormatType.HUNT, saved);
    editor.reqSave();
    expect([bench.sent, saved.mock.calls.length]).toEqual([[], 1]);
    // Swaps the first place, where 1001 stands, with the free sixth one, which gives the saved
    // order expected below.
    editor.team.swap(0, 5);
    // Scores that come meanwhile change nothing.
    bench.notice('2.60', { scores: [1] });
    editor.Relic1 = 3;
    editor.reqSave();
    bench.exchange();
    expect([saved.mock.calls.length, told()]).toEqual([2, ['阵容已保存', '阵容已保存']]);
    expect(placesOf(0)).toEqual([0, 1002, 1003, 1004, 1005, 1001]);
    editor.openID(CardFormatType.HUNT, saved);
    expect(editor.Relic1).toBe(3);
  });

  test('may be the last thing before the boss', () => {
    editor.openID(CardFormatType.HUNT, null, null, true);
    editor.reqSave();
    expect(bench.sent).toMatchObject([{ code: '7.14', body: { opttype: 2 } }]);
  });

  // 1001 already stands in this line-up, so adding 1006 makes a pair of the same hero. The
  // callback must not run then.
  test('is refused with two of a kind, and stays as it was', () => {
    editor.openID(CardFormatType.HUNT, saved);
    // Two versions of one hero.
    editor.team.add(SysRef.cardBagManager.CardDic.get(1006)!);
    editor.reqSave();
    bench.exchange();
    expect([told(), saved.mock.calls.length]).toEqual([['已有同名英雄出阵'], 0]);
    expect(editor.SaveTeams).toHaveLength(6);
  });

  test('has three teams for the ring, which are saved together', () => {
    [1001, 1002, 1003, 1004, 1005, 1006].forEach((id, index) => {
      // Two heroes for each team: indices 0 and 1 go to the first type, 2 and 3 to the second, 4
      // and 5 to the third. Opening another team of the ring must keep the edits of the one
      // before.
      editor.openID(CardFormatType.CSARENA_ATK + Math.floor(index / 2), saved);
      editor.team.remove(id);
    });
    editor.openID(CardFormatType.CSARENA_ATK, saved);
    editor.reqMultiSave();
    expect([told(), bench.sent]).toEqual([['阵容不能设置为空'], []]);
    [1001, 1002].forEach((id, index) => {
      editor.openID(CardFormatType.CSARENA_ATK + index, saved);
      editor.team.add(SysRef.cardBagManager.CardDic.get(id)!);
      editor.Relic1 = index + 1;
    });
    editor.reqMultiSave();
    bench.exchange();
    expect([placesOf(7), placesOf(8), placesOf(9)]).toEqual([
      [1001, 0, 0, 0, 0, 0],
      [1002, 0, 0, 0, 0, 0],
      undefined,
    ]);
    editor.reqMultiSave();
    bench.exchange();
    // The slice drops the refusal of the empty teams. Saving without a change still runs the
    // callback, hence 2 calls.
    expect([told().slice(1), saved.mock.calls.length]).toEqual([['阵容已保存', '阵容没有变化'], 2]);
  });
});
