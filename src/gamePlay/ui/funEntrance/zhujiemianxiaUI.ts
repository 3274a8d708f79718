/*
 * Lays out a bar fixed to the lower edge of the view, with three doors on either side of the
 * hunting button, and two buttons and a message strip floating above it. The floating parts are
 * placed by their distance from the bottom, so they keep their place over the bar on a higher
 * view. The marks given to a door become its named children.
 */
import { box, custom, each, image, label, rich, type SceneNodes, view } from '#engine';
import { redDot } from '../kit/frames';
import { skins } from '../kit/skins';
import { outlined } from '../kit/theme';

const path = (name: string) => `ui/zhujiecaozuolan/${name}.png`;

/**
 * With both anchors at 0.5, x names a button's middle: the doors stand 96 apart at 54, 150 and
 * 246, mirrored at 504, 600 and 696 about the bar's middle, 375.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** A button on the bar; `x` is its middle. */
const door = <const C extends SceneNodes>(name: string, x: number, marks: C) =>
  custom('ScaleButton', { ...byMiddle, x, y: 92, skin: path(name) }, marks);

/**
 * Returns an object with just the given key, so it can serve directly as a door's children and
 * keep the literal name in the view's type. A door without a dot passes {}.
 */
const dot = <const D extends string>(name: D) => each([name], () => redDot({ x: 80, y: 14 }));

/**
 * Spread before a label's own values, which then win: labMsgNum gets fontSize 17 and stroke 0
 * instead of what stands here.
 */
const light = {
  align: 'center',
  fontSize: 18,
  ...outlined,
} as const;

/** The bar at the lower edge of all screens, and what floats above it. */
export class zhujiemianxiaUI extends view(
  'zhujiemianxia',
  {
    // Shows nothing: it makes the view as high as the stage.
    imgAdptBg: image({ width: 750, height: 1334 }),
    boxBottom: box(
      { bottom: 0, width: 750, height: 148, passThrough: true },
      {
        imgBar: image({ y: 20, skin: path('bar'), input: 'on' }),
        btnHome: door('btnHome', 54, dot('imgTipHome')),
        btnAibo: door('btnAibo', 150, dot('imgTipFellow')),
        btnBag: door('btnBag', 246, dot('imgTipBag')),
        btnAutoHuting: custom(
          'ScaleButton',
          { ...byMiddle, x: 375, y: 74, skin: path('btnAutoHuting') },
          {
            imgTipStageCombat: image({ x: 42, y: 30, width: 64, height: 64 }),
            imgTipAutoHunting: redDot({ x: 124, y: 26 }),
          },
        ),
        btnShop: door('btnShop', 504, {}),
        btnRelic: door('btnRelic', 600, dot('imgTipRelic')),
        btnVip: door('btnVip', 696, dot('imgTipVip')),
      },
    ),
    btnChat: custom(
      'ScaleButton',
      { ...byMiddle, x: 54, bottom: 352, width: 84, height: 84, skin: path('btnChat') },
      {
        imgTipChat: image(
          { x: 54, y: 0, skin: 'ui/baseUI/img_number_dot.png', visible: false },
          { labMsgNum: label({ y: 4, width: 36, ...light, fontSize: 17, stroke: 0 }) },
        ),
      },
    ),
    btnTipEndless: custom(
      'ScaleButton',
      { ...byMiddle, x: 54, bottom: 464, skin: path('btnTipEndless') },
      { labTime: label({ x: -8, y: 80, width: 100, ...light }) },
    ),
    boxBossResTip: box(
      { centerX: 0, bottom: 320, width: 420, height: 48 },
      {
        imgBossResTip: image({ ...skins.strip, width: 420, height: 48 }),
        labBossResTip: rich({
          y: 10,
          width: 420,
          style: outlined,
        }),
      },
    ),
  },
  { width: 750, height: 1334, passThrough: true },
) {}
