/*
 * Drives a whole battle field through the bench and reads the outcome from its views. Before each
 * test a fresh battle is set up, and `at` then finds its units by id. The tests call the field or
 * a unit directly, let time pass with `bench.run`, in milliseconds, and compare positions, bars,
 * labels or lists. The field and the bench are shared by all tests, so what a test needs beyond
 * the usual line-up it sets itself.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock, combatTimer, stage } from '#engine';
import { FieldBench } from '#tests/FieldBench';
import { fillTable } from '#tests/fillTable';
import { SysRef } from '../../SysRef';
import { FellowGrid } from '../grid/FellowGrid';
import type { CombatStage } from './field/CombatStage';
import { StageFieldManager } from './stage/StageFieldManager';
import { BuffListPanel } from './statuses/BuffListPanel';
import { CombatBuffPanel } from './statuses/CombatBuffPanel';
import { DmgType } from './type/DmgType';
import { SpeakBubble } from './words/SpeakBubble';

const bench = new FieldBench({ stageField: StageFieldManager });
const field = SysRef.stageField;

/**
 * Ids below 100 are the player's. Places count from 0 on either side, so units 1 and 101 share
 * place 0. Each has 500 of 1000 hit points, on which the expected bars rest.
 */
const unit = (tmpid: number, cardpos: number) => ({
  tmpid,
  cardpos,
  cardid: 120205,
  cardlev: 1,
  isplayerteam: tmpid < 100,
  nowhp: 500,
  maxhp: 1000,
  feature: [1202, 0, 0, 0, 0],
});

/** Two heroes, 1 and 2, before two others, 101 and 102, for whom a third one waits. */
async function standUp(reserve = 120205): Promise<(id: number) => CombatStage> {
  bench.enter();
  await bench.fight(field, {
    insid: 1001,
    attackername: '甲',
    carobjs: [unit(1, 0), unit(2, 1), unit(101, 0), unit(102, 1)],
    backobjs: [{ ...unit(103, 0), cardid: reserve }],
    rounds: [{}],
  });
  bench.run(1500);
  // Looks the unit up anew at each call rather than keeping the stages of one battle.
  return (id) => field.getCombatStage(id)!;
}

let at: (id: number) => CombatStage;

beforeEach(async () => {
  at = await standUp();
});

// With 500 of 1000 hit points, a shield of 700 makes 1200, which becomes the new whole: 500/1200
// and 700/1200. A shield of 200 makes only 700, so the whole stays 1000 and the parts are 0.5 and
// 0.2.
test.each([
  ['a shield beyond the full hit points makes the whole longer', 700, 500 / 1200, 700 / 1200],
  ['a small one fills what is missing', 200, 0.5, 0.2],
])('%s', (_name, shield, life, rest) => {
  const { progHP, progShield } = at(1).controls;
  field.numbers.refreshSd(at(1), shield);
  expect([progHP.value, progShield!.value]).toEqual([life, rest]);
  // The shield's bar begins where the filled part of the life bar ends.
  expect(progShield!.x).toBeCloseTo(progHP.x + progHP.width * life);
});

test('a unit runs to another one and back, but not where it stands', () => {
  // Only the first of the four calls has a way to go and answers its time; the others answer 0, so
  // a caller need not wait.
  const times = [at(1).move2Target(at(102)), at(1).move2Target(at(102)), at(1).move2Target(at(2))];
  expect([times, at(102).move2Target(at(1))]).toEqual([[250, 0, 0], 0]);
  bench.run(260);
  const { x } = at(1).root.toStage(0, 0);
  // The runner stops 90 beside its target, measured in the target's own coordinates; both points
  // are turned into stage coordinates to be comparable.
  expect(x).toBeCloseTo(at(102).root.toStage(90, 0).x);
  expect([at(1).moveBack(), at(1).moveBack()]).toEqual([250, 0]);
  bench.run(260);
  expect(at(1).root).toMatchObject({ x: 0, y: 0 });
});

test('a unit steps aside and comes back, also when it has been asked twice', () => {
  // Measures the model's holder, one unit from each side, since the sides step in opposite
  // directions.
  const way = () => [1, 101].map((id) => Math.round(at(id).modelStage.toStage(0, 0).x));
  const home = way();
  // Unit 1 is asked again while its first step is under way; it must still end 80 away, not 160,
  // and come home.
  for (const id of [1, 101, 1]) at(id).checkDodge();
  bench.run(150);
  expect(way()).toEqual([home[0]! - 80, home[1]! + 80]);
  bench.run(160);
  expect(way()).toEqual(home);
});

