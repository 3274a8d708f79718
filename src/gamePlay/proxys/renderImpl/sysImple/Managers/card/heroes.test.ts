/*
 * Plays whole accounts against a sandbox server and checks that the client's heroes, line-ups, red
 * dots and hero bag follow its messages. Tests either send a real request and let the bench
 * exchange messages, or feed in a notice by its code. The bench, the bag and the message spy are
 * shared, so a test begins by playing an account when it needs a known state. Some tests read the
 * game's tables directly and look for rows that break a rule.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { makeNode, type ProtoBody } from '#engine';
import { bags } from '#sandbox/players/bags';
import { heroesOf } from '#sandbox/players/heroes';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { heroIcon } from '#src/gamePlay/ui/kit/heroIcon';
import { HeroBench } from '#tests/HeroBench';
import { readRows } from '#tools/tables/readRows';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { JewelCmd } from '../jewel/JewelCmd';
import { MessageBox } from '../messageBox/MessageBox';
import { DisTool } from '../Others/DisTool';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Card } from './cardBase/Card';
import { CardOper } from './cardBase/CardOper';
import { CardTool } from './cardBase/CardTool';
import { CardCmd } from './cmd/CardCmd';
import type { CardGrid } from './runtime/CardGrid';

const bench = new HeroBench();
/**
 * Messages to the player are caught here instead of being shown; `told` gives their texts in
 * order.
 */
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const bag = SysRef.cardBagManager;
const told = () => message.mock.calls.map(([text]) => text);
const ids = (cards: readonly Card[]) => cards.map(({ CardID }) => CardID);

// Clears the recorded calls but keeps the silent replacement, so `told` starts empty in each test.
beforeEach(() => message.mockClear());

test.each(['new', 't1', 'rich'])(
  'client and server agree on the power of every hero of %s, and others read the same',
  (account) => {
    bench.play(account);
    const { client, server, others } = bench.powers();
    // One comparison ties both other views to the server's figures.
    expect([client, others]).toEqual([server, server]);
    const team = SysRef.cardFormatManager.getCardsOfType(0);
    const sum = team.reduce((all, { Cp }) => all + Cp, 0);
    // The power of line-up 0 must be the plain sum of its heroes, both when reckoned by the client
    // and in the player's stored score.
    expect([CardTool.getFormatCP(0), MyLogicData.Ability.FightScore]).toEqual([sum, sum]);
  },
);

test.each([
  ['mydb_racebot_tbl_utf8', '阵容', '战力'],
  ['mydb_duanweijiqiren_tbl_utf8', '阵容1', '阵容1战力'],
  ['mydb_tiantijiqiren_tbl', '阵容', '战力'],
] as const)('the robots of %s are as strong as their heroes', (table, team, power) => {
  // Keeps the rows whose stated power differs from the sum for their heroes; a failure then prints
  // the offending rows.
  const wrong = readRows(table).filter((row: Record<string, string>) => {
    const cardlev = Number(row.等级);
    // `parseInt` stops at the first character that is no digit, so whatever follows the hero's id
    // in a unit is ignored.
    const cards = row[team]!.split('|').map((unit) => {
      const display = { cardid: Number.parseInt(unit, 10), cardlev };
      // The table gives a level but no tier, so the tier is derived from the level.
      return new Card({ ...display, cardqualev: CardTool.getQuaLev(cardlev) });
    });
    return cards.reduce((sum, { Cp }) => sum + Cp, 0) !== Number(row[power]);
  });
  expect(wrong).toEqual([]);
});

test('a hero that grows makes the team stronger, as far as it is paid for', () => {
  bench.play('t1');
  const card = bag.Cards[0]!;
  // The power of the others in the line-up, which must stay the same while this hero grows.
  const team = CardTool.getFormatCP(0) - card.Cp;
  const grow = (bQua = false) => {
    bag.sendRpcNotice(CardCmd.REQ_UPGRADE, { heroOnlyId: card.OnlyID, bQua });
    bench.exchange();
  };
  const powers = [card.Cp];
  grow();
  powers.push(card.Cp);
  expect([card.Level, CardTool.getFormatCP(0)]).toEqual([17, team + card.Cp]);
  grow();
  grow();
  grow(true);
  powers.push(card.Cp);
  // The growth ends at level 20 with two refusals: the next level asks for a tier first, and the
  // tier lacks materials.
  expect([card.Level, card.Insqua, told()]).toEqual([20, 1, ['请先进阶', '材料不足']]);
  // A list equal to its sorted copy has no step down.
  expect(powers).toEqual(powers.toSorted((a, b) => a - b));
});

