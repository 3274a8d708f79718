/*
 * Lays out a merchant's window: a speaker with a portrait and words on top, one horizontal row of
 * goods below.
 */
import { list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { speaker } from './dialogParts';
import { goods } from './dreamParts';

/**
 * The speaker takes its width from here too, so it follows the frame.
 */
const size = { width: 680, height: 680 } as const;

/** A merchant with a few things to sell. */
export class dreamlandshopUI extends view(
  'dreamlandshop',
  {
    ...windowFrame('幻境商人', size.width, size.height),
    ...speaker('labDesc', size.width, 'card_200043.png'),
    listGoods: list({
      centerX: 0,
      y: 372,
      height: 256,
      spaceX: 11,
      horizontal: true,
      cell: goods(),
    }),
  },
  inMiddle(size.width, size.height),
) {}
