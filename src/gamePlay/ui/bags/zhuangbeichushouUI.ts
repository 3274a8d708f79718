/*
 * Lays out a dialog of check boxes in two groups, qualities and stars, with one more box for all
 * and two buttons below. Each group turns a list of names into boxes; the index of a name gives
 * its place in a grid of three columns, and also its caption.
 */
import { box, checkBox, each, image, label, type Props, view } from '#engine';
import { cancelButton, inMiddle, pushButton, titleBar } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 590, height: 640 } as const;

/**
 * Caption and colour by index, in the same order as the names cGreen to cRed below. Moving an
 * entry in just one of the two lists would put a wrong caption on a box.
 */
const qualities = [
  ['绿色', '#3f9a68'],
  ['蓝色', '#4a6cc0'],
  ['紫色', '#8a52b4'],
  ['橙色', '#c07a2c'],
  ['红色', '#d0402c'],
] as const;

/**
 * The place is spread last, so its labelColor replaces the default. The qualities pass one; the
 * stars and cAll keep the paper colour.
 */
const check = (text: string, place: Props<{ x: number; y: number; labelColor: string }>) =>
  checkBox({
    skin: 'ui/baseUI/check.png',
    width: 38,
    height: 38,
    label: text,
    labelSize: fontSize.normal,
    labelColor: textColor.onPaper,
    ...place,
  });

/** Three boxes side by side. */
const placeOf = (index: number) => ({
  x: 24 + (index % 3) * 160,
  y: 56 + Math.floor(index / 3) * 52,
});

const heading = (text: string) =>
  image(
    { ...skins.strip, x: 12, y: 8, width: 150, height: 36 },
    { labHeading: label({ centerX: 0, centerY: 0, text, color: textColor.onLacquer }) },
  );

/** Which equipment is for sale. */
export class zhuangbeichushouUI extends view(
  'zhuangbeichushou',
  {
    imgFrame: image({ ...skins.dialog, ...size, input: 'on' }),
    imgTitleBar: titleBar('出售装备'),
    labHint: label({
      y: 72,
      width: size.width,
      align: 'center',
      text: '选择要出售的品质与星级，镶有宝石的装备不会出售',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
    boxQuality: box(
      { x: 40, y: 108, width: 510, height: 166 },
      {
        imgQuality: image({ ...skins.paper, width: 510, height: 166 }),
        imgQualityHead: heading('品 质'),
        ...each(['cGreen', 'cBlue', 'cPurple', 'cOrange', 'cRed'], (index) => {
          // The mark after the index only quiets the type check: a sixth name without a pair here
          // would fail when it is taken apart.
          const [text, labelColor] = qualities[index]!;
          return check(text, { ...placeOf(index), labelColor });
        }),
      },
    ),
    boxStar: box(
      { x: 40, y: 286, width: 510, height: 166 },
      {
        imgStar: image({ ...skins.paper, width: 510, height: 166 }),
        imgStarHead: heading('星 级'),
        ...each(['cStar1', 'cStar2', 'cStar3', 'cStar4', 'cStar5', 'cStar6'], (index) =>
          check(`${'一二三四五六'[index]}星`, placeOf(index)),
        ),
      },
    ),
    cAll: check('全 选', { x: 64, y: 470 }),
    btnCancel: cancelButton({ x: 170, y: 556 }),
    btnSell: pushButton('出 售', 'orange', { x: 420, y: 556 }),
  },
  inMiddle(size.width, size.height),
) {}
