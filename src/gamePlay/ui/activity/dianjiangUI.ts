/*
 * Lays out the page for an event's summons: a clipped stage with three heroes, the progress
 * towards a reward, and the two buttons for one or ten summons with their prices. Parts in
 * boxStage count from the stage's corner at (6, 2), while the card, buttons and tip above it count
 * from the page. That is why btnChange has x 339 to stand under the hero at 333. labTime and
 * boxCost share the same place, and labTime starts hidden, so showing it means hiding the price.
 */
import { bar, box, custom, each, image, label, rich, view } from '#engine';
import { pricePlate } from '../kit/cells';
import { pushButton, redDot, roundButton, smallButton } from '../kit/frames';
import { partnerCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { pageSize } from './frameParts';

/**
 * Gives the box, its clip and the veil the same measure. Without the clip, the land, which starts
 * at (-42, -330), would spill over the page. The veil ends at 406 + 44 = 450, the lower edge of
 * the stage.
 */
const stage = { width: 666, height: 450 } as const;

/** Where the heroes stand: the first one in front, the others behind it. */
const front = { x: 333, y: 352, width: 280, height: 392 } as const;
/**
 * Keeps the front hero's proportions: 280 / 392 and 205 / 287 are both 5 to 7. The feet are 30
 * higher than in front, and the half alpha sets these two back.
 */
const behind = { y: 322, width: 205, height: 287, alpha: 0.5 } as const;
/**
 * In the order of img0, img1 and img2; a further image needs its own entry. The outer two stand
 * 195 to each side of 333. With anchorX 0.5 and anchorY 1, x and y mark the middle of the feet, so
 * the front hero reaches up to 352 - 392 = -40 and the clip takes off the top 40.
 */
const places = [front, { ...behind, x: 528 }, { ...behind, x: 138 }];

/** Summons of an event, with three heroes that come more often. */
export class dianjiangUI extends view(
  'dianjiang',
  {
    boxStage: box(
      { x: 6, y: 2, ...stage, clip: { x: 0, y: 0, ...stage } },
      {
        imgLand: image({ skin: 'ui/common/bg_yang.jpg', x: -42, y: -330 }),
        imgGlow: image({ skin: 'ui/zhaohuan/glow.png', x: 133, y: 20, blend: 'add', alpha: 0.6 }),
        imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 223, y: 318, width: 220, height: 56 }),
        ...each(['img0', 'img1', 'img2'], (index) =>
          image({ ...places[index]!, anchorX: 0.5, anchorY: 1, input: 'on' }),
        ),
        imgUp: image(
          { ...skins.strip, x: 176, y: 44, width: 100, height: 40 },
          {
            labUp: label({
              ...outlined,
              centerX: 0,
              centerY: 0,
              text: 'UP',
              fontSize: fontSize.large,
              color: textColor.gold,
            }),
          },
        ),
        imgVeil: image({ ...skins.shade, y: 406, width: stage.width, height: 44 }),
      },
    ),
    boxCard: partnerCell({ x: 20, y: 12, scaleX: 0.8, scaleY: 0.8 }),
    btnIntro: roundButton('btn_help.png', { x: 636, y: 38 }),
    btnGift: smallButton('点将礼包', 'yellow', { x: 530, y: 38 }),
    btnChange: smallButton('点击切换UP英雄', 'green', {
      x: 339,
      y: 379,
      width: 220,
      labelSize: 22,
    }),
    htmlTip: rich({ x: 139, y: 416, width: 400 }),
    labProName: label({ x: 22, y: 474, text: '累计点将：', color: textColor.onPaper }),
    labPro: label({ x: 128, y: 474, color: textColor.onPaperTitle }),
    imgProBack: image({ ...skins.barBack, x: 18, y: 510, width: 520, height: 28 }),
    proVal: bar({ ...skins.barGold, x: 22, y: 514, width: 512, height: 20 }),
    imgItem: custom(
      'IconGridNameCell',
      { x: 556, y: 460, width: 106, height: 106, input: 'on' },
      { ctn: box({ width: 106, height: 106, input: 'off' }) },
    ),
    imgTip: redDot({ x: 656, y: 468 }),
    boxCost: pricePlate('imgCost', 'labCost', { x: 75, y: 598, width: 220 }),
    labTime: label({
      x: 85,
      y: 604,
      width: 200,
      align: 'center',
      text: '免费',
      visible: false,
      fontSize: fontSize.large,
      color: textColor.good,
    }),
    boxCost1: pricePlate('imgCost1', 'labCost1', { x: 383, y: 598, width: 220 }),
    btnOne: pushButton('单次点将', 'green', { x: 185, y: 692, width: 240, height: 80 }),
    btnTen: pushButton('十连点将', 'orange', { x: 493, y: 692, width: 240, height: 80 }),
    imgTipFree: redDot({ x: 298, y: 660 }),
  },
  pageSize,
) {}
