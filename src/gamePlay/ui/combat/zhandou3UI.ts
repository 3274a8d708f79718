/*
 * Lays the controls over a battle: the hunting panel, treasure and relic charge, the strips for
 * results and target health, total damage, and the row of operations. Parts with a bottom value
 * hang from the lower edge and follow the height of the view, while those with y stay at the top.
 * The operation row (152 to 212 from below) lies within the span of the hunting panel (112 to
 * 442), so the two share that area. The ScaleButton import is a type and vanishes at run time; the
 * buttons are created through the name given as a string.
 */
import { bar, box, custom, image, label, list, type Props, view } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { itemIcon } from '../kit/cells';
import { pushButton, redDot, roundButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';

/**
 * Has to stay above the treasure box, which calls it while the module loads; placed below, it
 * would throw because a const can't be read before its line has run. The operation helper is less
 * strict, as it reads its constants when called. The bars here share one inset of 4: the
 * treasure's is 182 by 22 in a back of 190 by 30, the relic's 132 by 16 in 140 by 24.
 */
const path = (name: string) => `ui/zhandou/${name}`;

/**
 * Makes x and y mean the centre of a button. The relic button at (70, 50) with a size of 100 thus
 * covers x 20 to 120 and y 0 to 100, exactly the relic picture laid over it, whose input is off so
 * that it doesn't take the taps. In the operation helper this is spread first and the caller's
 * place last, so a caller can override the defaults: an x of 74 gives (74, 28). The speed button
 * needs a child picture, which the helper can't take, and so repeats the y of 28 and the skin
 * itself; keep them equal.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** A button over the battle. */
const operation = (text: string, place: Props<ScaleButton>) =>
  custom('ScaleButton', {
    ...byMiddle,
    y: 28,
    skin: path('oper.png'),
    label: text,
    labelSize: 24,
    labelStroke: 4,
    labelY: -2,
    ...place,
  });

/** A short text with a number on a dark strip under the heads of both sides. */
const strip = { ...skins.strip, centerX: 0, width: 420, height: 40, visible: false } as const;

/** What the party has found while it hunts. */
const treasure = box(
  { x: 546, bottom: 246, width: 190, height: 168, input: 'on' },
  {
    imgEffRwd: image({ skin: 'ui/baseUI/rays.png', x: -10, y: -48, width: 210, height: 210 }),
    imgBase: image({ skin: path('chest_base.png') }),
    imgHuntTreasure: box(
      { x: 20, y: 6, width: 150, height: 120 },
      { img_Shoe: custom('EditorImg', { baseUI: true, width: 150, height: 120 }) },
    ),
    imgHuntT: image(
      { ...skins.barBack, y: 130, width: 190, height: 30 },
      {
        progHuntT: bar({ ...skins.barGold, x: 4, y: 4, width: 182, height: 22 }),
        labHuntTime: label({ ...outlined, centerX: 0, centerY: 0, fontSize: 20 }),
      },
    ),
    imgTipRwd: redDot({ x: 172, y: 22 }),
  },
);

/** Where the next relic wakes up. */
const relicCharge = box(
  { x: 590, bottom: 430, width: 140, height: 130 },
  {
    btnRelic: custom('ScaleButton', { ...byMiddle, x: 70, y: 50, width: 100, height: 100 }),
    boxRelic2: custom(
      'RelicGrid',
      { x: 20, width: 100, height: 100, input: 'off' },
      { icon: custom('EditorImg', { width: 100, height: 100 }) },
    ),
    imgRelicBack: image(
      { ...skins.barBack, y: 104, width: 140, height: 24 },
      {
        progRelic: bar({ ...skins.barJade, x: 4, y: 4, width: 132, height: 16 }),
        labRelic: label({ ...outlined, centerX: 0, centerY: 0, fontSize: fontSize.small }),
      },
    ),
    imgTipRelic: redDot({ x: 116, y: 10 }),
  },
);

/** The buttons and bars over the idle adventure and over all battles. */
export class zhandou3UI extends view(
  'zhandou3',
  {
    // Shows nothing: it makes the view as high as the stage.
    imgAdptBg: image({ width: 750, height: 1334 }),
    boxFightInfo: box(
      { bottom: 112, width: 750, height: 330, passThrough: true },
      {
        imgHuntPanel: image({ skin: path('hunt_panel.png'), input: 'on' }),
        labDrops: label({ ...outlined, x: 110, y: 64, text: '本关掉落', fontSize: fontSize.small }),
        labGoldEff: label({ ...outlined, x: 220, y: 64, fontSize: fontSize.small }),
        labExpEff: label({ ...outlined, x: 380, y: 64, fontSize: fontSize.small }),
        boxDrops: box(
          { x: 22, y: 98, width: 640, height: 106, scaleX: 0.8, scaleY: 0.8 },
          { listDropItems: list({ columns: 5, rows: 1, spaceX: 12, cell: itemIcon() }) },
        ),
        btnQuickHunt: pushButton('快速作战', 'blue', { x: 112, y: 244 }),
        imgTipQuickHunt: redDot({ x: 200, y: 216 }),
        btnChlg: custom('ScaleButton', {
          ...byMiddle,
          x: 375,
          y: 236,
          skin: path('btn_chlg.png'),
          width: 250,
          height: 92,
          labelSize: 34,
          labelStroke: 5,
          labelStrokeColor: '#6f1a09',
          labelY: -3,
        }),
        btnFormat: pushButton('布 阵', 'green', { x: 638, y: 244 }),
      },
    ),
    boxHuntTreasure: treasure,
    boxRelic1: relicCharge,
    imgPlayed: image(
      { ...strip, y: 150 },
      {
        labPlayed: label({ ...outlined, x: 250, y: 8, fontSize: fontSize.normal }),
        labRes: label({ ...outlined, x: 80, y: 8, fontSize: fontSize.normal }),
      },
    ),
    imgTargetHP: image(
      { ...skins.barBack, centerX: 0, y: 158, width: 460, height: 34 },
      {
        progTargetHP: bar({ ...skins.barRed, x: 4, y: 4, width: 452, height: 26 }),
        labTargetHP: label({ ...outlined, centerX: 0, centerY: 0, fontSize: fontSize.small }),
      },
    ),
    boxDmg: box(
      { right: 16, y: 204, width: 250, height: 44 },
      {
        imgDmg: image(
          { ...skins.coinPlate, width: 250, height: 44 },
          {
            labDmgName: label({ ...outlined, x: 20, y: 11, text: '总伤害', fontSize: 20 }),
            labDmg: label({ ...outlined, x: 96, y: 10, width: 134, align: 'right', fontSize: 22 }),
          },
        ),
      },
    ),
    boxEndless: box({ y: 200, width: 750, height: 0 }),
    btnClose: roundButton('btn_close.png', { x: 712, y: 138 }),
    boxHideWLoading: box(
      { bottom: 152, width: 750, height: 60, passThrough: true },
      {
        boxChlgInfoB: box(
          { width: 750, height: 60, passThrough: true },
          {
            pOper: box(
              { width: 750, height: 60, passThrough: true },
              {
                btnBack: operation('离开', { x: 74 }),
                btnBuff: operation('状态', { x: 370 }),
                btnPause: operation('暂停', { x: 472 }),
                btnSpeed: custom(
                  'ScaleButton',
                  { ...byMiddle, x: 574, y: 28, skin: path('oper.png') },
                  { imgSpeed: image({ x: 16, y: 5 }) },
                ),
                btnSkip: operation('跳过', { x: 676 }),
              },
            ),
          },
        ),
      },
    ),
  },
  { width: 750, height: 1334, passThrough: true },
) {}
