import { beforeEach, describe, expect, test, vi } from 'vitest';
import { makeNode, stage } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { runeSlot } from '#src/gamePlay/ui/kit/runeParts';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { CardPanel } from '../card/CardPanel';
import { CardTool } from '../card/cardBase/CardTool';
import { itemOf } from '../item/itemOf';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { SkillTips } from '../tips/SkillTips';
import { RuneBagPanel } from './RuneBagPanel';
import { RuneChangePanel } from './RuneChangePanel';
import { RuneTips } from './RuneTips';
import type { Rune } from './shared/Rune';
import { slotsOf } from './shared/RuneSlot';

const bench = new HeroBench();
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const { runeManager, cardBagManager } = SysRef;

const silver = 206021;

type Pairs = [number, number][];

function lines(attrs: Pairs, skills: Pairs = []) {
  return {
    attrs: attrs.map(([attrtype, attrvalue]) => ({ attrtype, attrvalue })),
    skills: skills.map(([itemid, itemcount]) => ({ itemid, itemcount })),
  };
}

const rune = (onlyid: number, ...dattrs: ReturnType<typeof lines>[]) => {
  return { onlyid, pos: 0, baseid: silver, dattrs };
};

const held = (onlyid: number) => runeManager.runeBag.find((one) => one.onlyid === onlyid)!;
const idsInBag = () => runeManager.runeBag.map(({ onlyid }) => onlyid);

beforeEach(() => {
  bench.play('t1');
  message.mockClear();
});

describe('the bag of runes', () => {
  test.each([
    [
      'a re-roll waits beside what counts',
      [lines([[2, 50]], [[8101, 1]]), lines([[2, 90]])],
      100,
      1,
    ],
    [
      'lines and skills of nothing are left out',
      [
        lines(
          [
            [2, 0],
            [1, 10],
          ],
          [[8101, 0]],
        ),
      ],
      2,
      0,
    ],
    ['percentages of a hero weigh nothing', [lines([[4, 500]])], 0, 0],
    ['a rune without lines is shown too', [], 0, 0],
  ])('%s', (_, sets, cp, skills) => {
    bench.notice('3.33', { amulets: [rune(1, ...sets)] });
    const { data } = held(1);
    expect([data.cp, data.skills.length, data.baseInfo!.name]).toEqual([cp, skills, '银战符']);
    expect(data.tmpattrs).toEqual(sets[1] ? [{ type: 2, value: 90, layout: false }] : []);
  });

  test('lists the strongest first and every rune once; what the tables lack is left out', () => {
    const unknown = { ...rune(9, lines([[2, 900]])), baseid: 5 };
    bench.notice('3.33', {
      amulets: [rune(1, lines([[2, 10]])), rune(2, lines([[2, 20]])), unknown],
    });
    expect(idsInBag()).toEqual([2, 1]);
    bench.notice('3.73', { changed: [rune(1, lines([[2, 30]]))], isadd: true });
    expect([idsInBag(), held(1).data.cp]).toEqual([[1, 2], 60]);
    bench.notice('3.73', { changed: [rune(1), rune(7)], isadd: false });
    expect(idsInBag()).toEqual([2]);
  });

  test('the first count of a kind of re-rolls holds, until the next one', () => {
    const refreshtimes = [5, 7].map((itemcount) => ({ itemid: 2, itemcount }));
    bench.notice('3.33', { refreshtimes });
    expect([runeManager.getValByQua(2), runeManager.getValByQua(3)]).toEqual([5, 0]);
  });
});

test('lines of both runes of a hero add up; those of somebody else count the same', () => {
  const [card] = cardBagManager.Cards;
  const amulets = [
    rune(
      1,
      lines([
        [1, 100],
        [1, 5],
      ]),
      lines([[1, 900]]),
    ),
    rune(2, lines([[1, 50]])),
  ];
  card!.refreshRune(amulets);
  const sum = [{ type: 1, value: 155 }];
  expect(runeManager.getAttrs(card!.OnlyID)).toEqual(sum);
  expect(runeManager.getBounsAttr({ cardid: 1, cardlev: 1, cardqualev: 1, amulets })).toEqual(sum);
});