test('a jewel makes the team stronger, and again when it is made stronger itself', () => {
  const { player } = bench.play('rich');
  const cardonlyid = SysRef.cardFormatManager.getCardsOfType(0)[0]!.OnlyID;
  // Found by the kind of item; the requests below need the id of the single piece instead.
  const jewel = [...bags.of(player).values()].find(({ dwBaseID }) => dwBaseID === 102001)!;
  const itemonlyid = jewel.i64ItemID;
  const bare = CardTool.getFormatCP(0);
  bag.sendRpcNotice(CardCmd.REQ_TAKE_ON, { i64WearId: itemonlyid, cardonlyid });
  bench.exchange();
  const worn = CardTool.getFormatCP(0);
  expect(worn).toBeGreaterThan(bare);
  bag.sendRpcNotice(JewelCmd.REQ_INTENS, { itemonlyid, cardonlyid });
  bench.exchange();
  // Compared with the power after putting the jewel on, so the strengthening has to count by
  // itself.
  expect(CardTool.getFormatCP(0)).toBeGreaterThan(worn);
});

describe('the heroes of the player', () => {
  test('are told as a whole, one by one, and gone', () => {
    bench.play('t1');
    const all = ids(bag.Cards);
    const [first, second] = bag.Cards;
    bench.notice('3.46', { cardinfo: { cardid: 110106, cardonlyid: first!.OnlyID, lev: 3 } });
    // Level and star are read through the old reference: a hero already known is updated in place
    // and keeps its position.
    expect([bag.Cards[0], first!.Star, first!.Level]).toEqual([first, 6, 3]);
    // An id not yet in the bag adds a hero at the end.
    bench.notice('3.46', { cardinfo: { cardid: 150206, cardonlyid: 77 } });
    expect(ids(bag.Cards)).toEqual([110106, ...all.slice(1), 150206]);
    bench.notice('3.21', { cardonlyid: [second!.OnlyID, 12345] });
    // One came and one went, so the length is as at first; the unknown id 12345 is passed over.
    expect([bag.Cards.length, CardTool.getCard(second!.OnlyID)]).toEqual([all.length, null]);
    // Nobody stands in a line-up any more who is gone.
    expect(ids(SysRef.cardFormatManager.getCardsOfType(0))).not.toContain(second!.CardID);
    // This notice replaces the whole bag: hero 5 alone remains. Hero experience travels with it
    // and lands in the wealth.
    bench.notice('3.45', { cards: [{ cardid: 110106, cardonlyid: 5 }], heroExp: 600 });
    expect([...bag.CardDic.keys()]).toEqual([5]);
    expect(MyLogicData.data.wealth.v(WealthType.HERO_EXP)).toBe(600);
  });

  test('stay locked when they are told anew, until they are unlocked', () => {
    bench.play('t1');
    // The lock is told before the hero itself, so it has to be remembered by id until hero 7
    // arrives.
    bench.notice('3.123', { alllockedcards: [7] });
    bench.notice('3.46', { cardinfo: { cardid: 110106, cardonlyid: 7 } });
    expect(CardTool.getCard(7)!.disOper(true)).toBe(1);
    const { player } = bench.play('t1');
    const locked = heroesOf(player)[0]!.cardonlyid;
    // Returns the lock as it stands after the server has answered; the hero is looked up again
    // each time.
    const operate = (opttype: number) => {
      const body = { opttype, param1: locked, param2: 0 };
      bag.sendRpcNotice(CardCmd.REQ_CARD_OPER, body);
      bench.exchange();
      return CardTool.getCard(locked)!.locked;
    };
    expect([CardOper.UNLOCK, CardOper.UNLOCK, CardOper.LOCK].map(operate)).toEqual([
      false,
      false,
      true,
    ]);
    // Four texts for three operations: the first comes from the `disOper(true)` on hero 7 above.
    expect(told()).toEqual(['该英雄已锁定', '已解锁', '英雄未上锁', '已上锁']);
  });

  test('cannot be given away while they are needed', () => {
    bench.play('t1');
    Object.assign(SysRef, {
      advFmtManager: { getFmtByID: (id: number) => ({ 1007: 1, 1008: 3 })[id] ?? -1 },
      fellowTransMan: { TransID: 1009 },
      levCrystalManager: { isAdded: (id: number) => id === 1010 },
    });
    const busy = [1001, 1006, 1007, 1008, 1009, 1010].map((id) =>
      CardTool.getCard(id)!.disOper(true),
    );
    // Formation 3 does not bind its hero, so 1008 is free while 1007 in formation 1 is not. A hero
    // without an id of its own is not refused either.
    expect([busy, new Card({ cardid: 110106 }).disOper()]).toEqual([[1, 1, 1, 0, 1, 1], 0]);
    // Five heroes are refused but four texts appear; none of them speaks of the crystal.
    expect(told()).toEqual([
      '该英雄已在冒险阵容中上阵',
      '该英雄已在跨服擂台防守阵容中上阵',
      '该英雄已在英雄远征阵容中上阵',
      '该英雄未完成转换',
    ]);
    Object.assign(SysRef, {
      advFmtManager: undefined,
      fellowTransMan: undefined,
      levCrystalManager: undefined,
    });
  });
});

