/*
 * Drives an `AvatarProxy` on the stage through its commands and looks at the resulting roles,
 * effects and orders to the map. Time is simulated: `clock.source` reads `time`, and `run` moves
 * it on by 10 ms a frame, so walks, tweens and timers play without waiting. `beforeEach` builds
 * new model data, a new proxy and the own role with id 200, while `toMap` collects what the map is
 * told. `afterEach` clears scene and timers, as the tests share one stage, timer and clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock, frameLoop, type Point, type Sprite, stage, timer } from '#engine';
import type { BRYMap } from '#src/game/bry/map/BRYMap';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { EffectParticleTpl } from '#src/game/resource/pattern/resource/templates/EffectParticleTpl';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import { fillTable } from '#tests/fillTable';
import { Cret } from '../logicImpl/materias/Cret';
import { Data } from '../logicImpl/materias/Data';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import { SimpleCret } from '../logicImpl/materias/SimpleCret';
import { CretType } from '../logicImpl/types/CretType';
import { SkillEffectType } from '../logicImpl/types/SkillEffectType';
import { AvatarProxy } from './AvatarProxy';
import { AvatarHideType } from './publics/AvatarHideType';
import { ChildRole } from './role/ChildRole';
import type { MapSkill } from './skill/MapSkill';

const master = 200;

/**
 * Not set back between tests: it runs on, so a test can count on nothing but the spans it passes
 * to `run`.
 */
let time = 0;
clock.source = () => time;
frameLoop.frame();
// There are few tables here, which the log would tell again and again.
Logger.getMe().level = LogLevel.OFF;
TplBase.registerTpl(TplType.EFFECT_PARTICLE, EffectParticleTpl);
fillTable(TplType.EFFECT_PARTICLE, { 编号: 77, 后缀: 'start', 类型: 4 });

let avatars: AvatarProxy;
let toMap: unknown[];

function run(ms: number): void {
  for (const end = time + ms; time < end; ) {
    time += 10;
    frameLoop.frame();
  }
}

function cretOf(tmpId: number, btCretType: number): Cret {
  const cret = new Cret();
  cret.sv('tmpId', tmpId);
  cret.sv('feature', { btCretType, Feature: {} });
  return cret;
}

/**
 * The empty type and the lack of `bSingle` send `createModule` down its path for roles. It returns
 * nothing, so the role is looked up by id.
 */
function enter(tmpId: number, x: number, y: number, type = CretType.PLAYER) {
  avatars.createModule({ cret: cretOf(tmpId, type), point: { x, y } }, '');
  return avatars.getRole(tmpId)!;
}

beforeEach(() => {
  ModelRoot.data = new Data();
  ModelRoot.data.mainRole.sv('tmpId', master);
  toMap = [];
  const note = (...order: unknown[]) => toMap.push(order);
  BRYRender.bryMap = {
    handleAvatarCommand: note,
    handleLogicCommand: note,
  } as unknown as BRYMap;
  avatars = new AvatarProxy({ send: vi.fn() });
  avatars.layerInit(stage);
  avatars.createMaster({ cret: cretOf(master, CretType.PLAYER), point: { x: 0, y: 0 } });
});

afterEach(() => {
  avatars.clearScene();
  // The proxy's frame loops are registered on the proxy, so this ends them. Otherwise older
  // proxies would go on moving and sorting during later tests.
  timer.clearAll(avatars);
});

test('roles are drawn by their depth, and what plays on them lies above', () => {
  // The doll is taken out of role 5 and laid directly in the role layer. It is not in
  // `avatarList`, so the sorting leaves it on top. Roles 7 and 8 share y 30 and follow the order
  // of their ids.
  const flash = avatars.roleLayer.addChild(enter(5, 0, 10).doll);
  const [far, near, like] = [enter(7, 0, 30), enter(9, 0, 20), enter(8, 0, 30)];
  run(300);
  const shown = avatars.roleLayer.children as Sprite[];
  expect(shown).toEqual([avatars.master, avatars.getRole(5), near, far, like, flash]);
});

test('a role takes the place of an older one; clearing leaves the own role alone', () => {
  const old = enter(5, 0, 0);
  enter(5, 0, 0);
  expect([old.destroyed, avatars.roleLayer.numChildren]).toEqual([true, 2]);
  avatars.createModule({ bSingle: true, cret: new SimpleCret(), point: { x: 0, y: 0 } }, '');
  avatars.playerSkill({ dwType: SkillEffectType.BLOOD_FLOW, dwTargetId: 5, effectId: 3 });
  avatars.clearScene();
  expect([avatars.skillEffectList.size, avatars.roleLayer.children]).toEqual([0, [avatars.master]]);
});

test('the own role gets another number, and whoever had it leaves', () => {
  const other = enter(5, 0, 0);
  avatars.changeMasterTmpId({ value: 5 });
  expect([other.destroyed, [...avatars.avatarList.keys()]]).toEqual([true, [5]]);
});