describe('a hero puts on a rune', () => {
  const cell = stage.addChild(makeNode(runeSlot(10, 10)));

  test('of the bag, changes it, and takes it off', async () => {
    const onlyid = cardBagManager.Cards[1]!.OnlyID;
    const card = CardTool.getCard(onlyid)!;
    const power = card.Cp;
    const [slot] = slotsOf(card);
    cell.dataSource = slot;
    bench.tap(cell);
    const choice = RuneBagPanel.getMe();
    await bench.opened(choice);
    const [best] = runeManager.runeBag;
    const { btnOper } = choice.view.listBag.cells[0]!.controls;
    bench.tap(btnOper);
    bench.tap(btnOper);
    expect(bench.sent).toHaveLength(1);
    bench.notice('3.61', { thecode: 4 });
    bench.sent.length = 0;
    bench.tap(btnOper);
    bench.exchange();
    expect([choice.isOpen, idsInBag().includes(best!.onlyid)]).toEqual([false, false]);
    expect(card.Cp).toBeGreaterThan(power);

    const [worn] = slotsOf(card);
    expect(worn.info).toMatchObject({ onlyid: best!.onlyid, data: { equip: true } });
    cell.dataSource = worn;
    bench.tap(cell);
    await bench.opened(RuneTips.getMe());
    bench.tap(RuneTips.getMe().view.btnMelt);
    bench.exchange();
    expect([idsInBag().includes(best!.onlyid), card.Cp]).toEqual([true, power]);
  });

  test('only into a slot that is open', () => {
    const weak = cardBagManager.Cards.find((card) => card.Level < 10)!;
    cell.dataSource = slotsOf(weak)[0];
    bench.tap(cell);
    expect(message).toHaveBeenLastCalledWith('10级开启');
    expect(RuneBagPanel.getMe().isOpen).toBe(false);
  });

  test('whose screen tells when a better one has come', async () => {
    const screen = CardPanel.getMe();
    bench.notice('3.33', { amulets: [] });
    screen.openCard(cardBagManager.Cards.find(({ rune: worn }) => worn.length > 0)!);
    await bench.opened(screen);
    const best = [rune(500, lines([[2, 90_000]]))];
    const dots = [true, false].map((isadd) => {
      bench.notice('3.73', { changed: best, isadd });
      bench.run(10);
      return RDBinder.tipType(RDType.RUNE_0);
    });
    expect(dots).toEqual([true, false]);
    screen.closeMe();
  });

  test('after a look at the skills, which their names explain', async () => {
    bench.notice('3.33', { amulets: [rune(1, lines([], [[8101, 1]]))] });
    const choice = RuneBagPanel.getMe();
    choice.open(slotsOf(cardBagManager.Cards[0]!)[0]);
    await bench.opened(choice);
    const { skill } = choice.view.listBag.cells[0]!.controls;
    bench.tap(skill.cells[0]!.controls.name!);
    await bench.opened(SkillTips.getMe());
    SkillTips.getMe().closeMe();
    choice.closeMe();
  });
});

describe('the re-roll', () => {
  const screen = RuneChangePanel.getMe();
  const show = async (one: Rune) => {
    screen.showMe(one.data);
    await bench.opened(screen);
  };

  test('brings new lines, which replace the old ones when they are kept', async () => {
    bench.play('rich');
    const { bag, wealth } = MyLogicData.data;
    const jade = { ...itemOf(203007, 99), i64Id: 1 };
    bag.items.set(1, jade);
    bag.updateRef(jade, true);
    wealth.sv(WealthType.GOLD, 99_999);
    const one = runeManager.runeBag.find(({ data }) => data.tmpattrs.length === 0)!;
    await show(one);
    expect([screen.view.btnSave.visible, screen.view.labAttrNil.visible]).toEqual([false, true]);
    bench.tap(screen.view.btnRoll);
    bench.tap(screen.view.btnRoll);
    expect(bench.sent).toHaveLength(1);
    bench.exchange();
    const { tmpattrs } = one.data;
    expect(tmpattrs.length).toBeGreaterThan(0);
    expect(screen.view.listAttr2.array).toHaveLength(tmpattrs.length);
    bench.run(300);
    bench.tap(screen.view.btnSave);
    bench.exchange();
    expect(one.data).toMatchObject({ attrs: tmpattrs, tmpattrs: [] });
    bench.run(600);
    expect(screen.view.imgSuccess.alpha).toBe(1);
    expect(screen.view.btnSave.visible).toBe(false);
  });

  test('a late answer for one rune does not bring it back', async () => {
    const [first, second] = runeManager.runeBag;
    await show(second!);
    const target = { ...rune(first!.onlyid, lines([[2, 1]]), lines([[2, 2]])) };
    bench.notice('3.88', { optype: 0, target, refreshtype: 2, refreshtime: 8 });
    expect(first!.data.tmpattrs).toMatchObject([{ value: 2 }]);
    expect(screen.view.boxItem.dataSource).toBe(second!.data);
    expect(runeManager.getValByQua(2)).toBe(8);
  });

  test('changes what the tip below tells', async () => {
    const [one] = runeManager.runeBag;
    const tip = RuneTips.getMe();
    tip.open(one!.data);
    await bench.opened(tip);
    bench.tap(tip.view.btnAct);
    await bench.opened(screen);
    bench.notice('3.88', { optype: 1, target: rune(one!.onlyid, lines([[2, 77]])) });
    expect(tip.view.listAttr.array).toMatchObject([{ type: 2, value: 77 }]);
  });

  test('and the tip close when the connection is lost, and with it perhaps new lines', async () => {
    const [one] = runeManager.runeBag;
    const tip = RuneTips.getMe();
    tip.open(one!.data);
    await bench.opened(tip);
    await show(one!);
    bench.loseLine();
    expect([tip.isOpen, screen.isOpen]).toEqual([false, false]);
  });

  test('is not asked for without the material', async () => {
    bench.logIn();
    await show(runeManager.runeBag[0]!);
    bench.tap(screen.view.btnRoll);
    expect(message).toHaveBeenLastCalledWith('物品不足,id->203007');
    expect(bench.sent).toEqual([]);
  });

  test('of a worn rune changes its hero', async () => {
    const card = cardBagManager.Cards.find(({ rune: worn }) => worn.length > 0)!;
    const [worn] = card.rune as Rune[];
    const power = card.Cp;
    screen.showMe(worn!.data, card);
    await bench.opened(screen);
    const set = lines([[1, 100_000]]);
    bench.notice('3.88', {
      optype: 1,
      target: { ...rune(worn!.onlyid, set), baseid: worn!.baseid },
    });
    expect(card.Cp).toBeGreaterThan(power);
  });
});