test('the fallen rise again with their bars', () => {
  const { boxHud } = at(1).controls;
  // Announces that the unit will rise again, which keeps `refreshHP` from flying the death words
  // of its statuses. The rise itself brings the count back to 0.
  at(1).reliveLater++;
  field.numbers.refreshHP(at(1), 0);
  expect([boxHud.visible, at(1).model!.dead]).toEqual([false, true]);
  field.numbers.refreshHP(at(1), 300);
  expect([boxHud.visible, at(1).model!.dead, at(1).reliveLater]).toEqual([true, false, 0]);
});

test('a skin that has no model for battles leaves a hero its own', async () => {
  fillTable('mydb_fashion_tbl', { 索引: 1202009, 英雄标识: 1202, 战斗模型: '' });
  // The fourth number of `feature` names the skin. It is kept as `fashion`, while its place in
  // `feature` goes back to 0.
  const carobjs = [{ ...unit(1, 0), feature: [1202, 0, 0, 1202009, 0] }, unit(101, 0)];
  await bench.fight(field, { insid: 1001, carobjs, rounds: [{}] });
  expect(field.chlgInfo!.carobjs[0]).toMatchObject({
    fashion: 1202009,
    feature: [1202, 0, 0, 0, 0],
  });
});

test('a reserve whom the tables do not know has not the face of an earlier one', async () => {
  const [cell] = field.view.listFoeAlters.cells;
  const face = cell!.childOf(FellowGrid)!;
  expect(face.visible).toBe(true);
  await standUp(999_999);
  // The cell must be the same object as before: only then does the hidden face show that a reused
  // cell was cleared.
  expect([field.view.listFoeAlters.cells[0] === cell, face.visible]).toEqual([true, false]);
});

test('numbers over one unit wait for one another', () => {
  const fly = (id: number) => field.numbers.flyNum(at(id), DmgType.NORMAL, -10, 490);
  // Each unit has its own queue with steps of 200 ms: unit 101 gets 0, 200 and 400, while 102
  // starts at 0 again.
  expect([fly(101), fly(101), fly(102), fly(101)]).toEqual([0, 200, 0, 400]);
  // All four blows of 10 count at once, but only the two numbers without a wait are in the layer
  // yet.
  expect([field.totalDmg, field.view.boxWordLayer.numChildren]).toEqual([40, 2]);
  // The last number starts at 400 and flies for 100 + 100 + 700 ms, so it is gone by 1300.
  bench.run(1500);
  expect(field.view.boxWordLayer.numChildren).toBe(0);
});

test('a large number can be read whole over the back row of either side', () => {
  const { boxWordLayer, width } = field.view;
  for (const stage of [field.getLeftStage(5)!, field.getRightStage(5)!]) {
    field.numbers.flyNum(stage, DmgType.CRIT, -271, 229);
    // After 100 ms the number is at its largest, twice its size, just before it shrinks.
    bench.run(100);
    // The number of the side before is still flying, so the new one is the last child.
    const number = boxWordLayer.children.at(-1)!;
    // The anchor is in the middle, so half of the scaled width lies on either side of x.
    const half = (number.width * number.scaleX) / 2;
    expect(number.scaleX).toBe(2);
    expect([number.x - half >= 0, number.x + half <= width]).toEqual([true, true]);
  }
});

test('a word tells of a status that comes, and of each further layer', () => {
  const burning = { statusid: 101, changehp: 0, finalhp: 0, shield: 0 };
  const comes = { ...burning, changetype: 1, statuslv: 1, statusplies: 1 };
  const grows = { ...burning, changetype: 4, statuslv: 0, statusplies: 2 };
  // The first change adds the status with one layer and the second raises it to two; each brings a
  // word of its own.
  field.processBuffs(at(1), [comes, grows], 0);
  bench.run(210);
  expect(field.view.boxWordLayer.numChildren).toBe(2);
});

test.each([
  ['leaves the shield alone', 0, 200],
  ['tells what is left of it', 50, 50],
])('a status that is taken away early costs no life, and %s', (_name, shield, left) => {
  // A removal carries zeros for what it does not tell: `finalhp` 0 must not kill the unit, and
  // `shield` 0 must not empty a shield of 200, whereas 50 replaces it.
  const removed = { changetype: 3, statusid: 113, statuslv: 0, statusplies: 0 };
  field.numbers.refreshSd(at(1), 200);
  field.processBuffs(at(1), [{ ...removed, changehp: 0, finalhp: 0, shield }], 0);
  expect(at(1).cret).toMatchObject({ curShield: left, curHP: 500 });
});

