/*
 * Stacks the hunting battlefield in layers, with effects below and above the units and words on
 * top.
 */
import { box, each, image, view } from '#engine';
import { blackGround, wholeScreen } from '../kit/frames';
import { combatStage } from './combatStage';

/** Of the eight places: where the feet stand, seen from the middle of the screen. */
const feet: { readonly [place: string]: readonly [x: number, y: number] } = {
  2: [250, 190],
  0: [290, -70],
  1: [270, 60],
  5: [96, 120],
};

/**
 * Shared by both sides; the enemy's is flipped from x 750, so a local x of 250 appears at 500.
 */
const ground = { width: 750, height: 600, centerY: -40 } as const;

/**
 * Both sides pass the same local positions; the flip does the rest.
 */
const placeAt = (name: string, isFoe: boolean) => {
  // The last character is the key, so names must end in 0, 1, 2 or 5; another ending throws here.
  const [x, y] = feet[name.at(-1)!]!;
  // Turns y from the middle into y from the top: 300 + 120 = 420 for place 5.
  return combatStage(x, ground.height / 2 + y, isFoe);
};

/** The party hunts on while the player is elsewhere. */
export class zhandou1UI extends view(
  'zhandou1',
  {
    imgAdptBg: blackGround(),
    imgField: image({ centerX: 0, centerY: 0 }),
    boxLowEffLayer: box({ width: 0, height: 0 }),
    boxSelfStage: box(
      ground,
      each(['boxSelfStage0', 'boxSelfStage1', 'boxSelfStage5', 'boxSelfStage2'], (_, name) =>
        placeAt(name, false),
      ),
    ),
    boxTargetStage: box(
      { ...ground, x: 750, scaleX: -1 },
      each(['boxTarStage0', 'boxTarStage1', 'boxTarStage5', 'boxTarStage2'], (_, name) =>
        placeAt(name, true),
      ),
    ),
    boxHighEffLayer: box({ width: 0, height: 0 }),
    boxWordLayer: box({ width: 0, height: 0 }),
  },
  wholeScreen,
) {}
