/*
 * Lays out the window for one cell: the figure and the defenders on top, then the earnings and
 * notes, and below the divider the attempts left, an item count and the button. Names, counts and
 * the button's text are left empty here and have to be set before they show anything. The
 * defenders and the earnings come from domainParts, so a change there also reaches xunbao4.
 */
import { box, custom, image, label, list, view } from '#engine';
import { closeButton, inMiddle, pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { defender, earnings, domainPath as path } from './domainParts';

/**
 * The inner widths are worked out by hand from these numbers and don't follow a change. The
 * divider, for one, leaves 17 on each side: 17 + 676 + 17 = 710. The card list is just as tight:
 * three defenders take 3 * 92 + 2 * 26 = 328 of 330, and two rows take 2 * 124 + 6 = 254, its
 * whole height.
 */
const size = { width: 710, height: 930 } as const;

/**
 * Spread first in each label, so that the label's own values win.
 */
const soft = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;

/** A cell that can be challenged. */
export class xunbao3UI extends view(
  'xunbao3',
  {
    boxWindow: box(size, {
      imgFrame: image({ ...skins.window, ...size }),
      imgTitle: image(
        { ...skins.titleBar, centerX: 0, y: -16, width: 360, height: 72 },
        { labPanel: label({ centerX: 0, centerY: -2, fontSize: fontSize.title, ...outlined }) },
      ),
      btnClose: closeButton(size.width),
      imgStage: image({ skin: path('stage.png'), x: 40, y: 76 }),
      // The figure stands on its zero point.
      boxModel: box({ x: 160, y: 372, width: 0, height: 0, scaleX: 0.82, scaleY: 0.82 }),
      labName: label({
        x: 308,
        y: 84,
        width: 360,
        fontSize: fontSize.large,
        color: textColor.onPaperTitle,
      }),
      imgCPName: image({ skin: 'ui/baseUI/art_zhanli.png', x: 308, y: 122, width: 56, height: 26 }),
      labCP: label({ x: 374, y: 123, fontSize: fontSize.large, color: textColor.onPaper }),
      imgTeam: image({ ...skins.inset, x: 300, y: 160, width: 370, height: 272 }),
      listCard: list({
        x: 320,
        y: 172,
        width: 330,
        height: 254,
        columns: 3,
        spaceX: 26,
        spaceY: 6,
        cell: defender(),
      }),
      labTitle: label({ x: 46, y: 456, color: textColor.onPaperTitle }),
      listRwd: earnings({ x: 46, y: 494, width: 620 }, 200),
      labTip: label({ ...soft, x: 46, y: 552, width: 620, wordWrap: true, leading: 6 }),
      labTipRefresh: label({
        x: 46,
        y: 612,
        width: 620,
        text: '此地情况已有变化，地图已为你刷新',
        fontSize: fontSize.small,
        color: textColor.bad,
      }),
      imgLine: image({ skin: 'ui/baseUI/divider.png', x: 17, y: 646, width: 676, height: 12 }),
      labFree: label({ x: 150, y: 680, text: '剩余挑战', color: textColor.onPaperSoft }),
      labFreeCnt: label({ x: 250, y: 677, fontSize: fontSize.large, color: textColor.onPaper }),
      imgOrder: image(
        { ...skins.coinPlate, x: 400, y: 670, width: 160, height: 44, input: 'on' },
        {
          imgItem: custom('EditorImg', { x: 6, y: 2, width: 40, height: 40 }),
          labItemCnt: label({
            x: 50,
            y: 11,
            width: 96,
            align: 'center',
            color: textColor.onLacquer,
          }),
        },
      ),
      labTime: label({ ...soft, y: 726, width: size.width, align: 'center' }),
      btnCha: pushButton('', 'orange', { x: size.width / 2, y: 806, width: 240 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
