import { box, image, label, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { signButton } from '../kit/contestParts';
import { pageGround, pushButton, redDot, roundButton, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { domainPath as path, timePlate } from './domainParts';

/** The player's own territory, and the ways to those that can be taken. */
export class xunbaoUI extends view(
  'xunbao',
  {
    imgAdptBg: pageGround('bg_domain1.jpg'),
    headBar: headBar(),
    boxTop: box(
      { top: 112, width: 750, height: 120, passThrough: true },
      {
        imgTitle: image(
          { ...skins.titleBar, x: 205, width: 340, height: 68 },
          { labName: label({ centerX: 0, centerY: -2, fontSize: fontSize.title, ...outlined }) },
        ),
        btnIntro: roundButton('btn_help.png', { x: 44, y: 34 }),
        btnClose: roundButton('btn_close.png', { x: 706, y: 34 }),
        labLev: label({
          y: 74,
          width: 750,
          align: 'center',
          fontSize: fontSize.large,
          ...outlined,
          color: textColor.gold,
        }),
      },
    ),
    boxTreasure: box(
      { width: 300, height: 300, centerX: 0, centerY: 90 },
      {
        imgTreasure: image({ skin: path('treasure.png'), x: 30, input: 'on' }),
        imgTime: timePlate({ x: 45, y: 236 }),
      },
    ),
    boxBottom: box(
      { bottom: 118, width: 750, height: 214 },
      {
        imgPaper: image({ ...skins.paper, x: 10, width: 730, height: 206, input: 'on' }),
        boxUp: box(
          { x: 32, y: 26, width: 400, height: 160 },
          {
            labUp: label({ text: '提升领地，收益更丰', color: textColor.onPaperTitle }),
            imgCost: pricePlate('imgSrc', 'labSrc', { y: 46, width: 220 }),
            btnUp: pushButton('升 级', 'orange', { x: 320, y: 70, width: 150 }),
            imgTipUp: redDot({ x: 388, y: 42 }),
            labCost: label({
              y: 112,
              text: '矿石精华由各处领地产出',
              fontSize: fontSize.small,
              color: textColor.onPaperSoft,
            }),
          },
        ),
        labMaxLev: label({
          x: 32,
          y: 84,
          width: 400,
          align: 'center',
          text: '领地已升至最高等级',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        btnEarn: signButton(path('btn_earn.png'), '我的领地', { x: 520, y: 78 }),
        btnFloor: signButton(path('btn_area.png'), '领 域', { x: 650, y: 78 }),
      },
    ),
  },
  wholeScreen,
) {}
