/*
 * Shows two players facing each other across a picture, with a time label and a close button, in
 * boxes that mirror each other around the middle.
 */
import { box, custom, image, label, view } from '#engine';
import { inMiddle, roundButton } from '../kit/frames';
import { onDark, rewardBand } from '../kit/resultParts';
import { fontSize } from '../kit/theme';

/**
 * Centred in the 180 wide box: 30 + 120 + 30.
 */
const portrait = { x: 30, width: 120, height: 120 } as const;

/**
 * Starts 16 below the portrait. Both sides can share it because positions count from each player's
 * own box.
 */
const name = { ...onDark, y: 136, width: 180, align: 'center', fontSize: fontSize.normal } as const;

/** Two players are about to fight. */
export class PK21UI extends view(
  'PK21',
  {
    boxContainer: box(
      { width: 750, height: 420 },
      {
        imgBand: rewardBand(0, 420),
        boxMyInfo: box(
          { x: 80, y: 104, width: 180, height: 170 },
          { imgMyHead: custom('RoundImg', portrait), labMyName: label(name) },
        ),
        imgVS: image({ skin: 'ui/zhandou/vs.png', centerX: 0, y: 130, width: 120, height: 115 }),
        boxRivalInfo: box(
          { x: 490, y: 104, width: 180, height: 170 },
          { imgRivalHead: custom('RoundImg', portrait), labRivalName: label(name) },
        ),
        labTime: label({ ...onDark, centerX: 0, y: 310, fontSize: fontSize.large }),
        btnClose: roundButton('btn_close.png', { x: 704, y: 72 }),
      },
    ),
  },
  inMiddle(750, 420),
) {}