test('dead monsters fade away; others lie there until they are removed', () => {
  const [monster, villager] = [enter(5, 0, 0, CretType.MONSTER), enter(6, 0, 0, CretType.NPC)];
  for (const id of [5, 6]) avatars.roleDead({ id });
  run(1100);
  expect([monster.destroyed, villager.destroyed]).toEqual([true, false]);
  avatars.removeModule({ id: 6 }, '');
  expect(villager.destroyed).toBe(true);
});

test('the map hears of clicks on roles, also on the own one', () => {
  avatars.master!.pos(50, 50).hitArea = { x: -9, y: -9, width: 18, height: 18 };
  stage.pointer.press(50, 50);
  stage.pointer.release(50, 50);
  expect(toMap).toEqual([['cretClicked', { id: master, isDouble: false, isCtrl: false }]]);
});

test('others walk slower; a new way is taken at the next point, by monsters at the end', () => {
  const [player, monster] = [enter(5, 0, 0), enter(6, 0, 0, CretType.MONSTER)];
  const way = (...list: number[]): Point[] => list.map((x) => ({ x, y: 0 }));
  for (const role of [player, monster]) {
    role.changeMoveSpeed(400);
    for (const point of [way(54, 108), way(-54)]) role.moduleMove({ point, moveType: 'run' });
  }
  // The speed is the time for 54 pixels: in 210 ms the monster covers 210 / 400 * 54 = 28.35. The
  // player gets to 27, as if 54 pixels took 420 ms. It turns at x 54, while the monster first
  // walks on to 108.
  run(210);
  expect(player.x).toBeCloseTo(27);
  expect(monster.x).toBeCloseTo(28.35);
  run(600);
  expect([player.x < 27, monster.x > 100]).toEqual([true, true]);
  run(1300);
  expect([player.x, player.doll.motion, monster.x]).toEqual([-54, 'idle', -54]);
  player.moduleMove({ point: { x: 9, y: 9 }, moveType: 'momentMove' });
  expect([player.x, player.y]).toEqual([9, 9]);
});

test('a companion runs after its owner, and its shadow with it', () => {
  const companion = avatars.roleLayer.addChild(new ChildRole().init());
  companion.bindOwer(enter(5, 270, 30));
  run(500);
  expect([companion.doll.motion, companion.x > 0]).toEqual(['run', true]);
  expect(companion.shadow!.x).toBe(companion.x);
  run(600);
  expect([companion.doll.motion, companion.x, companion.shadow!.x]).toEqual(['idle', 200, 200]);
  // `clearScene` finds roles through `avatarList`, where this companion was not entered, so the
  // test disposes of it itself.
  companion.dispose();
});

test('the own role tells the map where it goes, and when it stops', () => {
  avatars.master!.moduleMove({ point: [{ x: 30, y: 0 }], moveType: 'run' });
  run(20);
  expect(toMap).toEqual([
    ['checkSendMove2Server', { tmpID: master, pos: { x: 30, y: 0 } }, undefined],
    ['checkMove2MouseDir'],
    ['roleStopMove'],
  ]);
});

test('the word of a passive skill pops up over its bearer, and leaves with the scene', () => {
  const skill = { 1: { passiveWordPic: 'word.png' } };
  vi.spyOn(TplTable.prototype, 'getTplInfo').mockReturnValueOnce(skill as never);
  avatars.passiveSkillNotice({ tmpid: master, statusid: 7 });
  const word = avatars.master!.children.at(-1) as IconApe;
  expect([word.resID, word.x]).toEqual(['word.png', -50]);
  // The own role outlives the clearing, so the word does not go with its bearer and has to be
  // taken away separately.
  avatars.clearScene();
  expect(word.destroyed).toBe(true);
});

test('a dash takes 300 ms, in which nothing else moves the role', () => {
  const role = enter(5, 0, 0);
  enter(6, 100, 0);
  avatars.skillSpaceMove({ dwTmpId: 5, dwTarget: 6, pos: { x: 90, y: 0 } });
  // This blow falls while `motionLocking` is set and must change nothing: after 100 of the 300 ms
  // the role still runs and has done a third of the 90 pixels.
  role.toBeaten();
  run(100);
  expect([role.doll.motion, Math.round(role.x)]).toEqual(['run', 30]);
  run(210);
  expect([role.doll.motion, role.x, role.motionLocking]).toEqual(['idle', 90, false]);
});

test('cut-scenes hide everybody but their actors', () => {
  // Both roles are alike but for their ids, yet 100 stays and 101 is hidden. Choosing 101
  // meanwhile does not mark it, because `chosenRole` sets no mark during `hideDrama`.
  const [actor, extra] = [enter(100, 0, 0), enter(101, 0, 0)];
  avatars.hideSomething({ type: AvatarHideType.HIDE_DRAMA, bHide: true });
  avatars.acceptSelectTarget({ tmpId: 101 });
  expect([actor.visible, extra.visible, extra.chosen]).toEqual([true, false, false]);
  avatars.hideSomething({ type: AvatarHideType.HIDE_DRAMA, bHide: false });
  expect(extra.visible).toBe(true);
});

