/*
 * Lays out the card of another player: head, name, clan and power above, the line-up in the
 * middle, and the actions below. `labVip` and the score labels start at the same place, 500 and
 * 104, so they are alternatives for different uses of the window. `btnCha` stands outside
 * `boxOper`, so hiding that box leaves it in place; its y of 700 equals 590 + 110, level with
 * `btnBlock` inside the box.
 */
import { box, custom, image, label, list, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { partnerCell, power } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The line-up is centred in this width by hand: 130 + 400 + 130 = 660.
 */
const size = { width: 660, height: 760 } as const;

/**
 * Spread first in the labels, so that a `color` written after it wins, as in `labVip` and
 * `labClan`. Put last, it would turn them all soft again.
 */
const soft = { fontSize: fontSize.normal, color: textColor.onPaperSoft } as const;

/** Another player. */
export class PK4UI extends view(
  'PK4',
  {
    ...windowFrame('江湖侠客', size.width, size.height),
    imgCard: image({ ...skins.paper, x: 32, y: 76, width: 596, height: 156 }),
    imgHead: custom('RoundImg', { x: 62, y: 104, width: 96, height: 96 }),
    imgBorder: image({ x: 52, y: 94, width: 116, height: 116 }),
    imgBG: image({ skin: 'ui/baseUI/di_lv3.png', x: 86, y: 188 }),
    labLev: label({
      x: 86,
      y: 191,
      width: 48,
      align: 'center',
      fontSize: 17,
      color: textColor.white,
    }),
    labName: label({
      x: 188,
      y: 102,
      width: 300,
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    labVip: label({ ...soft, x: 500, y: 104, color: textColor.bad }),
    /** Where players are challenged for their places. */
    labScoreName: label({ ...soft, x: 500, y: 104 }),
    labScore: label({ ...soft, x: 552, y: 104, color: textColor.onPaperTitle }),
    labClanName: label({ ...soft, x: 188, y: 142, text: '家族' }),
    labClan: label({
      ...soft,
      x: 244,
      y: 142,
      width: 370,
      color: textColor.onPaper,
    }),
    boxPower: power({ x: 184, y: 172 }),
    imgLineUp: image({ ...skins.inset, x: 32, y: 244, width: 596, height: 340 }),
    labFormat: label({ ...soft, x: 52, y: 258, color: textColor.onLacquerSoft }),
    listCard: list({
      x: 130,
      y: 290,
      width: 400,
      columns: 3,
      spaceX: 41,
      spaceY: 8,
      cell: partnerCell(),
    }),
    boxOper: box(
      { y: 590, width: size.width, height: 150 },
      {
        btnAdd: pushButton('加为好友', 'green', { x: 200, y: 36 }),
        btnPriChat: pushButton('私 聊', 'blue', { x: 460, y: 36 }),
        btnBlock: pushButton('屏 蔽', 'red', { x: 200, y: 110 }),
      },
    ),
    btnCha: pushButton('切 磋', 'orange', { x: 460, y: 700 }),
  },
  inMiddle(size.width, size.height),
) {}
