import {
  box,
  custom,
  image,
  label,
  list,
  type Props,
  rich,
  type Slider,
  slider,
  type TextInput,
} from '#engine';
import { closeButton, inMiddle, roundButton, textField } from './frames';
import { attributeCell } from './heroParts';
import { skins } from './skins';
import { fontSize, textColor } from './theme';

// What the tips of items have in common. Each part is a direct child of the view: they are stacked
// below one another, and the ground grows with them.

export const tipWidth = 560;

/** Room between the frame and texts. */
export const tipMargin = 44;

export const tipView = inMiddle(tipWidth, 300);

export const tipGround = () => image({ ...skins.dialog, width: tipWidth, height: 300 });

/** The button that closes the tip. It lies above all parts and takes no place among them. */
export const tipClose = () => ({
  backGroundTop: box({ width: tipWidth, passThrough: true }, { btnClose: closeButton(tipWidth) }),
});

/** The plate behind the head of a tip: an icon, and what it is. */
export const tipPlate = () =>
  image({ ...skins.dark, x: 15, y: 14, width: tipWidth - 30, height: 146 });

const attributeRoom = tipWidth - 2 * tipMargin;
const attributeGap = 8;

/** Attributes in two columns. */
export const tipAttributes = () =>
  list({
    x: tipMargin,
    width: attributeRoom,
    columns: 2,
    spaceX: attributeGap,
    spaceY: 6,
    cell: attributeCell((attributeRoom - attributeGap) / 2),
  });

/** Icon, name, kind, count and level on a dark plate, and the description below it. */
export const itemInfo = () =>
  custom(
    'ItemInfoBox',
    { width: tipWidth, height: 200 },
    {
      imgHead: tipPlate(),
      ctn: box({ x: 38, y: 34, width: 106, height: 106 }),
      name: label({ x: 164, y: 38, fontSize: fontSize.large }),
      labType: label({ x: 164, y: 78, color: textColor.onLacquerSoft }),
      num: label({ x: 164, y: 110, color: textColor.onLacquer }),
      req: label({ x: 380, y: 110, text: '需要等级', color: textColor.onLacquerSoft }),
      reqLev: label({ x: 476, y: 110 }),
      desc: rich({ x: tipMargin, y: 176, width: tipWidth - 2 * tipMargin }),
      imgLimit: image({ x: 462, y: 40, skin: 'ui/baseUI/tx_xian.png', visible: false }),
      padding: box({ height: 10 }),
    },
  );

// ---- choosing how many ----

/** Where the number is typed; it stands in the middle of `countControls`. */
export const countInput = (y: number, place: Props<TextInput> = {}) =>
  textField({
    x: 195,
    y: y - 25,
    width: 170,
    height: 50,
    align: 'center',
    restrict: '0-9',
    type: 'number',
    ...place,
  });

export const countSlider = (place: Props<Slider>) =>
  slider({
    ...skins.sliderBack,
    height: 40,
    thumbSkin: 'ui/baseUI/slider_knob.png',
    showLabel: false,
    ...place,
  });

/** The buttons that change the number, on one line with it. */
export const countButton = (sign: 'least' | 'less' | 'more' | 'most', x: number, y: number) =>
  roundButton(`btn_${sign}.png`, { x, y, width: 52, height: 52 });

/**
 * What a `CountChooser` needs in a window as wide as a tip: buttons on both sides of the number, and
 * the thumb below. The number is `inputCnt: countInput(y)`, or a label `labNum` in its place.
 */
export const countControls = (y: number) => ({
  btnMin: countButton('least', 90, y),
  btnReduce: countButton('less', 154, y),
  btnAdd: countButton('more', 406, y),
  btnMax: countButton('most', 470, y),
  sliderNum: countSlider({ x: 64, y: y + 42, width: 432 }),
});
