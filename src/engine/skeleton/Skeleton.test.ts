import { type MeshSimple, Sprite, TextureSource } from 'pixi.js';
import { PixiFactory } from 'pixi-dragonbones-runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { skeletonFile } from '#tests/skeletonFile';
import { frameLoop } from '../core/FrameLoop';
import { combatTimer } from '../core/timers';
import { stage } from '../display/Stage';
import { loader } from '../load/Loader';
import { network } from '../net/network';
import { Skeleton } from './Skeleton';
import { SkeletonTemplate } from './SkeletonTemplate';

const clips = { idle: 1, attack: 0.5 };

let stops: string[];
let player: Skeleton;

const listener = {
  note(): void {
    stops.push('stopped');
  },
};

function load(path: string): Promise<SkeletonTemplate> {
  const template = new SkeletonTemplate(path);
  return new Promise((resolve, reject) => {
    template.on('complete', null, () => resolve(template));
    template.on('error', null, () => reject(new Error('not loaded')));
    template.load();
  });
}

/** How far the drawn part is turned. */
const angle = () => Math.round(player.pixi.children[0]!.angle);

beforeEach(async () => {
  loader.decodeImage = async () => new TextureSource({ width: 8, height: 8 });
  network.fetch = async (url) =>
    url.includes('missing') ? new Response('', { status: 404 }) : new Response(skeletonFile(clips));
  stops = [];
  player = stage.addChild(new Skeleton());
  player.on('stopped', listener, listener.note);
  player.init(await load('a/1.sk'));
});

afterEach(() => {
  combatTimer.scale = 1;
  player.destroy();
});

test('a template lists its animations; a missing file and a broken one are reported', async () => {
  expect(player.template?.animations).toEqual([
    { name: 'idle', length: 1000 },
    { name: 'attack', length: 500 },
  ]);
  await expect(load('missing.sk')).rejects.toThrow();
  const report = vi.spyOn(console, 'error').mockReturnValue();
  network.fetch = async () => new Response(skeletonFile(clips).replace('5.5', '1.0'));
  await expect(load('broken.sk')).rejects.toThrow();
  expect(report).toHaveBeenCalledOnce();
});

test('a part with corners of its own bends, the others are plain pictures', async () => {
  const corners = [0, 0, 4, 0, 0, 4];
  const bent = {
    type: 'mesh',
    name: 'part',
    vertices: corners,
    uvs: corners,
    triangles: [0, 1, 2],
  };
  const file = JSON.parse(skeletonFile(clips));
  const [{ slot, skin }] = file.skeleton.armature;
  slot.push({ name: 'cloak', parent: 'root' });
  skin[0].slot.push({ name: 'cloak', display: [bent] });
  network.fetch = async () => new Response(JSON.stringify(file));
  player.init(await load('bent.sk'));
  player.play('attack', false);
  const [picture, cloak] = player.pixi.children;
  expect(picture).toBeInstanceOf(Sprite);
  expect([...(cloak as MeshSimple).vertices]).toEqual(corners);
});

test.each<[string, () => void, string[][]]>([
  ['once', () => player.play('attack', false), [[], ['stopped'], ['stopped']]],
  ['looping', () => player.play('attack', true), [[], [], []]],
  ['started late', () => player.play('attack', false, 450), [['stopped'], ['stopped']]],
  ['started after its end', () => player.play('attack', false, 900), [['stopped'], ['stopped']]],
  ['faster', () => player.play(1, false, 0, 2), [['stopped']]],
])('an animation played %s reports its end once, in a frame', (_name, start, expected) => {
  start();
  expect(stops).toEqual([]);
  for (const after of expected) {
    frameLoop.step(300);
    expect(stops).toEqual(after);
  }
});

test('stop reports once; another animation takes over without a report', () => {
  player.play('attack', false);
  player.play('idle', true);
  expect(stops).toEqual([]);
  player.stop();
  player.stop();
  expect(stops).toEqual(['stopped']);
  player.resume();
  frameLoop.step(100);
  expect(player.clipTime).toBe(100);
});

