/*
 * Tests frame effects without real files or real time. The network and the image decoder are
 * replaced, and the clock reads `time`, which `run` moves on before it runs one frame. The loop
 * and the stage are shared, so effects that do not end by themselves are disposed at the end of
 * their test.
 */
import { TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { clock, frameLoop, loader, network, type Picture, stage } from '#engine';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import type { EffectAnimation } from './EffectAnimation';
import { EffectManager } from './EffectManager';
import { MapEffect } from './MapEffect';

let time = 0;
clock.source = () => time;
frameLoop.frame();
// There are no tables here, which the log would tell again and again.
Logger.getMe().level = LogLevel.OFF;
loader.decodeImage = async () => new TextureSource({ width: 64, height: 8 });
const failed: string[] = [];
network.fetch = async (url) => {
  // The third attempt succeeds.
  if (url.includes('/13/') && url.endsWith('.json') && failed.length < 2) {
    failed.push(url);
    await new Promise((resolve) => setTimeout(resolve, 20));
    return new Response('', { status: 404 });
  }
  const place = { y: 0, w: 8, h: 8, sourceW: 8, sourceH: 8, offsetX: 0, offsetY: 0 };
  // Names are the indices, so a texture's label tells which frame shows.
  const frames = [0, 1, 2, 3].map((index) => ({ ...place, name: `${index}`, x: index * 8 }));
  return new Response(JSON.stringify({ image: 'A.png', prefix: '', frames }));
};

async function run(ms: number): Promise<void> {
  // A short real pause lets loads arrive; the animation's clock does not move in it.
  await new Promise((resolve) => setTimeout(resolve, 5));
  time += ms;
  frameLoop.frame();
}

/** The number of the picture that shows, and how it is mirrored. */
function shown(effect: EffectAnimation): [string | undefined, number, number] {
  const unit = effect.childAt(0) as Picture;
  return [unit.texture?.label, unit.scaleX, unit.x];
}

test('frames follow the time, not the ticks; at the end the effect is gone', async () => {
  const effect = stage.addChild(EffectManager.getEffect(7, 'start', false, 1000));
  let ends = 0;
  effect.on('effectComplete', null, () => ends++);
  await run(100);
  await run(500);
  // 600 of 1000 ms are 0.6 of the cycle, and 4 × 0.6 = 2.4 gives frame 2.
  expect(shown(effect)).toEqual(['2', 1, 0]);
  effect.cycleTime = 2000;
  await run(300);
  // A new cycle time keeps the part already played: 0.6 + 300 / 2000 = 0.75, which is frame 3. The
  // next 500 ms add the last 0.25.
  expect(shown(effect)).toEqual(['3', 1, 0]);
  await run(500);
  expect([ends, effect.destroyed]).toEqual([1, true]);
});

test('the directions on the left are the mirrored ones of the right', async () => {
  const effect = stage.addChild(EffectManager.getEffect('8', 'start', true, 1000));
  effect.changeDir(6);
  await run(100);
  await run(100);
  // Mirroring turns the picture about its left edge, so it is moved right by its width of 8.
  expect(shown(effect)).toEqual(['0', -1, 8]);
  effect.dispose();
});

test('an atlas that failed twice is loaded once more, however often it was asked for', async () => {
  const effect = stage.addChild(EffectManager.getEffect(13, 'start', true, 1000));
  // Each failing answer takes 20 ms of real time, so several frames pass while one request is
  // still open.
  for (let frames = 0; frames < 15; frames++) await run(100);
  expect([failed.length, shown(effect)[0]]).toEqual([2, expect.any(String)]);
  effect.dispose();
});

test('an effect on the map repeats its motion, and begins anew when it is set up again', async () => {
  const effect = stage.addChild(new MapEffect());
  effect.init({ effectId: 9 });
  await run(100);
  await run(650);
  expect([effect.isPlaying, shown(effect)[0]]).toEqual([true, '1']);
  effect.init({ effectId: 10 });
  // Checked before another frame runs: `init` itself puts the progress back.
  expect(effect.progress).toBe(0);
  effect.dispose();
});
