/*
 * Lays out the main screen of the ladder: five rivals on steps, a sheet with the player's own
 * figures, and a row of buttons below them. One builder makes all five rivals, so their children
 * have the same names and must be reached through box0 to box4. The labels of a rival have no text
 * here and stay blank until they are filled. Everything but the ground and the head bar sits in
 * one box, centred in height, so it moves as a whole when the screen is taller.
 */
import { box, custom, image, label, view } from '#engine';
import { figure, signButton } from '../kit/contestParts';
import { pageGround, redDot, roundButton, smallButton, titleBar, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * The name needs its ending: `img_cha.png` becomes `ui/kuafu/img_cha.png`.
 */
const path = (name: string) => `ui/kuafu/${name}`;

/**
 * Half of this width is taken from the middle that a rival is given: 375 puts the left edge at
 * 260, and 620 puts it at 505, so the right edge, 735, stays inside the 750 of the window. The 115
 * of boxModel is the same half written out, so it has to change together with the width.
 */
const cell = { width: 230, height: 300 } as const;

/** A rival on his step; `x` is the middle. */
const rival = (x: number, y: number) =>
  custom(
    'RivalInfoBox',
    { x: x - cell.width / 2, y, ...cell, input: 'on' },
    {
      imgBG: image({ skin: path('img_step.png'), y: 176 }),
      // The figure stands on its zero point.
      boxModel: box({ x: 115, y: 204, width: 0, height: 0, scaleX: 0.62, scaleY: 0.62 }),
      labRank: label({
        y: 210,
        width: cell.width,
        align: 'center',
        fontSize: fontSize.normal,
        ...outlined,
        color: textColor.gold,
      }),
      imgBG1: image({ ...skins.strip, y: 236, width: cell.width, height: 76 }),
      labName: label({
        y: 250,
        width: cell.width,
        align: 'center',
        fontSize: fontSize.small,
        ...outlined,
      }),
      labCP: label({
        y: 274,
        width: cell.width,
        align: 'center',
        fontSize: fontSize.small,
        ...outlined,
      }),
      imgCha: image({ skin: path('img_cha.png'), x: 172, y: 132 }),
    },
  );

/**
 * Spread into all six buttons at the foot, which keeps them on one line, 118 apart from 80 to 670.
 * The red dot has numbers of its own near the button at 434 and does not follow a change here.
 */
const signs = { y: 1008 } as const;

/** The player's place on the ladder, and the rivals on the steps above. */
export class kuafujingjiUI extends view(
  'kuafujingji',
  {
    imgAdptBg: pageGround('bg_ladder.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1090, centerY: 0, passThrough: true },
      {
        imgTitleBar: titleBar('跨服天梯'),
        btnIntro: roundButton('btn_help.png', { x: 46, y: 36 }),
        btnClose: roundButton('btn_close.png', { x: 704, y: 36 }),
        labTime2Over: label({ centerX: 0, y: 62, fontSize: fontSize.normal, ...outlined }),
        box0: rival(375, 106),
        box1: rival(130, 238),
        box2: rival(620, 238),
        box3: rival(252, 520),
        box4: rival(498, 520),
        imgPaper: image({ ...skins.paper, x: 10, y: 824, width: 730, height: 256, input: 'on' }),
        imgCounts: image({ ...skins.inset, x: 24, y: 838, width: 702, height: 100 }),
        ...figure('labMyRank', '我的排名', 42, 850, 130),
        ...figure('labMyScore', '天梯积分', 42, 892, 130),
        ...figure('labFightTime', '剩余挑战', 290, 850, 60),
        ...figure('labBuyTime', '可购次数', 290, 892, 60),
        btnBuyTime: roundButton('btn_add.png', { x: 448, y: 888 }),
        btnRefresh: smallButton('换一批', 'green', { x: 634, y: 888 }),
        btnRank: signButton(path('btn_rank.png'), '排 行', { ...signs, x: 80 }),
        btnRwd: signButton(path('btn_rwd.png'), '奖 励', { ...signs, x: 198 }),
        btnDazen: signButton(path('btn_hall.png'), '名人堂', { ...signs, x: 316 }),
        btnReport: signButton(path('btn_report.png'), '战 报', { ...signs, x: 434 }),
        btnEmbattle: signButton(path('btn_lineup.png'), '阵 容', { ...signs, x: 552 }),
        btnShop: signButton(path('btn_shop.png'), '商 店', { ...signs, x: 670 }),
        imgTipRecord: redDot({ x: 468, y: 976 }),
      },
    ),
  },
  wholeScreen,
) {}
