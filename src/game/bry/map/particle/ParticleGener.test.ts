import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Box, clock, create, frameLoop, Picture, type Sprite, stage } from '#engine';
import { Particle } from './Particle';
import { ParticleEmitType } from './ParticleEmitType';
import { ParticleGener, type Range } from './ParticleGener';

/** Particles are moved on every 30 ms. */
function run(ms: number): void {
  for (let left = ms; left > 0; left -= 30) {
    frameLoop.step(30);
    ParticleGener.updateInstances(clock.now);
    Particle.updateInstances(clock.now);
  }
}

const always = (value: number): Range => [value, value];

const random = vi.spyOn(Math, 'random');
const area = stage.addChild(create(Box));
let gener: ParticleGener;

/** One particle a second that lives for 300 ms and dies for 150. */
beforeEach(() => {
  random.mockReturnValue(0.5);
  gener = new ParticleGener(area, 10, 20);
  gener.resGenMethod = () => create(Box);
  gener.emitNum = 1;
  gener.emitInterv.splice(0, 2, ...always(1000));
  gener.liveDura = always(300);
  gener.dieDura = always(150);
  gener.emitSpeed = always(0.1);
  gener.emitAngle = always(0);
  gener.g = 0;
});

afterEach(() => {
  gener.stop();
  run(600);
});

const only = (): Sprite => area.childAt(0)!;

test('a particle flies, rests while it dies, and is used again', () => {
  gener.start();
  gener.start();
  expect(area.numChildren).toBe(1);
  const first = only();
  run(300);
  expect([first.x, first.y]).toEqual([expect.closeTo(40), 20]);
  run(120);
  expect(first.x).toBeCloseTo(40);
  run(30);
  expect(area.numChildren).toBe(0);
  run(570);
  expect([only(), only().x]).toEqual([first, expect.closeTo(10)]);
});

test('acceleration and gravity count twice', () => {
  gener.a = [0.001, 0];
  gener.g = 0.0005;
  gener.start();
  run(300);
  expect(only().x).toBeCloseTo(10 + 0.1 * 300 + 0.001 * 300 ** 2);
  expect(only().y).toBeCloseTo(20 + 0.0005 * 300 ** 2);
});

test('the first flight begins as its picture was made, later ones as they were before', () => {
  gener.resGenMethod = (particle) => {
    particle.alpha = 0;
    return create(Box);
  };
  gener.liveChangeArgs = { alpha: 1 };
  gener.dieChangeArgs = { alpha: 0, rotation: 90 };
  gener.dieMoving = true;
  // Idle particles have their pictures already.
  for (let taken = 0; taken < 5; taken++) Particle.genInstance();
  gener.start();
  const particle = only();
  expect(particle.alpha).toBe(0);
  run(360);
  expect(particle.alpha).toBeCloseTo(0.6);
  expect(particle.x).toBeCloseTo(46);
  run(660);
  expect(only()).toBe(particle);
  expect([only().alpha, only().rotation]).toEqual([1, 0]);
});

test.each<[string, number, number, number | null]>([
  ['the lowest corner', 0, 5, 6],
  ['the highest corner', 0.999, 15, 26],
])('in a rectangle, %s', (_name, fraction, x, y) => {
  random.mockReturnValue(fraction);
  gener.emitType = ParticleEmitType.CUSTOM;
  gener.emitRect = { x: 5, y: 6, width: 10, height: 20 };
  gener.start();
  expect([only().x, only().y]).toEqual([x, y]);
});

test('on the visible pixels of a picture, or not at all', () => {
  const picture = area.parent!.addChild(create(Picture)).pos(100, 0);
  picture.size(2, 1);
  const pixels = new Uint8ClampedArray([0, 9, 9, 255, 7, 0, 0, 255]);
  vi.spyOn(picture, 'pixels').mockReturnValue(pixels);
  for (const draw of [0.5, 0, 0, 0.5, 0]) random.mockReturnValueOnce(draw);
  gener.emitType = ParticleEmitType.CUSTOM_VISIBLE;
  gener.emitArea = picture;
  gener.start();
  expect([only().x, only().y]).toEqual([101, 0]);
  pixels.fill(0);
  run(1020);
  expect(area.numChildren).toBe(0);
  picture.destroy();
});

test('a suspended emitter begins again, a stopped one does not', () => {
  const emitted = vi.fn();
  gener.emitMethod = emitted;
  gener.suspend(500);
  run(480);
  expect(emitted).not.toHaveBeenCalled();
  run(30);
  expect(emitted).toHaveBeenCalledOnce();
  gener.stop();
  run(1500);
  expect(emitted).toHaveBeenCalledOnce();
});

test('particles that were destroyed with their display are not used again', () => {
  const other = stage.addChild(create(Box));
  gener.emitObj = other;
  gener.start();
  const lost = other.childAt(0)!;
  expect([lost.x, lost.y]).toEqual([10, 20]);
  other.destroy();
  gener.emitObj = null;
  run(1020);
  expect(only()).not.toBe(lost);
  expect(only().destroyed).toBe(false);
});
