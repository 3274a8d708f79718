/*
 * Lays out a window with one list of claim rows on an inset page.
 */
import { box, image, list, view } from '#engine';
import { claimRow } from '../kit/claimParts';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';

/**
 * Box, frame and centring all read this. The inset's 646 pixels are set apart from it and leave 32
 * on either side.
 */
const size = { width: 710, height: 900 } as const;

/** All rewards for the stars of the gem dungeon. */
export class guanfuxuanshang1UI extends view(
  'guanfuxuanshang1',
  {
    boxWindow: box(size, {
      ...windowFrame('星级奖励', size.width, size.height),
      imgPage: image({ ...skins.inset, x: 32, y: 72, width: 646, height: 790 }),
      listRwd: list({ x: 40, y: 84, width: 630, height: 766, spaceY: 6, cell: claimRow() }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
