import { image, type Props } from '#engine';
import type { Image } from '#src/customUI/Image';
import { skins } from './skins';
import { outlined } from './theme';

// What the results of battles have in common.

/** Light texts over the darkened battlefield. */
export const onDark = {
  ...outlined,
} as const;

/** Darkens the battlefield behind a result. */
export const resultGround = () => image({ ...skins.shade, width: 750, height: 1334, input: 'on' });

/** The ribbon with the verdict; it is placed by its middle, where it strikes the screen. */
export const verdict = (name: string, place: Props<Image>) =>
  image({
    skin: `ui/jiesuan/${name}.png`,
    anchorX: 0.5,
    anchorY: 0.5,
    x: 375,
    ...place,
  });

/** Turning rays behind a victory. */
export const rays = (y: number) =>
  image({
    skin: 'ui/baseUI/rays.png',
    width: 900,
    height: 900,
    anchorX: 0.5,
    anchorY: 0.5,
    x: 375,
    y,
  });

/** The dark band on which rewards lie. */
export const rewardBand = (y: number, height: number) =>
  image({ skin: 'ui/baseUI/band.png', width: 750, y, height });
