import type { Container } from 'pixi.js';

/** A moving picture that one of the two sides draws. */
export interface Drawing {
  readonly root: Container;
  /** Brings everything to the next frame. */
  step(): void;
  end(): void;
}

/** What both sides draw; whatever counts for the cost is taken from here. */
export const scene = {
  width: 750,
  height: 1334,
  nodes: 600,
  rows: 1000,
  rowHeight: 90,
  /** Pixels a frame. */
  scrollSpeed: 7,
  skeletons: 12,
  numbers: 60,
  movers: 20,
  /** Milliseconds of a frame. */
  frame: 1000 / 60,
  /** Milliseconds in which a number floats away and a picture moves to its next place. */
  way: 1000,
};

const words = '天地玄黄宇宙洪荒日月盈昃辰宿列张寒来暑往秋收冬藏闰余成岁律吕调阳云腾致雨露结为霜';

/** A name of four characters, the same for the same number. */
export function nameOf(index: number): string {
  return [3, 7, 11, 17].map((step) => words[(index * step) % words.length]).join('');
}

/** A place that looks scattered, the same for the same number. */
export function placeOf(index: number): { x: number; y: number } {
  return { x: (index % 20) * 34, y: (index * 397) % 1200 };
}
