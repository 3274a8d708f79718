/*
 * Tests a player role together with its doll: order of parts, length of motions, death, stun,
 * pause and status effects. Loading is replaced by one made-up skeleton for every request, and the
 * clock moves only when wait adds to it, so frame times can be checked exactly. Each test gets a
 * fresh role on the stage whose body, model 1101, has already loaded.
 */
import { TextureSource } from 'pixi.js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock, combatTimer, frameLoop, loader, network, Sprite, stage } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { ModelConfigTpl } from '#src/game/resource/pattern/resource/templates/ModelConfigTpl';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import type { StatusRow } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import { fillTable } from '#tests/fillTable';
import { skeletonFile } from '#tests/skeletonFile';
import type { DollUnit } from '../animation/doll/DollUnit';
import { PlayerRole } from './PlayerRole';

let time = 0;
clock.source = () => time;
// Not every table is there, which the log would tell again and again.
Logger.getMe().level = LogLevel.OFF;
// Pictures need only a size here, as no test looks at their pixels.
loader.decodeImage = async () => new TextureSource({ width: 8, height: 8 });
// These lengths are in seconds and differ on purpose from the milliseconds of the table below:
// attack lasts 500 ms in the file but 250 in the table, so it plays at double speed, while idle,
// 1000 against 2000, plays at half speed.
network.fetch = async () =>
  new Response(skeletonFile({ idle: 1, beaten: 0.5, die: 1, attack: 0.5, texiao: 1 }));

TplBase.registerTpl(TplType.MODEL_CONFIG, ModelConfigTpl);
fillTable(TplType.MODEL_CONFIG, {
  id: 1101,
  锚点x轴心点: 4,
  锚点y轴心点: -120,
  模型身高: 300,
  idle: 2000,
  beaten: 500,
  die: 1000,
  attack: 250,
});

let role: PlayerRole;

/** Lets loads arrive, then time pass. */
async function wait(ms: number): Promise<void> {
  // Each round lets pending promises settle and then draws a frame, so that a load started by a
  // frame can arrive in the next round. The clock stands still meanwhile.
  for (let i = 0; i < 3; i++) {
    await new Promise((resolve) => setTimeout(resolve));
    frameLoop.frame();
  }
  // All the time passes in one step, seen by a single frame. A test that needs a frame between two
  // events has to wait twice.
  time += ms;
  frameLoop.frame();
}

/**
 * Looked up anew at each call, as the unit in slot 0 may have been replaced.
 */
function body(): DollUnit {
  return role.doll.aniUnitArr.find((unit) => unit.unitName === '0')!;
}

beforeEach(async () => {
  role = stage.addChild(new PlayerRole().init({ arModels: ['1101', 0, 0, 0, 0] }));
  await wait(0);
});

// The scale is shared by all tests, so one that pauses or hurries the battle must not pass it on.
afterEach(() => {
  role.destroy();
  combatTimer.scale = 1;
});

// The parts are put on in the order 3, 2, 1 but lie as 2, 1, 0, 5, 3. Model 7 in slot 2 brings its
// front, 8, into slot 5, and both keep playing texiao while the others attack. Taking slot 2 away
// takes slot 5 with it.
test('the parts of a figure lie in their order, and effects among them live by themselves', () => {
  role.changeModel({ type: 3, model: '30-2' });
  role.changeModel({ type: 2, model: 7 });
  role.changeModel({ type: 1, model: '5' });
  role.gotoAndPlay(false, 'attack');
  const parts = () => role.doll.aniUnitArr.map((one) => [one.unitName, one.resID, one.motion]);
  expect(parts()).toEqual([
    ['2', '7', 'texiao'],
    ['1', '5', 'attack'],
    ['0', '1101', 'attack'],
    ['5', '8', 'texiao'],
    ['3', '30', 'attack'],
  ]);
  expect(role.doll.children).toEqual(role.doll.aniUnitArr);
  role.changeModel({ type: 2, model: '0' });
  expect(parts().map(([slot]) => slot)).toEqual(['1', '0', '3']);
});

test('the front of a beam comes with it, also for those whose models name none', () => {
  const figure = new PlayerRole().init({ arModels: ['1101', 0, '7', 0, 0, 0] });
  expect(figure.doll.aniUnitArr.map(({ resID }) => resID)).toEqual(['7', '1101', '8']);
  // This figure is not the shared role, so afterEach would not destroy it.
  figure.destroy();
});

