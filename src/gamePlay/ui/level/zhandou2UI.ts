import { box, custom, image, label, view } from '#engine';
import { textColor } from '../kit/theme';

const path = (name: string) => `ui/zhandou/${name}`;

/** The words stand on a ground of this height at the foot of the screen. */
const ground = 230;

const name = { width: 220, height: 54, align: 'center', valign: 'middle' } as const;

const nameLook = {
  fontSize: 26,
  color: textColor.onLacquer,
  stroke: 2,
  strokeColor: textColor.outline,
} as const;

/** Feet of a speaker, and as much of the figure as stands above the ground. */
const speaker = {
  y: 150,
  scaleX: 1.75,
  scaleY: 1.75,
  clip: { x: -170, y: -360, width: 340, height: 279 },
} as const;

/** What somebody says, with the speaker on the left or, for an enemy, on the right. */
export class zhandou2UI extends view(
  'zhandou2',
  {
    imgAdptBg: box({ width: 750, height: 1334 }),
    boxSpeech: box(
      { x: 10, bottom: 60, width: 730, height: ground },
      {
        imgGround: image({ skin: path('duihuakuang.png') }),
        boxFoe: box(
          {},
          {
            boxFoeModel: box({ ...speaker, x: 570 }),
            imgFoeName: image({ x: 480, y: -30, skin: path('mingzi.png') }),
            labFoeName: label({ ...name, ...nameLook, x: 480, y: -30 }),
          },
        ),
        boxMe: box(
          {},
          {
            boxMyModel: box({ ...speaker, x: 160 }),
            imgMyName: image({ x: 30, y: -30, skin: path('mingzi.png') }),
            labMyName: label({ ...name, ...nameLook, x: 30, y: -30, text: '引路仙子' }),
          },
        ),
        labContent: label({
          x: 58,
          y: 50,
          width: 614,
          height: 140,
          wordWrap: true,
          fontSize: 28,
          color: textColor.onPaper,
        }),
        btnSkip: custom('ScaleButton', {
          x: 652,
          y: 178,
          anchorX: 0.5,
          anchorY: 0.5,
          skin: path('jixu.png'),
        }),
      },
    ),
  },
  { width: 750, height: 1334 },
) {}
