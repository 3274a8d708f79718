/*
 * Builds the figure page: a stage for the chosen model at the left, its attributes and unlock
 * conditions at the right, and below them tabs that group the figures in a grid. Selecting a cell
 * is what the upper half depends on for its content. The attribute list and the note that there
 * are none share one place, so only one of them should show. The model box has no size; it is a
 * point at x 186, the middle of the stage (16 + 340 / 2), and the shadow is centred there too.
 */
import { box, custom, each, image, label, list, rich, tab, view } from '#engine';
import { pushButton, tabButton } from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { lookPage } from '../kit/lookParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Tab captions by index: the order must match item0 to item3, which stand 130 apart.
 */
const groups = ['1-5星', '6-9星', '10星', '皮肤'];

/**
 * Like a portrait cell but smaller, with a shade and a lock over the icon for figures that are not
 * yet open. Five with gaps of 20 need 5 * 104 + 4 * 20 = 600 of the list's 604.
 */
const figureCell = custom(
  'LookCell',
  { width: 104, height: 104 },
  {
    imgSlot: image({ ...skins.slot, width: 104, height: 104 }),
    icon: custom('EditorImg', { x: 8, y: 8, width: 88, height: 88 }),
    imgMask: image(
      { ...skins.shade, x: 4, y: 4, width: 96, height: 96 },
      { imgLock: image({ skin: 'ui/baseUI/img_lock.png', x: 28, y: 24, width: 40, height: 44 }) },
    ),
    selectBox: image({ ...skins.selected, x: -3, y: -3, width: 110, height: 110 }),
    tip: image({ skin: 'ui/xingxiang/worn.png', x: 48, y: 0 }),
  },
);

/**
 * Headings of the right-hand panel share the x of 372; only text and height differ.
 */
const caption = (text: string, y: number) =>
  label({ x: 372, y, text, fontSize: fontSize.normal, color: textColor.onPaperTitle });

/** The figures that the player can take. */
export class changeappearance2UI extends view(
  'changeappearance2',
  {
    imgStage: image({ skin: 'ui/xingxiang/stage.png', x: 16, y: 16, width: 340, height: 460 }),
    imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 86, y: 400, width: 200, height: 48 }),
    boxModel: box({ x: 186, y: 424, width: 0, height: 0, scaleX: 1.2, scaleY: 1.2 }),
    imgDetails: image({ ...skins.row, x: 362, y: 16, width: 288, height: 460 }),
    labAttrs: caption('【解锁属性】', 36),
    listAttr: list({ x: 376, y: 76, width: 260, height: 130, spaceY: 6, cell: attributeCell(260) }),
    labNil: label({
      x: 376,
      y: 86,
      width: 260,
      wordWrap: true,
      text: '当前形象无属性加成',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    labNeeds: caption('【解锁条件】', 226),
    htmlDesc: rich({ x: 380, y: 266, width: 252, style: { lineHeight: 32 } }),
    tabType: tab(
      { x: 18, y: 480 },
      each(['item0', 'item1', 'item2', 'item3'], (index) =>
        tabButton({ x: index * 130, label: groups[index] }),
      ),
    ),
    imgList: image({ ...skins.inset, x: 16, y: 534, width: 632, height: 260 }),
    listModel: list({
      x: 32,
      y: 544,
      width: 604,
      height: 240,
      columns: 5,
      spaceX: 20,
      spaceY: 6,
      selectEnable: true,
      cell: figureCell,
    }),
    btnChange: pushButton('替 换', 'orange', { x: 332, y: 836 }),
  },
  lookPage,
) {}
