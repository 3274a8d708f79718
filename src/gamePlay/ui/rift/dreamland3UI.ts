/*
 * Lays out the window before a fight: an arena with the chosen party member on the left and the
 * foe on the right, then the party to choose from, a box to skip the battle scene and the button
 * to begin. The two sides repeat the same inner places for name, life bar and power, so a change
 * to one has to be made to the other to keep them level. The foe's icon is built here rather than
 * with `foe`, without a life bar of its own, because the side has a separate, wider one below it.
 */
import { bar, box, checkBox, custom, image, label, list, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { dreamPath, trooper } from './dreamParts';

/**
 * The arena keeps 30 free on both sides: 30 + 660 + 30 = 720. The challenge button's x of 360 is
 * half of this width but is written as a number, so it does not follow a change.
 */
const size = { width: 720, height: 800 } as const;
/**
 * Places the two sides evenly in the 660 wide arena: the left one starts at 34 and the right one
 * ends at 376 + 250 = 626, again 34 from the edge.
 */
const sideWidth = 250;

/**
 * Shared by the two names. With the full width of a side and no x, they are centred over the icon
 * and the life bar; each adds its own y.
 */
const text = { width: sideWidth, align: 'center', fontSize: fontSize.normal, ...outlined } as const;

/** One of the party against a guard or the boss. */
export class dreamland3UI extends view(
  'dreamland3',
  {
    ...windowFrame('挑 战', size.width, size.height),
    imgArena: image(
      { ...skins.dark, x: 30, y: 76, width: 660, height: 338 },
      {
        imgVersus: image({
          skin: dreamPath('versus.png'),
          x: 330,
          y: 150,
          anchorX: 0.5,
          anchorY: 0.5,
        }),
        boxMine: box(
          { x: 34, y: 30, width: sideWidth, height: 280 },
          {
            labMyName: label({ ...text, y: 6 }),
            imgMySlot: image({ ...skins.slot, x: 58, y: 48, width: 134, height: 134 }),
            imgMyIcon: heroIcon({ x: 60, y: 50, scaleX: 1.23, scaleY: 1.23 }),
            imgMyBar: image(
              { ...skins.barBack, x: 35, y: 200, width: 180, height: 24 },
              { progMyHP: bar({ ...skins.barJade, x: 4, y: 4, width: 172, height: 16 }) },
            ),
            imgMyPower: image({ skin: 'ui/baseUI/art_zhanli.png', x: 50, y: 238 }),
            labSelectedCP: label({ x: 114, y: 240, fontSize: fontSize.normal, ...outlined }),
          },
        ),
        boxTheirs: box(
          { x: 376, y: 30, width: sideWidth, height: 280 },
          {
            labFoeName: label({ ...text, y: 6 }),
            imgFoeIcon: custom(
              'FRiftFoeGrid',
              { x: 43, y: 34, scaleX: 1.26, scaleY: 1.26, width: 130, height: 130 },
              {
                imgBg: heroIcon({ x: 12, y: 12 }),
                imgBorder: image({ width: 130, height: 130 }),
              },
            ),
            imgFoeBar: image(
              { ...skins.barBack, x: 35, y: 200, width: 180, height: 24 },
              { progFoeHP: bar({ ...skins.barRed, x: 4, y: 4, width: 172, height: 16 }) },
            ),
            imgFoePower: image({ skin: 'ui/baseUI/art_zhanli.png', x: 50, y: 238 }),
            labFoeCP: label({ x: 114, y: 240, fontSize: fontSize.normal, ...outlined }),
          },
        ),
      },
    ),
    labWho: label({
      centerX: 0,
      y: 432,
      text: '选择出战的伙伴',
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
    listFellows: list({
      x: 36,
      y: 472,
      width: 650,
      height: 132,
      spaceX: 2,
      horizontal: true,
      selectEnable: true,
      cell: trooper(),
    }),
    stateNoCombat: checkBox({
      x: 286,
      y: 626,
      skin: 'ui/baseUI/check.png',
      label: '跳过战斗画面',
      labelSize: fontSize.normal,
      labelColor: textColor.onPaper,
    }),
    btnChlg: pushButton('挑 战', 'orange', { x: 360, y: 716, width: 260, height: 78 }),
  },
  inMiddle(size.width, size.height),
) {}
