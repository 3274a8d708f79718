import { bar, box, image, label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { hidesBar, pushButton, roundButton, smallButton } from '../kit/frames';
import { onDark, rays, resultGround, rewardBand, verdict } from '../kit/resultParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** A victory with what it has brought. */
export class jiesuan2UI extends view(
  'jiesuan2',
  {
    imgAdptBg: resultGround(),
    // The tutorial leaves all of it bright.
    boxResult: box(
      { width: 750, height: 900, centerY: -30, input: 'on' },
      {
        imgEff: rays(170),
        imgTitle: verdict('victory', { y: 170 }),
        imgBand: rewardBand(330, 424),
        labMapType: label({ ...onDark, centerX: 0, y: 388, fontSize: fontSize.large }),
        boxHuntInfo: box(
          { x: 145, y: 430, width: 460, height: 40 },
          {
            labLev: label({
              ...onDark,
              y: 5,
              width: 96,
              fontSize: fontSize.large,
              color: textColor.gold,
            }),
            imgExpBack: image(
              { ...skins.barBack, x: 100, y: 4, width: 360, height: 30 },
              {
                progExp: bar({ ...skins.barGold, x: 4, y: 4, width: 352, height: 22 }),
                labExp: label({ ...onDark, centerX: 0, centerY: 0, fontSize: fontSize.small }),
              },
            ),
          },
        ),
        boxItems: box(
          { y: 484, width: 750, height: 150 },
          {
            listItems: list({
              centerX: 0,
              height: 150,
              spaceX: 15,
              rows: 1,
              cell: itemCell({ width: 106 }),
            }),
          },
        ),
        btnStatistics: smallButton('战 报', 'green', { x: 375, y: 670 }),
        btnClose: pushButton('确 定', 'blue', { x: 230, y: 780 }),
        btnConfirm: pushButton('下一关', 'orange', { x: 520, y: 780 }),
        labCloseCD: label({ ...onDark, centerX: 0, y: 840, fontSize: 20 }),
      },
    ),
    btnBack: roundButton('btn_back.png', { x: 60, y: 60, visible: false }),
  },
  { width: 750, height: 1334 },
  hidesBar,
) {}