test('a status that acts tells how many layers of it are left', () => {
  const burning = { statusid: 101, changehp: 0, finalhp: 0, shield: 0 };
  const comes = { ...burning, changetype: 1, statuslv: 1, statusplies: 3 };
  const acts = (statusplies: number) => ({ ...burning, changetype: 0, statuslv: 0, statusplies });
  const layers = [comes, acts(2), acts(0)].map((change) => {
    field.processBuffs(at(1), [change], 0);
    return at(1).controls.listBuffs.array![0]!.statusplies;
  });
  // The 0 of the last change is not taken as a count, so the 2 before it stays.
  expect(layers).toEqual([3, 2, 2]);
});

test('damage that is dealt and damage that is taken are summed apart', () => {
  // The blows on 101 and 102 add up to 250 for the player's side; the 30 on unit 1 goes to the
  // enemies' sum.
  for (const [id, damage] of [
    [101, 100],
    [102, 150],
    [1, 30],
  ] as const) {
    field.showAccumDmg(at(id), damage);
    bench.run(100);
  }
  bench.run(200);
  const { labMySkillDmg, labFoeSkillDmg } = field.view;
  expect([labMySkillDmg.text, labFoeSkillDmg.text]).toEqual(['250', '30']);
  // Also after a skill that only follows from another one.
  const step = { tmpid: 1, actiontype: 0, castskills: null, selfstatuschange: null, switchs: [] };
  // Ending the step closes both sums: the next 40 stands alone instead of making 290, and the
  // other label is empty.
  field.finishStep(step, true);
  field.showAccumDmg(at(101), 40);
  bench.run(200);
  expect([labMySkillDmg.text, labFoeSkillDmg.text]).toEqual(['40', '']);
});

// Ten characters are typed. A tap right away saves 1500 of the 2200 ms. Double speed gives 1200
// rather than 1100, so part of the time does not follow the battle's speed.
test.each([
  ['types its words and closes', 1, 2200, () => {}],
  ['types faster at double speed', 2, 1200, () => {}],
  ['shows them at once after a tap', 1, 700, (bubble: SpeakBubble) => bubble.checkFinishWordType()],
  ['says nothing when it is ended', 1, 0, (bubble: SpeakBubble) => bubble.terminate()],
])('a bubble %s', (_name, speed, expected, interrupt) => {
  combatTimer.scale = speed;
  const bubble = SpeakBubble.getBubble();
  const start = clock.now;
  let closed = 0;
  bubble.showBubble(
    '一二三四五六七八九十',
    stage,
    { x: 0, y: 0 },
    {
      end: () => {
        closed = clock.now - start;
      },
    },
  );
  interrupt(bubble);
  // Longer than the slowest case, so every bubble has left the stage by now.
  bench.run(3000);
  expect([closed, bubble.parent]).toEqual([expected, null]);
});

test('a tap on a unit explains its statuses, the longest first, over those of all units', async () => {
  const all = CombatBuffPanel.getMe();
  const one = BuffListPanel.getMe();
  // Battle time stands still, yet the panels below must open and close all the same.
  combatTimer.scale = 0;
  for (const [index, dwRestRound] of [3, 1, 5, 2, -1].entries()) {
    const statusid = 101 + index;
    at(1).attachStatus({ changetype: 1, statusid, statuslv: 1 });
    // Sets the rounds by hand: statuses 101 to 105 get 3, 1, 5, 2 and -1, deliberately out of
    // order.
    at(1).cret!.states[statusid]!.dwRestRound = dwRestRound;
  }
  await bench.open(all);
  const { listSelf, labSelfName } = all.view;
  const { listBuffs } = await explain();
  expect(listBuffs.array!.map((status) => status!.dwRestRound)).toEqual([5, 3, 2, 1, -1]);
  expect([all.isOpen, labSelfName.text]).toEqual([true, 's1.甲']);
  // Brings the last entry, the one with -1, into view; its rounds are shown as an empty text.
  listBuffs.scrollTo(4);
  bench.run(10);
  expect(listBuffs.cells.map((cell) => cell.controls.labRestRound.text)).toContain('');
  one.closeMe();
  bench.run(300);
  await explain();
  // Opened again, the list starts at its top and not where it was scrolled to.
  expect(listBuffs.cells[0]!.dataSource!.dwRestRound).toBe(5);
  one.closeMe();
  bench.run(300);
  // Only unit 1 was given statuses, so this tap opens no explanation and leaves the panel of all
  // units open.
  bench.tap(listSelf.cells[1]!);
  expect([all.isOpen, one.isOpen]).toEqual([true, false]);
  bench.tapAt(labSelfName);
  expect(all.isOpen).toBe(false);

  async function explain(): Promise<typeof one.view> {
    bench.tap(listSelf.cells[0]!);
    await bench.opened(one);
    return one.view;
  }
});
