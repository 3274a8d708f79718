/*
 * Lays out the main page of the season: its times and the tier in the upper hall, progress to the
 * next tier below, then the tier's reward, the matches left and the way into a match. The contents
 * stand in one box of 750 by 1030 that is centred on the screen, so their places are relative to
 * it and not to the screen's top. Each bar is drawn over a slightly larger ground: the upper one
 * has 4 to spare on every side. Two buttons are present but start hidden.
 */
import { bar, box, image, label, list, rich, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { signButton } from '../kit/contestParts';
import {
  claimButton,
  helpButton,
  pageGround,
  pushButton,
  redDot,
  roundButton,
  smallButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { path, tierIcon } from './kingsRoadParts';

/**
 * Soft label of normal size for a caption next to a larger value. The caption of the next tier
 * stands at y 432 while the tier's name stands at 430, since its larger letters need a little more
 * height to sit on the same line. The current tier's name in the hall works differently: its gold
 * colour comes after the spread outline style, so it wins over a colour that style may bring. It
 * starts at y 368, just under the tier icon, which is 220 high around 254 and so ends at 364.
 */
const caption = (x: number, y: number, text: string) =>
  label({ x, y, text, fontSize: fontSize.normal, color: textColor.onPaperSoft });

/** How the player stands in the season, the reward of the next tier, and the way into a match. */
export class chaofanduanweiUI extends view(
  'chaofanduanwei',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1030, centerY: -2 },
      {
        ...windowFrame('跨服段位', 750, 1030),
        btnIntro: helpButton(),
        imgHall: image({ skin: path('hall.png'), x: 30, y: 66 }),
        labUsual: label({ x: 50, y: 80, text: '常规赛', fontSize: fontSize.small, ...outlined }),
        labSeasonT: rich({
          x: 124,
          y: 80,
          width: 570,
          height: 24,
          style: { color: textColor.onLacquer, fontSize: fontSize.small },
        }),
        labKing: label({ x: 50, y: 108, text: '王者赛', fontSize: fontSize.small, ...outlined }),
        labKingT: label({
          x: 124,
          y: 108,
          text: '敬请期待',
          fontSize: fontSize.small,
          color: textColor.onLacquerSoft,
        }),
        btnSeasonRst: signButton(path('btn_result.png'), '个人战绩', { x: 98, y: 194 }, outlined),
        btnSeasonTop: signButton(path('btn_top.png'), '赛季传奇', { x: 98, y: 328 }, outlined),
        btnChlgRcd: signButton(path('btn_record.png'), '挑战记录', { x: 652, y: 194 }, outlined),
        btnShop: signButton(path('btn_shop.png'), '段位商店', { x: 652, y: 328 }, outlined),
        labLev: label({
          x: 225,
          y: 368,
          width: 300,
          align: 'center',
          text: '段位名称',
          fontSize: fontSize.title,
          ...outlined,
          color: textColor.gold,
        }),
        caption1: caption(52, 432, '下一段位'),
        labNextLev: label({
          x: 152,
          y: 430,
          text: '段位名字',
          fontSize: fontSize.large,
          color: textColor.onPaperTitle,
        }),
        btnLevIntro: smallButton('段位说明', 'green', { x: 640, y: 444 }),
        imgUpBack: image({ ...skins.barBack, x: 50, y: 478, width: 650, height: 30 }),
        prgUpLev: bar({ ...skins.barGold, x: 54, y: 482, width: 642, height: 22 }),
        imgDownBack: image({ ...skins.barBack, x: 50, y: 510, width: 650, height: 14 }),
        prgDowLev: bar({ ...skins.barJade, x: 54, y: 512, width: 642, height: 10 }),
        labPoints: label({
          x: 275,
          y: 482,
          width: 200,
          align: 'center',
          text: '20/20',
          fontSize: fontSize.small,
          ...outlined,
        }),
        labUpLevDesc: label({
          x: 50,
          y: 532,
          width: 650,
          align: 'center',
          fontSize: fontSize.normal,
          color: textColor.bad,
        }),
        imgReward: image({ ...skins.paper, x: 34, y: 566, width: 682, height: 190 }),
        labLevRwdDesc: rich({
          x: 56,
          y: 582,
          width: 560,
          height: 28,
          style: { color: textColor.onPaper, fontSize: fontSize.normal },
        }),
        btnRwdInfo: roundButton('btn_help.png', { x: 676, y: 602, skin: path('btn_rwd.png') }),
        listLevRwd: list({
          x: 56,
          y: 626,
          width: 450,
          height: 106,
          spaceX: 8,
          horizontal: true,
          cell: itemIcon(),
        }),
        btnGetLevRwd: claimButton({ x: 610, y: 688, width: 160 }),
        imgTipLevRwd: redDot({ x: 684, y: 662 }),
        imgMatches: image({ ...skins.inset, x: 34, y: 770, width: 682, height: 60 }),
        labMatches: label({ x: 60, y: 788, text: '匹配次数', color: textColor.onLacquerSoft }),
        labChlgT: label({
          x: 160,
          y: 786,
          text: '3/3',
          fontSize: fontSize.large,
          ...outlined,
        }),
        btnBuyChlgT: roundButton('btn_add.png', { x: 262, y: 800 }),
        labPurchases: label({
          x: 430,
          y: 788,
          text: '剩余购买次数：',
          color: textColor.onLacquerSoft,
        }),
        labChlgTByYB: label({ x: 590, y: 786, text: '10', fontSize: fontSize.large, ...outlined }),
        btnFmt: signButton(path('btn_fmt.png'), '布 阵', { x: 110, y: 894 }),
        btnFindTarget: pushButton('进入匹配', 'orange', {
          x: 375,
          y: 910,
          width: 300,
          height: 84,
          labelSize: fontSize.title,
        }),
        // Its place in the middle is that from which it grows.
        imgLev: tierIcon({ x: 375, y: 254, width: 220, height: 220, anchorX: 0.5, anchorY: 0.5 }),
        // Nothing lies behind these yet.
        btnCombatWord: smallButton('战前宣言', 'green', { x: 640, y: 880, visible: false }),
        btnTask: smallButton('王者之证', 'yellow', { x: 640, y: 940, visible: false }),
      },
    ),
  },
  wholeScreen,
) {}