test('flights home in on their target and end with it', () => {
  enter(5, 0, 0);
  const target = enter(6, 540, 0);
  const skillInfo: MapSkill = { id: 1, flyEffect: '3-fly', castMotionTime: 100 };
  const phase = { dwType: SkillEffectType.FLY, dwCasterId: 5, skillInfo };
  // The first flight follows role 6, the second goes to a fixed point. Both wait for the 100 ms of
  // `castMotionTime`, so there is none at 90 ms. By 630 ms the second has arrived; the first is
  // still under way and ends once its target is gone.
  avatars.playerSkill({ ...phase, dwTargetId: 6 });
  avatars.playerSkill({ ...phase, dwTargetId: 0, targetPos: { x: 540, y: 0 } });
  run(90);
  expect(avatars.skillEffectList.size).toBe(0);
  run(240);
  const places = [...avatars.skillEffectList].map(({ x }) => Math.round(x / 54));
  expect(places).toEqual([2, 5]);
  run(300);
  expect(avatars.skillEffectList.size).toBe(1);
  target.removeSelf();
  run(10);
  expect(avatars.skillEffectList.size).toBe(0);
});

test('a cast with particles sends ten rings inwards', () => {
  enter(5, 0, 0);
  const skillInfo: MapSkill = { id: 1, castEffect: '1', castEffectArr: ['77-start'] };
  avatars.playerSkill({ dwType: SkillEffectType.START, dwCasterId: 5, skillInfo });
  // Nine steps lie between the first ring and the tenth. The distance falls from 500 to 50 and the
  // count rises from 6 to 24, which fits 50 pixels and 2 particles a step, with 100 ms between
  // rings.
  const first = [...avatars.skillEffectList];
  expect([first.length, first[0]!.x, first[0]!.y]).toEqual([6, 0, 500]);
  run(890);
  const before = new Set(avatars.skillEffectList);
  run(20);
  const last = [...avatars.skillEffectList].filter((effect) => !before.has(effect));
  expect([last.length, last[0]!.y]).toEqual([24, 50]);
});

test.each([
  [600, 4, [1, 4]],
  [300, 5, [1, 5]],
])('skill 10100 every %i ms, %i times, has its own sight at casts %j', (pause, casts, expected) => {
  run(500);
  enter(pause, 0, 0);
  enter(6, 540, 0);
  const effect = '43018-start';
  const skillInfo: MapSkill = { id: 10100, castEffect: effect, castEffectArr: [effect] };
  const special: number[] = [];
  for (let cast = 1; cast <= casts; cast++) {
    // A usual cast adds one effect, so a smaller size afterwards marks a special one. Time alone
    // does not decide: 1200 ms after the first cast, the fifth is special at a pause of 300, but
    // the third at 600 is not.
    const usual = avatars.skillEffectList.size + 1;
    const phase = { dwType: SkillEffectType.START, dwCasterId: pause, dwTargetId: 6, skillInfo };
    avatars.playerSkill(phase);
    if (avatars.skillEffectList.size < usual) special.push(cast);
    run(pause);
  }
  expect(special).toEqual(expected);
});

test('a role without a speed is there at once, also in a frame that took no time', () => {
  const role = enter(5, 0, 0);
  role.moduleMove({ point: { x: 90, y: 30 }, moveType: 'run' });
  // The clock has not moved since the last frame, so the arrival must not depend on elapsed time
  // being above zero.
  frameLoop.frame();
  expect([role.x, role.y]).toEqual([90, 30]);
});

test('players of the own clan can be hidden alone; who has none is no member', () => {
  const [member, stranger] = [enter(5, 0, 0), enter(6, 0, 0)];
  // A string here and the number 7 on the own role below must count as the same clan. Until the
  // own role has a clan, hiding leaves both visible.
  member.data.cret!.feature!.dwGuildId = '7';
  const hide = (bHide: boolean) =>
    avatars.hideSomething({ type: AvatarHideType.HIDE_GUILD_SAME, bHide });
  hide(true);
  expect([member.doll.visible, stranger.doll.visible]).toEqual([true, true]);
  hide(false);
  ModelRoot.data.mainRole.feature!.dwGuildId = 7;
  hide(true);
  expect([member.doll.visible, stranger.doll.visible]).toEqual([false, true]);
});

test('words can be read for three seconds from the last ones on', () => {
  const role = enter(5, 0, 0);
  const parts = role.numChildren;
  role.chat('早');
  run(2000);
  role.chat('晚安');
  // The first words are now 4900 ms old, the second 2900. One extra child means that the new words
  // replaced the old ones and began their own three seconds.
  run(2900);
  expect(role.numChildren).toBe(parts + 1);
  run(200);
  expect(role.numChildren).toBe(parts);
});
