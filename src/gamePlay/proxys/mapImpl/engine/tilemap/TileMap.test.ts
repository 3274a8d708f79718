/*
 * Drives a `TileMap` without a loader, reading the wanted names from its list and the scale of the
 * preview from its first child.
 */
import { Texture, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { CellGrid } from '../CellGrid';
import type { MapConfig } from '../MapConfig';
import { TileMap } from './TileMap';

const clips = new CellGrid(5000, 3000, 256, 256);
const config = { width: 5000, height: 3000, clips } as MapConfig;

test('tiles are asked for once, by row and column, while they are in view', () => {
  const map = new TileMap();
  map.reset(config);
  // The view lies in column 11 and row 4; the range widens that to columns 10 to 13 and rows 3 to
  // 6, so 4 * 4 = 16 tiles.
  const view = { x: 11 * 256 + 10, y: 4 * 256 + 10, width: 20, height: 20 };
  map.updateShowClips(view);
  expect([map.awaitLoadClip.length, map.awaitLoadClip[0]]).toEqual([16, 'yx_03_10.jpg']);
  map.awaitLoadClip.length = 0;
  // 100 pixels on, the range is the same, so nothing is asked for again although no picture has
  // come.
  map.updateShowClips({ ...view, x: view.x + 100 });
  expect(map.awaitLoadClip).toEqual([]);
  // One tile on, the columns are 11 to 14, and only 14 is new.
  map.updateShowClips({ ...view, x: view.x + 256 });
  expect(map.awaitLoadClip).toEqual([3, 4, 5, 6].map((row) => `yx_0${row}_14.jpg`));
});

test('a small picture covers the whole map; without one nothing is stretched', () => {
  const map = new TileMap();
  map.reset(config);
  const preview = map.childAt(0)!;
  map.resetMakerImage(new Texture({ source: new TextureSource({ width: 100, height: 50 }) }));
  expect([preview.scaleX, preview.scaleY]).toEqual([50, 60]);
  map.resetMakerImage(null);
  expect([preview.scaleX, preview.scaleY]).toEqual([10, 10]);
});