test('a dot marks who in the line-ups can get a star, in whatever frames the messages come', () => {
  bench.play('t1');
  // Items are plentiful, so the other heroes a star needs are what decides.
  vi.spyOn(MyLogicData.data.bag, 'getItemCountByBaseId').mockReturnValue(99);
  const isMarkedAfter = (code: string, body: ProtoBody) => {
    bench.notice(code, body);
    // The dots are checked once before a frame is drawn, so a frame must pass before the mark is
    // read.
    bench.run(20);
    return RDBinder.tipType(RDType.ofHero(1)!);
  };
  // Two heroes of one kind: the second can serve for the star of the first.
  const cards = [1, 2].map((cardonlyid) => ({ cardid: 110104, cardonlyid }));
  // Hero 1 is unmarked outside the line-ups, marked once it stands in one, unmarked when its twin
  // goes, and marked again when the twin returns.
  expect([
    isMarkedAfter('3.45', { cards }),
    isMarkedAfter('7.1', { teams: [{ infos: [{ cardonlyid: 1 }] }] }),
    isMarkedAfter('3.21', { cardonlyid: [2] }),
    isMarkedAfter('3.46', { cardinfo: cards[1]! }),
  ]).toEqual([false, true, false, true]);
  expect(RDBinder.tipType(RDType.CARD_BAG)).toBe(true);
  // Who has all stars can still learn a skill: that marks the hero, not the bag.
  const highest = { cardid: 120216, cardonlyid: 1 };
  expect(isMarkedAfter('3.45', { cards: [highest] })).toBe(true);
  expect(RDBinder.tipType(RDType.CARD_BAG)).toBe(false);
});

