/*
 * Lays out the page for wishes: the tree in the middle, round buttons with their captions at the
 * sides, five camp tabs below, and the wish button with its cost at the bottom. `boxTip` and
 * `boxChoose` are strips of the same place and size, one for a text set at run time and one with a
 * fixed request, so they are meant to take turns. `boxEff` has no size and serves as a point for
 * an effect over the tree.
 */
import { box, button, custom, each, image, label, type Props, tab, view } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { pushButton, redDot, roundButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { altarPage, countCell } from './wishParts';

/**
 * Takes the file name with its ending.
 */
const path = (name: string) => `ui/longshenjitan/${name}`;

/**
 * Lets x and y mean the middle of a picture, so that a caption can be centred below a button by
 * using the same x.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/**
 * From one camp tab to the next: the five start at 0, 138, 276, 414 and 552 within `tabType`.
 */
const lanternStep = 138;

/**
 * The place is spread last, so it can also override the anchor or the skin.
 */
const knob = (picture: string, place: Props<ScaleButton>) =>
  custom('ScaleButton', { ...byMiddle, skin: path(picture), ...place });

/**
 * Here x is the middle of the text, the same as for the button above it. With 690 the label spans
 * 630 to 750.
 */
const sign = (text: string, x: number, y: number) =>
  label({ x: x - 60, y, width: 120, align: 'center', text, fontSize: fontSize.small, ...outlined });

/** Wishes for heroes of one camp. */
export class longshenjitan1UI extends view(
  'longshenjitan1',
  {
    imgLand: image({ centerX: 0, centerY: -90, width: 1380, height: 1840, visible: false }),
    boxCost0: countCell({ x: 30, y: 14 }),
    boxCost1: countCell({ x: 196, y: 14 }),
    boxCost2: countCell({ x: 362, y: 14 }),
    btnTip: roundButton('btn_help.png', { x: 700, y: 36 }),
    imgTree: image({ ...byMiddle, skin: path('tree.png'), x: 375, y: 420 }),
    boxEff: box({ x: 375, y: 400, width: 0, height: 0, scaleX: 2, scaleY: 2 }),
    imgArt: image({ ...byMiddle, skin: path('art_qiyuan.png'), x: 375, y: 116 }),
    btnChance: knob('btn_chance.png', { x: 60, y: 150 }),
    labChance: sign('概率', 60, 188),
    btnStar: knob('btn_star.png', { x: 690, y: 150 }),
    labStar: sign('星级召唤', 690, 190),
    btnShop: knob('btn_shop.png', { x: 690, y: 272 }),
    labShop: sign('商店', 690, 310),
    tabType: tab(
      { x: 34, y: 706 },
      each(['btn0', 'btn1', 'btn2', 'btn3', 'btn4'], (index) =>
        button({ skin: path(`btn_camp${index}.png`), looks: 2, x: index * lanternStep }),
      ),
    ),
    boxTip: image(
      { ...skins.strip, centerX: 0, y: 896, width: 460, height: 44 },
      {
        labDesc: label({
          centerX: 0,
          centerY: 0,
          fontSize: fontSize.normal,
          color: textColor.onLacquer,
        }),
      },
    ),
    boxChoose: image(
      { ...skins.strip, centerX: 0, y: 896, width: 460, height: 44 },
      {
        labChoose: label({
          centerX: 0,
          centerY: 0,
          text: '点亮一盏花灯，选择想见的英雄',
          color: textColor.onLacquer,
        }),
      },
    ),
    boxCost: countCell({ x: 300, y: 956 }),
    btnDone: pushButton('祈 愿', 'orange', { x: 375, y: 1050, width: 260, height: 82 }),
    imgTip: redDot({ x: 498, y: 1016 }),
  },
  altarPage,
) {}
