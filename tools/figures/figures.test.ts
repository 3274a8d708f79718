/*
 * Checks the game's tables against the figures and effects that the tools make, and the figures
 * against themselves. The table tests mostly collect offending rows and expect an empty list, so
 * that a failure names every culprit at once. Times in the tables are milliseconds while motions
 * are measured in seconds, hence the factor 1000. The last tests draw each part to look for cut
 * edges, and build a few figures with the DragonBones runtime to see where their bones really lie.
 */
import { type Armature, PixiFactory } from 'pixi-dragonbones-runtime';
import { expect, test } from 'vitest';
import { type CastRow, readCast } from '../art/figure/looks';
import { figureParts, type Part } from '../art/figure/parts';
import { drawing, render } from '../art/render';
import { readRows } from '../tables/readRows';
import { fallTime } from './effects/battle/deeds';
import { townEffects } from './effects/town';
import { curve } from './figure/curve';
import { figureFile } from './figure/figureFile';
import { impactOf, motionsOf } from './figure/motions/motionsOf';

const cast = readCast();

test('there is a figure for every model that a table names, with its measures', () => {
  const named = [
    ...readRows('mydb_cardobj_tbl').flatMap((row) => [row.战斗模型, row.展示模型]),
    ...readRows('mydb_monster_tbl').flatMap((row) => [row.战斗模型, row.展示模型]),
    ...readRows('mydb_npcgen_tbl').map((row) => row.ModelID),
  ];
  const figures = cast.map((row) => row.id);
  // Both directions are checked: models that a table names need a figure here, and figures need a
  // row of measures below.
  expect([...new Set(named)].filter((id) => !figures.includes(id))).toEqual([]);
  const measured = readRows('mydb_moxingshuju_tbl').map((row) => row.id);
  expect(figures.filter((id) => !measured.includes(id))).toEqual([]);
});

test('there is an effect for every row of the town', () => {
  // A figure counts as an effect under its id with a 9 in front, so model 1101 is known as 91101.
  const known = [...Object.keys(townEffects), ...cast.map((row) => `9${row.id}`)];
  const named = readRows('mydb_zhujiemianspine_tbl').map((row) => row.特效编号.split('_')[0]!);
  expect(named.filter((id) => !known.includes(id))).toEqual([]);
});

test('the table of models gives each motion its own length', () => {
  const wrong = readRows('mydb_moxingshuju_tbl').flatMap((row) => {
    const look = cast.find(({ id }) => id === row.id);
    const lengths: Record<string, string> = row;
    return Object.entries(look ? motionsOf(look) : {}).flatMap(([name, { length }]) =>
      lengths[name] === undefined || Number(lengths[name]) === Math.round(length * 1000)
        ? []
        : [row.id, name],
    );
  });
  expect(wrong).toEqual([]);
});

test('everything that a skill plays takes effect before its end', () => {
  const wrong = cast.flatMap((look) =>
    ['attack', 'skill', 'cast1'].filter((name) => {
      const impact = impactOf(look, name);
      // An impact of null or 0 is reported too, so these three motions must have one after their
      // start.
      return !impact || impact >= motionsOf(look)[name]!.length * 1000;
    }),
  );
  expect(wrong).toEqual([]);
});

/** Ids of a cell's effects. */
const effectsOf = (cell = '0') =>
  cell
    .split('|')
    .map((item) => item.split('_')[0]!)
    .filter((id) => id !== '0');

test('what a skill does is seen when the motion does it', () => {
  const skills = readRows('mydb_skillinfo_tbl');
  const casters = [
    ...readRows('mydb_cardobj_tbl').map((row) => [row.战斗模型, row.挂接技能]),
    ...readRows('mydb_monster_tbl').map((row) => [row.战斗模型, row.怪物技能]),
  ];
  const wrong = casters.flatMap(([model, own]) => {
    // A caster whose model has no figure makes this test throw instead of adding to the list.
    const look = cast.find(({ id }) => id === model)!;
    return effectsOf(own).flatMap((id) => {
      const {
        施法动作: motion,
        飞行特效: missile,
        ...row
      } = skills.find(({ 技能id }) => 技能id === id)!;
      const impact = impactOf(look, motion);
      if (impact === null) return [];
      // Delays count from the end of the motion, so they are negative while it still runs: an
      // impact at 600 in a motion of one second gives -400.
      const left = impact - motionsOf(look)[motion]!.length * 1000;
      // With a missile, the motion's impact is the moment of its launch, so the launch delay is
      // compared and not that of the blow.
      const delay = missile === '0' ? row.结算延时 : row.飞行特效延迟;
      return Number(delay) === left ? [] : [`${model} ${id}: ${delay}, not ${left}`];
    });
  });
  expect([...new Set(wrong)]).toEqual([]);
});

test('every effect of a battle is in the list of those to be drawn', () => {
  const listed = readRows('battleEffects').map(({ id }) => id);
  const columns = ['施法特效', '飞行特效', '被击特效', '爆炸特效'] as const;
  const named = [
    ...readRows('mydb_skillinfo_tbl').flatMap((row) =>
      columns.flatMap((name) => effectsOf(row[name])),
    ),
    ...readRows('mydb_status_tbl').flatMap((row) => effectsOf(row.状态调用特效)),
  ];
  // Equality works both ways: an effect that is listed but no longer used fails as well, and so
  // does one listed twice.
  expect([...new Set(named)].sort()).toEqual([...listed].sort());
});

