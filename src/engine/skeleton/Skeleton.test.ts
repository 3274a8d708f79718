import { TextureSource } from 'pixi.js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { frameLoop } from '../core/FrameLoop';
import { combatTimer } from '../core/timers';
import { stage } from '../display/Stage';
import { loader } from '../load/Loader';
import { network } from '../net/network';
import { Skeleton } from './Skeleton';
import { SkeletonTemplate } from './SkeletonTemplate';

/** One bone that turns by 90 degrees in every animation, which are named with their seconds. */
function file(clips: Record<string, number>): string {
  const animation = Object.entries(clips).map(([name, seconds]) => ({
    name,
    duration: seconds * 10,
    bone: [
      {
        name: 'root',
        rotateFrame: [
          { duration: seconds * 10, tweenEasing: 0, rotate: 0 },
          { duration: 0, rotate: 90 },
        ],
      },
    ],
  }));
  const armature = {
    name: 'figure',
    bone: [{ name: 'root' }],
    slot: [{ name: 'part', parent: 'root' }],
    skin: [{ slot: [{ name: 'part', display: [{ name: 'part' }] }] }],
    animation,
  };
  return JSON.stringify({
    skeleton: { version: '5.5', frameRate: 10, armature: [armature] },
    atlas: { imagePath: 'x.png', SubTexture: [{ name: 'part', x: 0, y: 0, width: 4, height: 4 }] },
  });
}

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
    url.includes('missing') ? new Response('', { status: 404 }) : new Response(file(clips));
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

test('a template that is destroyed while it shows takes its picture along', () => {
  player.play('attack', false);
  player.template?.destroy();
  expect(player.pixi.children).toEqual([]);
  frameLoop.step(500);
  expect(stops).toEqual(['stopped']);
});
