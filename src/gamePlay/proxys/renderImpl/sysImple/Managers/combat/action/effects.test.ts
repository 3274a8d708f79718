/*
 * Checks where the effects of a skill are hung, how they are mirrored and which pivot they get, by
 * playing a small fight on a bench and reading the display tree. `cast` fills the skill table,
 * starts a fight with one action and stops while the effects are still shown; the tests then look
 * below `field.view`. Bench and field are shared, so each test enters the field anew through
 * `cast`.
 */
import { expect, test } from 'vitest';
import type { Sprite } from '#engine';
import { RoundImg } from '#src/game/bry/render/sysTools/comp/RoundImg';
import { EffectAnimation } from '#src/gamePlay/proxys/avatarImpl/effect/EffectAnimation';
import { SkEffect } from '#src/gamePlay/proxys/avatarImpl/effect/SkEffect';
import { FieldBench } from '#tests/FieldBench';
import { fillTable } from '#tests/fillTable';
import { readRows } from '#tools/tables/readRows';
import { SysRef } from '../../../SysRef';
import { StageFieldManager } from '../stage/StageFieldManager';

const bench = new FieldBench({ stageField: StageFieldManager });
/**
 * Read after the bench has been given the manager class; keep the two lines in this order.
 */
const field = SysRef.stageField;

type Cells = Record<string, string | number>;

/** A skill from afar that shows nothing yet, and all at once. */
const plain: Cells = {
  ...readRows<Cells>('mydb_skillinfo_tbl')[0],
  技能id: 1,
  技能等级: 1,
  技能释放飘字: 0,
  施法动作: 0,
  是否远程: 1,
  攻击范围类型: 0,
  结算延时: 0,
  伤害延时: 0,
  施法特效: 0,
  敌对方释放特效: 0,
  飞行特效: 0,
  被击特效: 0,
  爆炸特效: 0,
  爆炸延时: 0,
  施法特效类型: 1,
  被击特效类型: 1,
  爆炸特效类型: 1,
  是否遮罩: 0,
};

/**
 * Ids below 100 belong to the player's team: 1 is a friend, 101 an enemy.
 */
const unit = (tmpid: number) => ({
  tmpid,
  cardpos: 0,
  cardid: 120205,
  cardlev: 1,
  isplayerteam: tmpid < 100,
  nowhp: 1000,
  maxhp: 1000,
  feature: [1202, 0, 0, 0, 0],
});

/**
 * Joins the fight only when it is the caster.
 */
const relic = { ...unit(2), cardpos: -1, cardid: 1, feature: [] };

/** Plays the skill with these cells until its effects are to be seen. */
async function cast(cells: Cells, tmpid: number, target: number): Promise<void> {
  // Later cells win over `plain`, so a case shows just the effects it names.
  fillTable('mydb_skillinfo_tbl', { ...plain, ...cells });
  const maineffect = { tmpid: target, damagemask: 1, changehp: -100, finalhp: 900 };
  const castskills = { skillid: 1, skilllv: 1, targets: [{ maineffect }] };
  bench.enter();
  await bench.fight(field, {
    insid: 1001,
    carobjs: [unit(1), unit(101), ...(tmpid === relic.tmpid ? [relic] : [])],
    rounds: [{ allaction: { actions: [{ tmpid, castskills }] } }],
  });
  // Small steps up to the first round, then 50 more: enough for the effects to appear, too little
  // for them to be gone.
  while (field.curRound === 0) bench.run(10);
  bench.run(50);
}

/** All effects below a node: what each hangs in, its x scale and its pivot. */
function effectsBelow(node: Sprite): string[] {
  // The search doesn't go below an effect once found. A parent without a name is listed as
  // `model`.
  return node.children.flatMap((child) =>
    child instanceof SkEffect || child instanceof EffectAnimation
      ? `${node.name || 'model'} ${child.scaleX} ${child.pivotX} ${child.pivotY}`
      : effectsBelow(child),
  );
}

/**
 * The last number decides the place: with 0 the effect hangs in a layer of the field, with 2 on
 * the unit itself. The 5 and 6 come back as the pivot.
 */
const below = '7_5_6_0';
const onUnit = '7_5_6_2';
const both = `${below}|${onUnit}`;

// Hits expect a pivot x of -5 because `SkillHits` negates it for them. The cell that only enemies
// have turns the copy on the unit, while the common cell turns the one in the layer.
test.each<[string, Cells, number, string[]]>([
  ['the cast', { 施法特效: both }, 1, ['boxLowEffLayer 1 5 6', 'boxModel 1 5 6']],
  ['the cast of an enemy', { 施法特效: both }, 101, ['boxLowEffLayer -1 5 6', 'boxModel 1 5 6']],
  [
    'the cast that only enemies have',
    { 施法特效: 0, 敌对方释放特效: both },
    101,
    ['boxLowEffLayer 1 5 6', 'boxModel -1 5 6'],
  ],
  ['a blast', { 爆炸特效: both }, 1, ['boxLowEffLayer 1 5 6', 'boxModel 1 5 6']],
  ['a blast by an enemy', { 爆炸特效: both }, 101, ['boxLowEffLayer -1 5 6', 'boxModel 1 5 6']],
  ['a blast of frames', { 爆炸特效: '7_0_0_0', 爆炸特效类型: 0 }, 1, ['boxLowEffLayer 1 0 0']],
  ['a hit', { 被击特效: both }, 1, ['boxLowEffLayer 1 -5 6', 'model -1 -5 6']],
  ['a hit by an enemy', { 被击特效: both }, 101, ['boxLowEffLayer -1 -5 6', 'model -1 -5 6']],
])('%s is placed and turned', async (_name, cells, caster, expected) => {
  // 102 less the caster gives the other side: 1 strikes 101, and 101 strikes 1.
  await cast(cells, caster, 102 - caster);
  // Sorted, so the order in the tree doesn't matter; the expected lists must be written in sorted
  // order too.
  expect(effectsBelow(field.view).sort()).toEqual(expected);
});

test('missiles of a relic leave from where it stands', async () => {
  await cast({ 飞行特效: '7_0_0', 飞行特效延迟: 0, 飞行速度: 100_000 }, relic.tmpid, 101);
  const { boxHighEffLayer, boxMyRelic } = field.view;
  const [missile] = boxHighEffLayer.children;
  // Zero digits allow a difference below 0.5, so the missile must hardly have moved when it is
  // read.
  expect(missile!.x).toBeCloseTo(boxMyRelic.toNode(boxHighEffLayer, 0, 0).x, 0);
});

test('the name of a skill of a relic stands beside its picture', async () => {
  await cast({ 技能释放飘字: '赤霄_#ffffff_0' }, relic.tmpid, 101);
  // Words without a portrait give undefined here, and the check asks only that one of them shows
  // the relic.
  const portraits = field.view.boxWordLayer.children.map((word) => word.childOf(RoundImg)?.resID);
  expect(portraits).toContain('relic1.png');
});
