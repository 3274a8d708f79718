import { image, label, list, rich } from '#engine';
import { itemIcon } from './cells';
import { redDot } from './frames';
import { skins } from './skins';
import { fontSize, outlined } from './theme';

const width = 684;
const height = 292;
export const modeSize = { width, height, input: 'on' } as const;

/** The list of such modes, in the frame of a whole window. */
export const modeList = {
  x: 33,
  y: 76,
  width,
  height: 920,
  spaceY: 12,
  selectEnable: true,
} as const;

/** A mode of play in a menu, a `ModeCell`: its land with its name, and what can be won there. */
export const modeParts = () => ({
  imgBg: image({ width, height }),
  labDesc: rich({ x: 30, y: 112, width: 330, style: { ...outlined, fontSize: fontSize.small } }),
  listRwd: list({
    x: 30,
    y: 168,
    height: 106,
    scaleX: 0.8,
    scaleY: 0.8,
    spaceX: 10,
    horizontal: true,
    cell: itemIcon(),
  }),
  imgMask: image(
    { ...skins.shade, width, height, visible: false },
    {
      imgLock: image({ skin: 'ui/baseUI/art_lock.png', x: 506, y: 84 }),
      open: label({ x: 420, y: 140, width: 220, align: 'center', ...outlined }),
    },
  ),
  imgTip: redDot({ x: width - 16, y: 16 }),
});
