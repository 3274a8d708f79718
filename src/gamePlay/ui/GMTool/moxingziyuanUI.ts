/*
 * Lays out a window where models, motions, effects and skills are tried out. The upper part is a
 * small battlefield with six slots a side and one in the middle, placed from the same battlePlaces
 * table for both sides. Below it are fields with buttons, the list of motions, and the offset and
 * progress controls. The skill editor takes up the same area as those controls, from y 462 to
 * 1008, and has input on, so while it shows it stands in for them.
 */
import {
  box,
  checkBox,
  custom,
  each,
  image,
  label,
  list,
  type Props,
  type TextInput,
  view,
} from '#engine';
import { battlePlaces } from '../kit/battlePlaces';
import { hidesBar, inMiddle, smallButton, textField, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { countSlider } from '../kit/tipParts';

/**
 * Goes to both windowFrame and inMiddle, so that the drawn frame and the centred root keep the
 * same size.
 */
const size = { width: 750, height: 1040 } as const;

/** Both sides as on a battlefield, but closer together. */
const ground = { x: 30, y: 76, width: 690, height: 380 } as const;
/**
 * Scales the figures without moving them: slot positions are worked out in slotAt and aren't
 * multiplied by this.
 */
const figureScale = 0.4;

/**
 * Spread first, so that a label can add its position, width and alignment.
 */
const small = { fontSize: fontSize.small, color: textColor.onPaper } as const;

/**
 * The last character of the name picks the place, so 'boxModel1_4' takes entry 4; numbers above 9
 * wouldn't work. The table needs an entry for each digit used, since a missing one throws on
 * destructuring. Foes are mirrored about the middle of the ground, 690 / 2 = 345, and the negative
 * scaleX turns them round. A place of (200, 300) would give y 0.5 * 300 + 90 = 240 on both sides,
 * with x 200 for one and 690 - 200 = 490 for the other.
 */
const slotAt = (name: string, isFoe: boolean) => {
  const [x, y] = battlePlaces[Number(name.at(-1))]!;
  return box({
    x: isFoe ? ground.width - x : x,
    y: 0.5 * y + 90,
    width: 0,
    height: 0,
    scaleX: isFoe ? -figureScale : figureScale,
    scaleY: figureScale,
  });
};

/**
 * The caller's props come last and win over the defaults. The height of 46 also fixes the buttons
 * beside the fields: a field at y 472 has its middle at 472 + 23 = 495, the y of its button.
 */
const smallField = (place: Props<TextInput>) =>
  textField({ height: 46, padding: '0,10,0,10', fontSize: fontSize.small, ...place });

/** A field with what it is for, and an example of what to type. */
const field = (x: number, y: number, prompt: string) => smallField({ x, y, width: 210, prompt });

/**
 * Fills the width of listMotions, which lies 12 inside its paper on each side: 344 - 24 = 320.
 * Nine rows of 40 fit whole into its height of 378, and the tenth shows in part. The highlight is
 * 38 high, which leaves 2 between neighbouring rows.
 */
const motionCell = custom(
  'SkMotionCell',
  { width: 320, height: 40 },
  {
    selectBox: image({ ...skins.attribute, width: 320, height: 38 }),
    labName: label({ ...small, x: 12, y: 8 }),
    labTime: label({ ...small, x: 210, y: 8, width: 98, align: 'right' }),
  },
);

/**
 * The name has the space up to x 270, and the field ends at 270 + 360 = 630, 10 before the edge of
 * the row. A row has to stay higher than the 46 that smallField sets, or the fields of
 * neighbouring rows touch.
 */
const argCell = custom(
  'SkillArgCell',
  { width: 640, height: 52 },
  {
    labArgName: label({ ...small, x: 8, y: 14 }),
    iArgValue: smallField({ x: 270, width: 360 }),
  },
);

/** Where skills are tried out. */
export class moxingziyuanUI extends view(
  'moxingziyuan',
  {
    ...windowFrame('模型资源', size.width, size.height),
    imgGround: image({ ...skins.inset, ...ground }),
    boxModel: box(
      { ...ground, passThrough: true },
      {
        ...each(
          ['boxModel0_0', 'boxModel0_1', 'boxModel0_2', 'boxMode0_3', 'boxMode0_4', 'boxMode0_5'],
          (_, name) => slotAt(name, false),
        ),
        ...each(
          [
            'boxModel1_0',
            'boxModel1_1',
            'boxModel1_2',
            'boxModel1_3',
            'boxModel1_4',
            'boxModel1_5',
          ],
          (_, name) => slotAt(name, true),
        ),
        boxCenter: box({
          x: ground.width / 2,
          y: 260,
          width: 0,
          height: 0,
          scaleX: figureScale,
          scaleY: figureScale,
        }),
      },
    ),
    inputModel: field(36, 472, '放置 0_2_1202'),
    btnAddModel: smallButton('放 置', 'green', { x: 314, y: 495, width: 116 }),
    inputMotion: field(386, 472, '动作 0_2_attack_1'),
    btnDoAct: smallButton('播 放', 'green', { x: 664, y: 495, width: 116 }),
    inputEff: field(36, 532, '特效 1_2_1001'),
    btnPlayEff: smallButton('播 放', 'green', { x: 314, y: 555, width: 116 }),
    inputResID: field(386, 532, '资源 1202'),
    btnConfirm: smallButton('确 定', 'green', { x: 664, y: 555, width: 116 }),
    imgMotions: image({ ...skins.paper, x: 36, y: 600, width: 344, height: 402 }),
    listMotions: list({ x: 48, y: 612, width: 320, height: 378, cell: motionCell }),
    btnActNEff: smallButton('动作和特效', 'yellow', { x: 476, y: 626, width: 170 }),
    btnEditSkill: smallButton('编辑技能', 'yellow', { x: 646, y: 626, width: 150 }),
    labOffset: label({ ...small, x: 396, y: 684, text: '模型偏移' }),
    iXOff: smallField({ x: 484, y: 672, width: 112, type: 'number', prompt: 'x' }),
    iYOff: smallField({ x: 606, y: 672, width: 112, type: 'number', prompt: 'y' }),
    cManualProg: checkBox({
      x: 396,
      y: 742,
      skin: 'ui/baseUI/check.png',
      label: '手动进度',
      labelColor: textColor.onPaper,
    }),
    labProg: label({ ...small, x: 560, y: 750, width: 158, align: 'right' }),
    hsProg: countSlider({ x: 396, y: 796, width: 322 }),
    boxSkillEditor: box(
      { x: 24, y: 462, width: 702, height: 546, input: 'on' },
      {
        imgSkill: image({ ...skins.paper, width: 702, height: 546 }),
        iSkillID: smallField({ x: 20, y: 18, width: 200, prompt: '技能id' }),
        btnLoadSkillTpl: smallButton('加 载', 'green', { x: 290, y: 41, width: 116 }),
        labSkillID: label({ ...small, x: 370, y: 32 }),
        labSkillName: label({ ...small, x: 470, y: 32 }),
        listSkillArgs: list({ x: 24, y: 82, width: 642, height: 376, cell: argCell }),
        btnModSkill: smallButton('应 用', 'green', { x: 150, y: 502 }),
        btnRestSkill: smallButton('还 原', 'yellow', { x: 345, y: 502 }),
        btnBack2Eff: smallButton('返 回', 'yellow', { x: 540, y: 502 }),
      },
    ),
  },
  inMiddle(size.width, size.height),
  hidesBar,
) {}
