/*
 * Checks which words a hit puts on the avatar layer, how a blow word moves over time, and that a
 * hit without a mana value leaves the mana bar alone. Each test gets a new scene with three roles,
 * of which `me` is the player's own. Time passes only through `run`, so states in mid-flight can
 * be compared exactly.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type BmpFontLabel, clock, frameLoop, type Label, stage } from '#engine';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { BalanceType } from '#src/gamePlay/proxys/logicImpl/types/BalanceType';
import { AvatarScene } from '../AvatarScene';
import { HPBar } from '../overHead/HPBar';
import { PlayerRole } from '../role/PlayerRole';
import { FlyWord } from './FlyWord';
import { FlyWordManager } from './FlyWordManager';
import { showHealthWord } from './showHit';

const { DAMAGE, HEAL, CRIT, DODGE, DEATH_BLOW, DETER, RAGE } = BalanceType;

const me = 1;
const foe = 2;
const other = 3;

/**
 * Not set back between tests, so the clock never runs backwards for the engine.
 */
let time = 0;
clock.source = () => time;
frameLoop.frame();

function run(ms: number): void {
  time += ms;
  frameLoop.frame();
}

/** The words in flight: what they say, in which font, and how large. */
function words(): [string, string, number][] {
  const { children, numChildren } = AvatarScene.current.avatarLayer;
  // The layer starts with six children that are not words, so the words begin at index 6. The
  // roles below are put into `avatarList` only and do not shift that index here.
  return children.slice(6, numChildren).map((word) => {
    const label = word.childAt(0) as BmpFontLabel & Label;
    return [label.text, label.font.replace('num_', ''), Number(word.scaleX.toFixed(2))];
  });
}

beforeEach(() => {
  ModelRoot.data = new Data();
  // `checkIsSelfPlayer` asks this data, so without the id no blow would count as the player's own.
  ModelRoot.data.mainRole.sv('tmpId', me);
  AvatarScene.current = new AvatarScene();
  stage.addChild(AvatarScene.current.avatarLayer);
  for (const id of [me, foe, other]) {
    const cret = new Cret();
    cret.sv('tmpId', id);
    // The job equals the id, which is why blows of `me` are expected in the font that ends in 1.
    cret.sv('feature', { Feature: { job: id } });
    const role = new PlayerRole().init({ cret, point: { x: id * 100, y: 500 } });
    AvatarScene.current.avatarList.set(id, role);
  }
});

afterEach(() => {
  FlyWord.clearAll();
  AvatarScene.current.avatarLayer.destroy();
});

// The columns are name, striker, target, type bits, damage and the expected text, font and scale.
// A blow word starts at three times its scale, so a marked one shows 3 * 1.2 = 3.6. With several
// marks the first in the order V, Z, B wins, and DAMAGE goes before HEAL.
test.each<[string, number, number, number, number, [string, string, number][]]>([
  ['a plain blow of mine', me, foe, DAMAGE, 50, [['50', 'fight_class1', 3]]],
  [
    'a critical and deadly one',
    me,
    foe,
    DAMAGE | CRIT | DEATH_BLOW,
    50,
    [['Z50', 'fight_class1', 3.6]],
  ],
  [
    'a deterrent and critical one',
    me,
    foe,
    DAMAGE | CRIT | DETER,
    50,
    [['V50', 'fight_class1', 3.6]],
  ],
  ['a blow on me', foe, me, DAMAGE | HEAL, -50, [['50', 'fight_beiji', 1]]],
  ['a blow on me that costs mana', foe, me, DAMAGE, 0, [['30', 'fight_beiji', 1]]],
  ['a blow between others', foe, other, DAMAGE, 50, []],
  ['a dodge', foe, other, DODGE, 0, [['S', 'fight_beiji', 1]]],
  ['my healing', me, me, HEAL, 50, [['+50', 'shengming', 1]]],
  ['the healing of others', me, foe, HEAL, 50, []],
  ['rage', me, foe, RAGE, 50, [['NQ50', 'fight_heji', 1]]],
])('%s is told', (_name, playerTmpId, targetTmpId, balanceType, targetDamage, expected) => {
  // Given in each case, but it shows only where the own role loses no hit points: there the word
  // falls back from 0 to 30.
  const mpchanged = 30;
  FlyWordManager.flyWord({ playerTmpId, targetTmpId, balanceType, targetDamage, mpchanged });
  expect(words()).toEqual(expected);
});

test('a blow flies off to the other side, up and then down, and is gone', () => {
  const hit = { playerTmpId: me, targetTmpId: foe, balanceType: DAMAGE, targetDamage: 5 };
  // A fairy's blow has scale 0.5, so the 0.375 and 0.6 below are 0.75 and 1.2 times that scale.
  FlyWordManager.flyWord({ ...hit, fromFairy: true });
  const word = AvatarScene.current.avatarLayer.childAt(6)!;
  const { x, y } = word;
  run(150);
  expect([word.scaleX, word.x, word.y]).toEqual([0.375, x, y]);
  run(200);
  expect([word.scaleX, word.x > x, word.y < y]).toEqual([0.6, true, true]);
  // 700 ms have gone by here and the word has sunk below its start; at 800 ms it has left the
  // layer.
  run(350);
  expect(word.y).toBeGreaterThan(y);
  run(100);
  expect(words()).toEqual([]);
});

test('all words are cleared at once', () => {
  // One type for each class of word, so that clearing is checked for all three.
  for (const balanceType of [DAMAGE, DODGE, RAGE]) {
    FlyWordManager.flyWord({ playerTmpId: me, targetTmpId: foe, balanceType, targetDamage: 5 });
  }
  expect(words().length).toBe(3);
  FlyWord.clearAll();
  expect(words()).toEqual([]);
});

test('harm that tells nothing about the mana leaves it as it is', () => {
  const role = AvatarScene.current.getRole(me)!;
  const bar = new HPBar('xuetiao.png', true);
  role.overHead!.hpBar = bar;
  role.hpChange(100, 100);
  role.mpChange(50);
  const mana = () => bar.childAt(2)!.clip!.width;
  // 50 mana to 100 hit points is a share of 0.5, the greatest allowed, and half of the full width
  // of 63 is 31.5.
  expect(mana()).toBe(31.5);
  // `pzHP` must not be 0, or `showHealthWord` would return before it touches the bar.
  const harm = { dwTmpId: me, dwCurHP: 100, dwMaxHP: 100, pzHP: 5, balanceType: DAMAGE };
  showHealthWord(harm);
  expect(mana()).toBe(31.5);
});