describe('the hero bag', () => {
  const cells = () => bag.view.listItems.cells as CardGrid[];

  test('shows the team first, then the strongest; a tab shows one camp', async () => {
    bench.play('t1');
    MyLogicData.data.BagSize = 60;
    await bench.open(bag);
    expect(ids(bag.ShowList)).toEqual([
      120205, 140205, 110104, 120304, 110403, 130306, 110105, 140304, 150104, 160403,
    ]);
    const [first, second] = bag.ShowList;
    // Neighbours are linked in the order shown, and the first has none before it.
    expect([first!.Prev, first!.Next, second!.Prev]).toEqual([null, second, first]);
    expect(bag.view.labGrid.text).toBe('10/60');
    bench.tap(bag.view.item2);
    expect(ids(bag.ShowList)).toEqual([110104, 110403, 110105]);
    bag.closeMe();
    bench.run(300);
    await bench.open(bag);
    // Opening again returns to the first tab with all ten heroes, not to the camp chosen before.
    expect([bag.view.tabBelong.selectedIndex, bag.ShowList.length]).toEqual([0, 10]);
  });

  test('opens with the first heroes, however far down the player was', async () => {
    bench.play('rich');
    await bench.open(bag);
    bag.view.listItems.scrollTo(40);
    bag.closeMe();
    bench.run(300);
    await bench.open(bag);
    // There is a cell for the first entry again, so the list does not keep its old scroll
    // position.
    expect(bag.view.listItems.cellOf(0)).not.toBeNull();
  });

  test('a cell shows its hero, marks and dot, and a tap opens it', async () => {
    bench.play('t1');
    await bench.open(bag);
    const openHero = vi.fn();
    doors.openHero = openHero;
    const [cell] = cells();
    const { icon, star, team, tip, level } = cell!.controls;
    const hero = bag.ShowList[0]!;
    expect([icon.resID, star!.array!.length, level!.text, team!.visible]).toEqual([
      '1202.png',
      5,
      '12',
      true,
    ]);
    // Sent after the cells were drawn: the cell with this hero must react, the eighth must not.
    RDBinder.sendTip(1, RDType.ofHero(hero.OnlyID)!, true);
    const other = bag.ShowList[7]!;
    expect([tip!.visible, cells()[7]!.controls.tip!.visible]).toEqual([true, false]);
    // Cells are reused, so the dot and the team mark of the former hero must go when another takes
    // its place.
    cell!.dataSource = other;
    expect([tip!.visible, cell!.controls.team!.visible]).toEqual([false, false]);
    // Null does not empty the cell: the tap that follows still opens the hero it had last.
    cell!.dataSource = null;
    bench.tapAt(star!);
    expect(openHero.mock.calls).toEqual([[other]]);
  });

  test('has room that can be bought three times', async () => {
    bench.play('t1');
    await bench.open(bag);
    const showMsg = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(null as never);
    for (let time = 0; time < 4; time++) {
      bag.reqBagSize();
      // The second argument of the box is its answer callback; true stands for consent.
      showMsg.mock.lastCall![1]!(true);
      bench.exchange();
    }
    const { labGrid, btnAddGrid } = bag.view;
    // The box came up three times in four rounds, so the fourth round answers the third box once
    // more. Room grows to 100 and the button goes.
    expect([labGrid.text, btnAddGrid.visible, showMsg.mock.calls.length]).toEqual([
      '10/100',
      false,
      3,
    ]);
    expect(told()).toEqual([
      '英雄位置已扩充',
      '英雄位置已扩充',
      '英雄位置已扩充',
      '英雄位置已达上限',
    ]);
    showMsg.mockRestore();
  });
});

test('the line-up of another player, without places that are empty and heroes that are not told', () => {
  const info = {
    formations: [
      { cardid: 110106, cardlev: 9, cardonlyid: 3 },
      { cardid: 1000001, cardlev: 9, cardonlyid: 4 },
    ],
    formationOnlyIds: [{}, { onlyId: [4, 0, 99, 3] }],
  } as unknown as netData.stDisplayInfo;
  // Formation 1 lists 4, 0, 99 and 3: 0 is an empty place and 99 has no hero in the message, which
  // leaves 4 and 3 in that order. Hero 1000001 reads level 1 although 9 was told.
  const heroes = DisTool.getFormatInfo(info, 1).map(({ CardID, Level }) => [CardID, Level]);
  expect(heroes).toEqual([
    [1000001, 1],
    [110106, 9],
  ]);
  // A formation that the message lacks gives an empty list.
  expect(DisTool.getFormatInfo(info, 5)).toEqual([]);
});

test('no hero has two skills with one picture', () => {
  const alike = TplTable.getTbl(TplType.CARD)
    .getTplUnits()
    .filter(({ id }) => {
      const pictures = new Card(CardTool.newInsData(id)).showSkills.map(({ baseInfo }) => baseInfo);
      // A set drops repeats, so it is smaller than the list when two skills share a picture.
      return new Set(pictures.map(({ resID }) => resID)).size < pictures.length;
    });
  expect(alike.map(({ name }) => name)).toEqual([]);
});

test('unknown heroes ask for no picture, and a change without a hero changes nothing', async () => {
  bench.play('t1');
  const { length } = bag.Cards;
  bench.notice('3.46', {});
  expect(bag.Cards).toHaveLength(length);
  // No template has this id, yet the hero enters the bag, and the bag must still open with it.
  bench.notice('3.46', { cardinfo: { cardid: 999_999, cardonlyid: 5 } });
  await bench.open(bag);
  const cell = makeNode(heroIcon());
  cell.dataSource = CardTool.getCard(5);
  expect((cell.childByName('icon') as IconApe).resID).toBe('');
});
