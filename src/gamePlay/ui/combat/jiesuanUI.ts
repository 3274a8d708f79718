/*
 * Lays out the panel of hunting gains: title, duration, level with experience bar, and the items
 * earned. Most parts are direct children of the view and not of the dark ground, so moving the
 * ground means moving them as well. The ground takes input while the view itself is set to pass
 * through, which sets the panel apart from its surroundings. The icon lies 4 inside its plate (108
 * + 4 = 112, 96 - 8 = 88), and the experience bar keeps the same inset in its back.
 */
import { bar, box, custom, image, label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { inMiddle } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Serves the pictures of the common folder: rays.png becomes ui/baseUI/rays.png. The title picture
 * lies in another folder and is therefore written out in full.
 */
const path = (name: string) => `ui/baseUI/${name}`;

/** What the party has earned by hunting. A tap beside it closes it. */
export class jiesuanUI extends view(
  'jiesuan',
  {
    imgRays: image({ skin: path('rays.png'), centerX: 0, y: -110 }),
    imgTitle: image({ skin: 'ui/jiesuan/art_earned.png', centerX: 0, y: 10 }),
    imgHunt: image(
      { ...skins.strip, centerX: 0, y: 116, width: 400, height: 44 },
      {
        labHuntName: label({
          ...outlined,
          x: 88,
          y: 10,
          text: '冒险时长',
          fontSize: fontSize.normal,
        }),
        labHuntT: label({ ...outlined, x: 226, y: 10, fontSize: fontSize.normal }),
      },
    ),
    imgGround: image({ ...skins.dark, x: 75, y: 172, width: 600, height: 470, input: 'on' }),
    imgHeadPlate: image({ skin: path('slot.png'), x: 108, y: 204, width: 96, height: 96 }),
    imgIcon: custom('EditorImg', { x: 112, y: 208, width: 88, height: 88 }),
    labLev: label({ ...outlined, x: 222, y: 212, fontSize: fontSize.large, color: textColor.gold }),
    imgExpBack: image(
      { ...skins.barBack, x: 220, y: 252, width: 416, height: 32 },
      {
        progExp: bar({ ...skins.barGold, x: 4, y: 4, width: 408, height: 24 }),
        labExp: label({ ...outlined, centerX: 0, centerY: 0, fontSize: fontSize.small }),
      },
    ),
    imgLine: image({ skin: path('divider.png'), x: 115, y: 314, width: 520, height: 12 }),
    boxItems: box(
      { x: 75, y: 334, width: 600, height: 290 },
      {
        listItems: list({
          centerX: 0,
          centerY: 0,
          spaceX: 8,
          spaceY: 4,
          cell: itemCell({ width: 108 }),
        }),
      },
    ),
    // The words of the screen below would shine through.
    imgClose: image({ ...skins.coinPlate, centerX: 0, y: 650, width: 220, height: 42 }),
    labClose: label({ ...outlined, centerX: 0, y: 660, text: '点击空白处关闭', fontSize: 20 }),
  },
  { ...inMiddle(750, 700), passThrough: true },
) {}
