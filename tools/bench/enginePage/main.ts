import { autoDetectRenderer, type Renderer } from 'pixi.js';
import { loadAssets } from './assets';
import * as bare from './bare';
import { type Drawing, scene } from './Drawing';
import * as layer from './layer';

const rounds = 30;
const warmUp = 10;
const frames = 60;
/** Few pixels, because machines without a graphics chip would spend all their time on them. */
const resolution = 0.25;

export interface Cost {
  name: string;
  /** Main-thread milliseconds a frame. */
  layer: number;
  bare: number;
}

const cases = {
  [`${scene.nodes} static nodes with labels`]: 'nodes',
  [`list of ${scene.rows} rows scrolling`]: 'list',
  [`${scene.skeletons} skeletons, ${scene.numbers} floating numbers, ${scene.movers} tweens`]:
    'movement',
} as const;

/** Lets the page work off what the last frame has left. */
function nextFrame(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve));
}

/** Milliseconds of each frame; the first ones, which upload textures, are left out. */
async function measure(renderer: Renderer, drawing: Drawing): Promise<number[]> {
  const costs: number[] = [];
  for (let frame = -warmUp; frame < frames; frame++) {
    await nextFrame();
    const start = performance.now();
    drawing.step();
    renderer.render(drawing.root);
    if (frame >= 0) costs.push(performance.now() - start);
  }
  return costs;
}

/** Every round does the same work frame by frame, so the least time of each one counts. */
function summary(rounds: number[][]): number {
  let sum = 0;
  for (let frame = 0; frame < frames; frame++) {
    sum += Math.min(...rounds.map((costs) => costs[frame]!));
  }
  return sum / frames;
}

async function run(): Promise<Cost[]> {
  const { width, height } = scene;
  const renderer = await autoDetectRenderer({ preference: 'webgl', width, height, resolution });
  await loadAssets();
  const costs: Cost[] = [];
  for (const [name, key] of Object.entries(cases)) {
    const times = { layer: [] as number[][], bare: [] as number[][] };
    // By turns, so that whatever else the machine does hits both sides.
    for (let round = 0; round < rounds * 2; round++) {
      const side = round % 2 ? 'layer' : 'bare';
      const drawing = (side === 'layer' ? layer : bare)[key]();
      times[side].push(await measure(renderer, drawing));
      drawing.end();
    }
    costs.push({ name, layer: summary(times.layer), bare: summary(times.bare) });
  }
  return costs;
}

Object.assign(window, { costs: run() });
