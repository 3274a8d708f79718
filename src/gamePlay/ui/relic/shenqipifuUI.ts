/*
 * Lays out the window for a relic's skins: a stage with the picture and two knobs on top, and a
 * lower part in three variants. Those variants are tasks with a progress bar, an item to spend,
 * and the state once activated. They are separate boxes on one rectangle, so showing one means
 * hiding the other two.
 */
import { bar, box, custom, image, label, list, rich, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { path, roundKnob, task, taskParts } from './relicParts';

/**
 * Feeds the frame, the name label and the centring. The picture and the knobs have their places
 * written out: 245 + 260 / 2 = 375 is half of 750, so they must be moved by hand if the width
 * changes.
 */
const width = 750;
/**
 * Shared by the three variants, so they swap without a shift. It keeps 26 free on both sides (26 +
 * 698 + 26 = 750) and starts just below the description, which ends at 484 + 34 = 518.
 */
const lower = { x: 26, y: 520, width: 698, height: 380 } as const;

/** The skins of relics. */
export class shenqipifuUI extends view(
  'shenqipifu',
  {
    ...windowFrame('神器皮肤', width, 930),
    imgStage: image({ ...skins.dark, x: 26, y: 70, width: 698, height: 404 }),
    imgHalo: image({ skin: path('halo.png'), centerX: 0, y: 50 }),
    imgPic: custom('EditorImg', { x: 245, y: 124, width: 260, height: 260 }),
    labName: label({ y: 414, width, align: 'center', fontSize: fontSize.title, ...outlined }),
    labDesc: rich({ x: 100, y: 484, width: 550, height: 34 }),
    btnPre: roundKnob('btn_left.png', 90, 260),
    btnNext: roundKnob('btn_right.png', 660, 260),
    boxTaskAct: box(lower, {
      imgTaskBack: image(
        { ...skins.barBack, x: 10, y: 10, width: 678, height: 30 },
        {
          progTask: bar({ ...skins.barGold, x: 4, y: 4, width: 670, height: 22 }),
          labTaskNum: label({ ...outlined, centerX: 0, centerY: 0, fontSize: fontSize.small }),
        },
      ),
      listTask: list({
        x: 7,
        y: 60,
        width: 684,
        height: 272,
        columns: 2,
        spaceX: 8,
        spaceY: 8,
        cell: custom('RelicFashionTaskCell', task, taskParts()),
      }),
    }),
    boxItemAct: box(lower, {
      imgReqItem: itemIcon({ x: 296, y: 40 }),
      labReqItemNum: label({ y: 156, width: lower.width, align: 'center' }),
      labReqDesc: label({
        y: 196,
        width: lower.width,
        align: 'center',
        color: textColor.onPaperSoft,
      }),
      btnItemOper: pushButton('激活', 'orange', { x: lower.width / 2, y: 280 }),
    }),
    boxActived: box(lower, {
      labRestT: label({ y: 60, width: lower.width, align: 'center', color: textColor.onPaperSoft }),
      labUsedTip: label({
        y: 150,
        width: lower.width,
        align: 'center',
        fontSize: fontSize.large,
        color: textColor.good,
      }),
      btnUse: pushButton('幻 化', 'green', { x: lower.width / 2, y: 164 }),
    }),
  },
  inMiddle(width, 930),
) {}
