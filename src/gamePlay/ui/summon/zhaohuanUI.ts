/*
 * Lays out the main summoning screen in groups that hold to different parts of the display. The
 * altar is centred and raised by 60, while the controls cling to the lower edge, so on a higher
 * screen the space between them grows and the parts within each group keep their distances. On the
 * altar the pillar of light and the point for the model share the foot at 375, 770, and have to be
 * moved together. In the controls, the text for a free summon occupies nearly the same spot as the
 * price of a single one, so showing both would make them overlap.
 */
import { bar, box, button, checkBox, custom, each, image, label, tab, view } from '#engine';
import { costPlate } from '../kit/cells';
import { hidesBar, pageGround, pushButton, redDot, roundButton, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Puts the folder of this screen before a file name: path('veil.png') gives
 * 'ui/zhaohuan/veil.png'. The tab pictures pass through here too, which is why their list holds
 * bare names.
 */
const path = (name: string) => `ui/zhaohuan/${name}`;

/**
 * For parts whose x and y give their middle. The glow at 375, 540 with a size of 620 thus reaches
 * from 65 to 685 across, evenly about the middle of the 750 wide altar.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** From left to right: common, friendship, advanced. */
const kinds = ['tab_jczh.png', 'tab_yqzh.png', 'tab_gjzh.png'];
/**
 * Distance from the left edge of one tab to that of the next, so the three stand at 0, 236 and 472
 * within their row, which itself begins at 26. The red dots lie outside the row and therefore add
 * that 26 themselves, plus 212 to come near the right end of their tab: 26 + 1 * 236 + 212 = 474
 * for the second. Moving the row means changing the 26 in both places.
 */
const tabStep = 236;

/** The altar on which heroes answer the call. */
export class zhaohuanUI extends view(
  'zhaohuan',
  {
    imgAdptBg: pageGround('bg_zhaohuan1.jpg'),
    boxAltar: box(
      { width: 750, height: 1000, centerX: 0, centerY: -60, passThrough: true },
      {
        imgTenEff: image({
          skin: path('pillar.png'),
          x: 375,
          y: 770,
          anchorX: 0.5,
          anchorY: 1,
          scaleX: 1.5,
          blend: 'add',
          alpha: 0.5,
        }),
        imgOneEff: image({
          ...byMiddle,
          skin: path('glow.png'),
          x: 375,
          y: 540,
          width: 620,
          height: 620,
          blend: 'add',
        }),
        imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 225, y: 728, width: 300, height: 76 }),
        boxModel: box({ x: 375, y: 770, width: 0, height: 0, scaleX: 1.7, scaleY: 1.7 }),
        imgPic: image({ ...byMiddle, x: 375, y: 64 }),
        labTip: label({ centerX: 0, y: 118, fontSize: fontSize.normal, ...outlined }),
      },
    ),
    headBar: headBar(),
    btnClose: roundButton('btn_close.png', { x: 704, y: 164 }),
    btnIntro: custom('ScaleButton', { ...byMiddle, skin: path('btn_chance.png'), x: 704, y: 262 }),
    labIntro: label({
      x: 654,
      y: 302,
      width: 100,
      align: 'center',
      text: '概率',
      fontSize: fontSize.small,
      ...outlined,
    }),
    btnIntergral: custom('ScaleButton', { ...byMiddle, skin: path('points.png'), x: 64, y: 172 }),
    imgTipInter: redDot({ x: 102, y: 136 }),
    imgPoints: image(
      { ...skins.barBack, x: 14, y: 224, width: 104, height: 20 },
      { proIntergral: bar({ ...skins.barGold, x: 4, y: 4, width: 96, height: 12 }) },
    ),
    labProcess: label({
      x: 4,
      y: 248,
      width: 124,
      align: 'center',
      fontSize: fontSize.small,
      ...outlined,
    }),
    boxOper: box(
      { bottom: 0, width: 750, height: 420, passThrough: true },
      {
        imgVeil: image({ skin: path('veil.png'), width: 750, height: 420 }),
        imgOwned: costPlate('imgWealth', 'labWealth', { x: 40, y: 70 }),
        checkSkip: checkBox({
          x: 560,
          y: 72,
          skin: 'ui/baseUI/check.png',
          label: '跳过动画',
          labelSize: fontSize.normal,
          labelColor: textColor.onLacquer,
        }),
        imgCost1: costPlate('imgWealth1', 'labWealth1', { x: 120, y: 126 }),
        imgCost10: costPlate('imgWealth10', 'labWealth10', { x: 480, y: 126 }),
        labTipFree: label({
          x: 75,
          y: 132,
          width: 240,
          align: 'center',
          fontSize: fontSize.large,
          ...outlined,
          color: textColor.goodLight,
        }),
        btn1: pushButton('召唤1次', 'green', { x: 195, y: 212, width: 250, height: 80 }),
        btn10: pushButton('召唤10次', 'orange', { x: 555, y: 212, width: 250, height: 80 }),
        labFree: label({
          x: 45,
          y: 256,
          width: 300,
          align: 'center',
          fontSize: fontSize.small,
          color: textColor.onLacquerSoft,
        }),
        tabSummon: tab(
          { x: 26, y: 296 },
          each(['btnBase', 'btnFriend', 'btnAdvanced'], (index) =>
            button({ skin: path(kinds[index]!), looks: 2, x: index * tabStep }),
          ),
        ),
        ...each(['imgTipBase', 'imgTipFriend', 'imgTipAdv'], (index) =>
          redDot({ x: 26 + index * tabStep + 212, y: 310 }),
        ),
      },
    ),
  },
  wholeScreen,
  hidesBar,
) {}
