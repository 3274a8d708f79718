/*
 * Stacks the sections of a fortune's tip from top to bottom: head with picture and power,
 * experience bar, attributes, skill, description and buttons. The attribute, skill and description
 * boxes state no height, because their text varies in length; their y values are therefore only
 * starting places, and code that fills them has to move the later sections when a text grows. The
 * small padding boxes keep 8 pixels under such content.
 */
import { bar, box, custom, image, label, rich, view } from '#engine';
import { fateParts } from '../kit/fateParts';
import { pushButton } from '../kit/frames';
import { power } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';
import {
  tipAttributes,
  tipClose,
  tipGround,
  tipMargin,
  tipPlate,
  tipView,
  tipWidth,
} from '../kit/tipParts';

/**
 * The width left between the two side margins. The bar starts 4 further in and is 8 narrower than
 * its background, which leaves an even rim of 4 on each side; the heights, 30 and 22, do the same
 * above and below.
 */
const textWidth = tipWidth - 2 * tipMargin;
/**
 * The five action buttons share this height and width. No x is given, so these values alone do not
 * set the buttons apart sideways.
 */
const buttonRow = { y: 48, width: 150 } as const;

/** The tip of a fortune. */
export class yunshitipsUI extends view(
  'yunshitips',
  {
    backGround: tipGround(),
    boxHead: box(
      { width: tipWidth, height: 172 },
      {
        imgHead: tipPlate(),
        imgCtn: custom('EditorImg', { x: 38, y: 34, width: 106, height: 106, baseUI: true }),
        boxFate: custom(
          'FateGrid',
          { x: 38, y: 41, width: 106, height: 92, input: 'off' },
          { ctn: fateParts(106).ctn },
        ),
        labName: label({ x: 164, y: 40, fontSize: fontSize.large }),
        labLev: label({ x: 320, y: 40, fontSize: fontSize.large }),
        boxCP: power({ x: 156, y: 84 }),
      },
    ),
    boxExp: box(
      { y: 180, width: tipWidth, height: 44 },
      {
        imgExp: image({ ...skins.barBack, x: tipMargin, y: 4, width: textWidth, height: 30 }),
        barVal: bar({ ...skins.barBlue, x: tipMargin + 4, y: 8, width: textWidth - 8, height: 22 }),
        labVal: label({ y: 9, width: tipWidth, align: 'center', fontSize: 18, ...outlined }),
      },
    ),
    boxAttr: box(
      { y: 230, width: tipWidth },
      { listAttr1: tipAttributes(), padding: box({ height: 8 }) },
    ),
    boxSkill: box(
      { y: 300, width: tipWidth },
      { htmlSkill: rich({ x: tipMargin, width: textWidth }), padding: box({ height: 8 }) },
    ),
    boxDesc: box(
      { y: 360, width: tipWidth },
      { htmlDesc: rich({ x: tipMargin, width: textWidth }), padding: box({ height: 8 }) },
    ),
    boxBtn: box(
      { y: 460, width: tipWidth, height: 84 },
      {
        btnTakeOn: pushButton('佩 戴', 'green', buttonRow),
        btnTakeOff: pushButton('卸 下', 'blue', buttonRow),
        btnChange: pushButton('更 换', 'green', buttonRow),
        btnDevour: pushButton('吞 噬', 'red', buttonRow),
        btnGet: pushButton('收入背包', 'green', buttonRow),
      },
    ),
    ...tipClose(),
  },
  tipView,
) {}
