import { bar, box, custom, each, image, label, rich, type SceneNodes, view } from '#engine';
import { claimButton, inRow, redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

const path = (name: string) => `ui/zhandou/${name}.png`;

const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Announcements pass above the entrances, and below the name of the stage. */
const entranceTop = 98;

/** Where the next rewards stand. */
const rewardTop = 214;

/** An entrance to what belongs to the adventure. */
const entrance = <const C extends SceneNodes>(name: string, x: number, marks: C) =>
  custom('ScaleButton', { ...byMiddle, x, y: entranceTop + 46, skin: path(name) }, marks);

const dot = <const D extends string>(name: D) => each([name], () => redDot({ x: 78, y: 14 }));

/** Where the icon of a reward stands. */
const rewardSlot = { width: 74, height: 74 } as const;

/** What awaits new players on a further stage. */
const noobReward = box(
  { x: 10, y: rewardTop, width: 356, height: 172 },
  {
    imgNoobGround: image({ ...skins.paper, width: 356, height: 172, input: 'on' }),
    imgNoobRwdPic: custom('EditorImg', { x: 14, y: 12, width: 104, height: 146, input: 'on' }),
    imgNoobRwdTitle: custom('EditorImg', { x: 130, y: 12, width: 210, height: 40 }),
    labNoobRwdDesc: rich({ x: 126, y: 24, width: 220 }),
    imgNoobBack: image(
      { ...skins.barBack, x: 130, y: 124, width: 210, height: 30 },
      {
        prgNoobRwd: bar({ ...skins.barJade, x: 4, y: 4, width: 202, height: 22 }),
        labNoobRwdReq: label({ ...outlined, centerX: 0, centerY: 0, fontSize: fontSize.small }),
      },
    ),
    btnGetNoobRwd: claimButton({ ...inRow, x: 235, y: 76 }),
  },
);

/** The next reward for a number of stages. */
const stageReward = box(
  { x: 470, y: rewardTop, width: 270, height: 94, input: 'on' },
  {
    imgStageRwdGround: image({ ...skins.paper, width: 270, height: 94 }),
    imgStageRwdBg: box({ ...rewardSlot, x: 10, y: 9 }),
    labStageRwdReq: rich({
      x: 94,
      y: 34,
      width: 170,
      style: { color: textColor.onPaper, fontSize: 20 },
    }),
  },
);

/** The bar at the top of the adventure. In a battle only the name of the stage is left of it. */
export class zhandou5UI extends view(
  'zhandou5',
  {
    boxHunt: box(
      { width: 750, height: 390, passThrough: true },
      {
        btnLevWorld: entrance('btnLevWorld', 50, {}),
        btnDailyTask: entrance('btnDailyTask', 144, dot('imgTipDailyTask')),
        btnStageRank: entrance('btnStageRank', 238, {}),
        btnStageRwd: entrance('btnStageRwd', 512, dot('imgTipStageRwd')),
        boxOnline: entrance('btnOnline', 606, {
          imgIcon: box({ ...rewardSlot, x: 18, y: 12, scaleX: 0.75, scaleY: 0.75 }),
          labState: label({
            ...outlined,
            x: -14,
            y: 92,
            width: 120,
            align: 'center',
            fontSize: 16,
          }),
          imgTipRwd: redDot({ x: 78, y: 14 }),
        }),
        btnOrder: entrance('btnOrder', 700, {
          imgOrderTime: image({ skin: path('energy_ring') }),
          labEnergy: label({ ...outlined, y: 92, width: 92, align: 'center', fontSize: 16 }),
          imgTipOrder: redDot({ x: 78, y: 14 }),
        }),
        boxStageNoobRwd: noobReward,
        boxStageRwd: stageReward,
        imgWorldLev: image(
          { ...skins.bubble, x: 10, y: rewardTop - 10, width: 190, height: 46 },
          { labWorldLev: label({ ...outlined, centerX: 0, centerY: 0, fontSize: 20 }) },
        ),
      },
    ),
    imgMap: image(
      { skin: path('stage_plate'), x: 285, width: 180, height: 64, input: 'on' },
      { labStageName: label({ ...outlined, centerX: 0, y: 18, fontSize: fontSize.normal }) },
    ),
  },
  { width: 750, height: 390, passThrough: true },
) {}
