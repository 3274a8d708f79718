import { frameLoop, type List } from '#engine';

/** Pixels a frame: a fast throw. */
const speed = 100;
const rounds = 6;

/**
 * Main-thread milliseconds of each frame while a list goes from its top to its end. Every round does
 * the same, give or take a frame, so the least time of each frame counts.
 */
export async function scrollCosts(list: List): Promise<number[]> {
  const all: number[][] = [];
  while (all.length < rounds) all.push(await scroll(list));
  const shortest = all.reduce((a, b) => (a.length < b.length ? a : b));
  return shortest.map((_, index) => Math.min(...all.map((costs) => costs[index]!)));
}

function scroll({ scrollBar }: List): Promise<number[]> {
  const costs: number[] = [];
  const frame = frameLoop.frame;
  return new Promise((resolve) => {
    scrollBar.value = 0;
    frameLoop.frame = () => {
      const start = performance.now();
      scrollBar.value += speed;
      frame.call(frameLoop);
      costs.push(performance.now() - start);
      if (scrollBar.value < scrollBar.max) return;
      frameLoop.frame = frame;
      resolve(costs);
    };
  });
}