test('motions take the time that the table gives them, and end in standing', async () => {
  expect(['attack', 'run', '0', ''].map((motion) => role.doll.getMotionT(motion))).toEqual([
    250, 400, 0, 0,
  ]);
  // After 200 of 250 ms the body is at 200 * 500 / 250 = 400 in the time of the file. Another 100
  // ms pass the end, and idle follows.
  role.gotoAndPlay(false, 'attack');
  await wait(200);
  expect([role.doll.motion, body().curFrameT]).toEqual(['attack', 400]);
  await wait(100);
  expect(role.doll.motion).toBe('idle');
});

// Called without arguments, relive leaves the role lying, whereas toStand raises it as soon as the
// lock is off.
test('only force raises the dead, and nothing moves a role whose motion is locked', () => {
  role.toDead();
  role.relive();
  expect(role.doll.motion).toBe('die');
  role.motionLocking = true;
  role.toStand();
  expect(role.doll.motion).toBe('die');
  role.motionLocking = false;
  role.toStand();
  expect(role.doll.motion).toBe('idle');
});

test('who is dead at the start lies there at once', () => {
  const cret = new Cret();
  cret.sv('lifeState', 1);
  expect(new PlayerRole().init({ cret }).doll.motion).toBe('die');
});

// The stop comes 100 ms into the attack, at 200 in the time of the file, and a further second
// changes nothing. The blow plays beaten to its end, then idle is held at frame 0 because the stun
// still lasts. After resume, 500 ms at half speed give 250.
test('who is stunned stands still, flinches under a blow, and goes on where it was', async () => {
  role.gotoAndPlay(false, 'attack');
  await wait(100);
  role.doll.stop();
  await wait(1000);
  expect([role.doll.motion, body().curFrameT]).toEqual(['attack', 200]);
  role.toBeaten();
  await wait(600);
  await wait(500);
  expect([role.doll.motion, body().curFrameT]).toEqual(['idle', 0]);
  role.doll.resume();
  await wait(500);
  expect(body().curFrameT).toBe(250);
});

test('who comes to while nobody looks moves again when it is back', async () => {
  role.doll.stop();
  role.removeSelf();
  await wait(0);
  // The doll is off the stage at this moment, so the resume must be remembered until it returns.
  // Idle then gains 50 in 100 ms.
  role.doll.resume();
  stage.addChild(role);
  await wait(0);
  const before = body().curFrameT;
  await wait(100);
  expect(body().curFrameT).toBe(before + 50);
});

test('a battle that is paused stands still, but not the figures in windows over it', async () => {
  const moves = async () => {
    const before = body().curFrameT;
    await wait(100);
    return body().curFrameT - before;
  };
  // The scale stays 0 to the end of this test; the role moves again merely because its parent has
  // become the window layer.
  combatTimer.scale = 0;
  expect(await moves()).toBe(0);
  BRYRender.myFloat = stage.addChild(new Sprite());
  role.removeSelf();
  BRYRender.myFloat.addChild(role);
  await wait(0);
  expect(await moves()).toBe(50);
  BRYRender.myFloat.removeSelf();
});

// At scale 2, 250 ms count as 500, half of the 1000 ms of die, and the alpha expected there is
// sqrt(1 - 0.5 * 0.5). After 300 ms more the fall is over: the role is invisible but keeps the
// motion die, until clearing dead restores the alpha.
test('the dead fade while they fall, at the speed of the battle', async () => {
  combatTimer.scale = 2;
  role.dead = true;
  role.toDead(true);
  await wait(250);
  expect(role.alpha).toBeCloseTo(Math.sqrt(0.75));
  await wait(300);
  expect([role.alpha, role.doll.motion]).toEqual([0, 'die']);
  role.dead = false;
  expect(role.alpha).toBe(1);
});

// The second call with 1 stack makes nothing new; the one with 2 stacks replaces "1 a" by two
// sprites. They take the indexes 0 and 1, with one other child between them and the doll at 3.
test('a status shows the effects of its stacks, behind the figure, and not on the dead', () => {
  const made: string[] = [];
  const make = (id: unknown, motion: string): Sprite => {
    made.push(`${id} ${motion}`);
    return new Sprite();
  };
  ResGetTools.effects = { getEffect: make, getSkEffect: make, holdEffect: () => {} };
  const row = { id: 9, stackableEff: '1_a,2_a|3_b', hideByDeath: 1 } as StatusRow;
  const children = role.numChildren;
  role.addStateEff(row, 1);
  role.addStateEff(row, 1);
  role.addStateEff(row, 2);
  expect(made).toEqual(['1 a', '2 a', '3 b']);
  expect([role.numChildren - children, role.childIndex(role.doll)]).toEqual([2, 3]);
  role.dead = true;
  expect([role.childAt(0)!.visible, role.childAt(1)!.visible]).toEqual([false, false]);
  role.delStateEff(9);
  expect(role.numChildren).toBe(children);
});