test('who is hit by a missile feels it when it arrives', () => {
  const skills = readRows('mydb_skillinfo_tbl').filter(({ 飞行特效: missile }) => missile !== '0');
  // The blow comes at launch plus flight, but no later than 0: -400 and 300 give -100, while -200
  // and 500 give 0. The id stands on both sides so that a failure names the skill.
  for (const { 技能id: id, 飞行特效延迟: leaves, 飞行速度: way, 结算延时: felt } of skills) {
    // Hits begin when the cast is over, or later.
    expect([id, Number(felt)]).toEqual([id, Math.min(0, Number(leaves) + Number(way))]);
  }
});

test('what falls from the sky lands when the blow is felt', () => {
  const falls = readRows('battleEffects').filter(({ part }) => part === 'fall');
  const skills = readRows('mydb_skillinfo_tbl').filter(({ 爆炸特效: blast }) =>
    falls.some(({ id }) => effectsOf(blast).includes(id)),
  );
  // Without this, the loop below would pass unnoticed if no skill matched.
  expect(skills.length).toBeGreaterThan(0);
  for (const { 技能id: id, 爆炸延时: start, 结算延时: felt } of skills) {
    expect([id, Number(start) + fallTime]).toEqual([id, Number(felt)]);
  }
});

test('a curve goes through its keys and never beyond them', () => {
  const at = curve([
    [0, 0],
    [0.2, 10],
    [0.3, 10],
    [1, -5],
  ]);
  // Outside its keys the curve holds the first or last value, and between the two equal keys it
  // must stay at 10.
  expect([-1, 0, 0.2, 0.25, 0.3, 1, 2].map(at)).toEqual([0, 0, 10, 10, 10, -5, -5]);
  // With a period of 1 the curve runs on from -4 at 0.75 to 4 at 1.25, so the seam lies halfway,
  // at 0.
  const ring = curve(
    [
      [0.25, 4],
      [0.75, -4],
    ],
    1,
  );
  expect(ring(0)).toBeCloseTo(ring(1));
  expect(ring(0)).toBeCloseTo(0);
});

test('no part of a figure is cut off', async () => {
  const cut: string[] = [];
  const check = async (look: CastRow, { name, svg, box }: Part) => {
    const { data, width, height } = await render(drawing(box[2] / 2, box[3] / 2, svg, box));
    const isEdge = (x: number, y: number) => x % (width - 1) === 0 || y % (height - 1) === 0;
    for (let pixel = 0; pixel < width * height; pixel++) {
      // The fourth byte of a pixel is its opacity; faint borders below 200 are let through, and
      // only nearly solid paint at the rim counts as cut.
      if (data[pixel * 4 + 3]! < 200 || !isEdge(pixel % width, Math.floor(pixel / width))) continue;
      cut.push(`${look.name}: ${name}`);
      return;
    }
  };
  await Promise.all(cast.flatMap((look) => figureParts(look).map((part) => check(look, part))));
  expect(cut).toEqual([]);
});

/** A figure as the player makes it. */
async function build(look: CastRow): Promise<Armature> {
  const { skeleton } = await figureFile(look.id, look, motionsOf(look), 0.1);
  const factory = new PixiFactory(null, false);
  factory.parseDragonBonesData(JSON.parse(skeleton).skeleton, look.id);
  return factory.buildArmature(look.id, look.id)!;
}

/** Where a bone lies at a moment of an animation. */
function place(armature: Armature, animation: string, time: number, bone: string) {
  const state = armature.animation.gotoAndPlayByTime(animation, 0, 1)!;
  // The clock is stopped so that advancing by 0 only works out the pose at the time set here.
  state.timeScale = 0;
  state.currentTime = time;
  armature.advanceTime(0);
  const { x, y } = armature.getBone(bone)!.global;
  return { x, y };
}

test.each(['1101', '1202', '1402', '1603'])('figure %s moves soundly', async (id) => {
  const look = cast.find((row) => row.id === id)!;
  const armature = await build(look);
  const standing = place(armature, 'idle', 0, 'weapon');
  // A pixel and a half is allowed for rounding and for the steps between frames.
  const near = (place: typeof standing, other: typeof standing) =>
    Math.hypot(place.x - other.x, place.y - other.y) < 1.5;
  for (const [name, { length, loop }] of Object.entries(motionsOf(look))) {
    const first = place(armature, name, 0, 'weapon');
    const last = place(armature, name, length, 'weapon');
    // Whatever ends hands over to standing; whoever falls stays down.
    expect([name, near(last, loop ? first : standing)]).toEqual([name, name !== 'die']);
  }
  // The standing foot must stay put while the body breathes, which shows that the legs make up for
  // the hips' movement.
  const foot = place(armature, 'idle', 0, 'footNear');
  for (const time of [0.5, 1.2, 2]) {
    expect(near(place(armature, 'idle', time, 'footNear'), foot)).toBe(true);
  }
});
