/*
 * Tests skeleton effects, figures and the sharing of their templates against a replaced network
 * and a clock that is moved by hand. `show` puts an effect into a box on the stage, and `wait`
 * lets its file arrive before time passes. `fetched` and `ends` start anew for each test, but the
 * time and the loaded templates carry over, so tests that count loads use addresses that were not
 * loaded before.
 */
import { TextureSource } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { Box, clock, frameLoop, loader, network, type SkeletonTemplate, stage } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { ResRef } from '#src/game/bry/render/sysTools/utils/ResRef';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import { skeletonFile } from '#tests/skeletonFile';
import { SkTplRef } from '../animation/resPack/SkTplRef';
import { PlayerUIRole } from '../role/PlayerUIRole';
import { effectMaker } from './effectMaker';
import { SkEffect } from './SkEffect';
import { SkModel } from './SkModel';

let time = 0;
let fetched: string[] = [];
let ends = 0;
clock.source = () => time;
// There are no tables here, which the log would tell again and again.
Logger.getMe().level = LogLevel.OFF;
loader.decodeImage = async () => new TextureSource({ width: 8, height: 8 });
network.fetch = async (url) => {
  // Only skeleton files are counted, not the other files that belong to them.
  if (url.endsWith('.sk')) fetched.push(url);
  const there = !url.includes('404');
  return new Response(there ? skeletonFile({ texiao: 1, idle: 1, cast1: 0.5 }) : '', {
    status: there ? 200 : 404,
  });
};

const owner = {
  ended(): void {
    ends++;
  },
};

/** Lets loads arrive, then time pass. */
async function wait(ms: number): Promise<void> {
  // A load needs several turns of the event loop and frames. The time stands still in these
  // rounds, so a motion has not advanced when `ms` is added.
  for (let i = 0; i < 3; i++) {
    await new Promise((resolve) => setTimeout(resolve));
    frameLoop.frame();
  }
  time += ms;
  frameLoop.frame();
}

function show(id: string, motion = 'texiao', loop = false): SkEffect {
  const effect = new SkEffect();
  effect.on('motionComplete', owner, owner.ended);
  effect.resID = id;
  effect.changeMotion(motion, loop);
  return stage.addChild(new Box()).addChild(effect);
}

beforeEach(() => {
  fetched = [];
  ends = 0;
});

test('an effect that plays once ends and leaves its place; one that loops stays', async () => {
  const once = show('1');
  const looping = show('1', 'texiao', true);
  await wait(900);
  // The motion lasts one second: at 900 ms it still plays, at 1100 ms it has ended.
  expect([ends, once.parent === null]).toEqual([0, false]);
  await wait(200);
  expect([ends, once.parent, looping.parent === null]).toEqual([1, null, false]);
  // Both effects share one template, hence one load.
  expect(fetched).toEqual(['effect/1/1.sk']);
});

test.each([
  ['a missing file', '404', 'texiao'],
  ['a missing motion', '2', 'dance'],
])('%s ends an effect that plays once', async (_name, id, motion) => {
  const effect = show(id, motion);
  // No time passes, so the end cannot come from playing the motion through.
  await wait(0);
  expect([ends, effect.parent]).toEqual([1, null]);
});

test('every request is answered for itself, and a missing file is tried again', async () => {
  const answers: [boolean, string][] = [];
  const field = {
    loaded(template: SkeletonTemplate | null, url: string): void {
      answers.push([template !== null, url]);
    },
  };
  const urls = ['effect/a.sk', 'effect/b.sk', 'effect/404.sk'];
  for (let battle = 0; battle < 2; battle++) {
    for (const url of urls) SkTplRef.refTpl(field, url, field.loaded);
    // Holds in the second round too, when two of the templates are there already: even then the
    // answer waits for a frame.
    expect(answers).toEqual([]);
    await wait(0);
    // Sorted because the order of the answers is not promised.
    expect(answers.splice(0).sort()).toEqual([
      [false, 'effect/404.sk'],
      [true, 'effect/a.sk'],
      [true, 'effect/b.sk'],
    ]);
  }
  // The second round loads only the missing file again; the other two are still held.
  expect(fetched).toEqual([...urls, 'effect/404.sk']);
});

test('the cycle time sets the speed', async () => {
  const effect = show('3');
  effect.circleT = 500;
  await wait(250);
  // A cycle of 500 ms plays the one-second motion at double speed, so after 250 ms it stands at
  // 500.
  expect(effect.curFrameT).toBe(500);
});

test('a figure stands still again after a motion that plays once', async () => {
  const figure = stage.addChild(new SkModel());
  figure.resID = '1101';
  figure.changeMotion('cast1', false);
  await wait(600);
  // `cast1` lasts half a second, so it is over at 600 ms; unlike an effect, the figure stays on
  // the stage.
  expect([figure.motion, figure.loop, figure.parent]).toEqual(['idle', true, stage]);
  expect(fetched).toEqual(['avatar/1101/1101.sk']);
  figure.destroy();
});

test('effects stand on the feet of a figure, whatever it carries already', () => {
  ResGetTools.effects = effectMaker;
  const figure = new PlayerUIRole().init({ arModels: ['1101', 0, 0, 0, 0] });
  figure.addChild(new Box().size(512, 512));
  expect(ResGetTools.playSkEffect(figure, '1')).toMatchObject({ x: 0, y: 0 });
});

test('a file that comes late does not replace the one that is wanted by then', async () => {
  const effect = show('4', 'texiao', true);
  // Changed before the first file can arrive.
  effect.resID = '5';
  await wait(0);
  expect(effect.template?.path).toBe('effect/5/5.sk');
});

test('a template outlives its last user by three minutes, or until it is cleared', async () => {
  const effect = show('6', 'texiao', true);
  const box = effect.parent!;
  await wait(300);
  effect.removeSelf();
  await wait(170_000);
  // 170 seconds are less than the three minutes, so this pass must leave the template alone.
  ResRef.updateRef();
  box.addChild(effect);
  await wait(0);
  // Still one load, and the motion goes on at 300: time off the stage does not count.
  expect([fetched.length, effect.curFrameT]).toEqual([1, 300]);
  effect.removeSelf();
  await wait(0);
  // Without a user again, the template is given back at once, so the next showing loads it anew.
  SkTplRef.checkClearRes();
  box.addChild(effect);
  await wait(0);
  expect(fetched.length).toBe(2);
});