test('an unknown animation leaves everything as it is', () => {
  player.play('idle', true);
  frameLoop.step(100);
  expect(player.play('dance', false)).toBe(false);
  frameLoop.step(100);
  expect([player.clipTime, stops]).toEqual([200, []]);
});

test('pictures change at their frames', () => {
  const seen = [100, 300].map((time) => {
    player.play('attack', false, time);
    return player.pixi.children[0]!.visible;
  });
  expect(seen).toEqual([true, false]);
});

test('the same template goes on where it was, another one waits for an animation', async () => {
  player.play('attack', false);
  frameLoop.step(200);
  player.init(await load('a/1.sk'));
  expect([player.clipTime, angle()]).toEqual([200, 36]);
  player.init(await load('b/2.sk'));
  frameLoop.step(500);
  expect([player.clipTime, stops]).toEqual([0, []]);
});

test('it moves with its timer, and only while it is on the stage', () => {
  player.play('idle', true);
  combatTimer.scale = 2;
  frameLoop.step(100);
  expect([player.clipTime, angle()]).toEqual([200, 18]);
  combatTimer.scale = 0;
  frameLoop.step(100);
  combatTimer.scale = 1;
  player.removeSelf();
  frameLoop.step(100);
  stage.addChild(player);
  player.pause();
  frameLoop.step(100);
  expect(player.clipTime).toBe(200);
  player.play('idle', true, 900);
  frameLoop.step(200);
  expect(player.clipTime).toBe(100);
});

test('a hidden figure catches up when it shows again', () => {
  player.play('idle', true);
  stage.visible = false;
  frameLoop.step(1250);
  expect(angle()).toBe(0);
  stage.visible = true;
  frameLoop.step(0);
  expect(angle()).toBe(23);
});

test.each<[string, number, boolean[]]>([
  ['now and then', 300, [true, false, false]],
  ['at the end in any case', 600, [true, true, false]],
])('a coarse figure moves %s', (_name, interval, expected) => {
  player.poseInterval = interval;
  player.play('attack', false);
  const seen = [200, 200, 100].map((time) => {
    frameLoop.step(time);
    return player.pixi.children[0]!.visible;
  });
  expect(seen).toEqual(expected);
});

test('players are built ahead, and pass on their parts as if these were new', async () => {
  const template = await load('c/3.sk');
  const built = vi.spyOn(PixiFactory.prototype, 'buildArmature');
  template.prepare(2);
  expect(built).toHaveBeenCalledTimes(2);
  for (let round = 0; round < 2; round++) {
    const players = [1, 2].map(() => stage.addChild(new Skeleton()).pos(50, 0).scale(2));
    for (const one of players) {
      one.init(template);
      one.play('attack', false);
    }
    const parts = players.map((one) => one.pixi.children[0]!);
    expect(parts.map(({ angle, visible }) => [angle, visible])).toEqual([
      [0, true],
      [0, true],
    ]);
    // It has turned, and its part is hidden.
    frameLoop.step(400);
    expect(parts.map(({ visible }) => visible)).toEqual([false, false]);
    for (const one of players) one.destroy();
  }
  stage.addChild(player).init(template);
  player.play('idle', true);
  expect([player.pixi.x, player.pixi.scale.x]).toEqual([0, 1]);
  expect(built).toHaveBeenCalledTimes(2);
});

test('a player goes on without its template, and can be destroyed while it plays', () => {
  player.play('attack', false);
  player.template?.destroy();
  loader.release('a/1.sk');
  frameLoop.step(500);
  expect(stops).toEqual(['stopped']);
  player.play('idle', true);
  player.destroy();
  frameLoop.step(500);
  expect(player.play('idle', false)).toBe(false);
  frameLoop.step(2000);
  expect(stops).toEqual(['stopped']);
});
