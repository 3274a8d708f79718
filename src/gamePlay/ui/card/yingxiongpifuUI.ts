/*
 * Builds the skin screen: a stage with the figure or card, a head strip, and a lower panel with
 * zoom slider, skin list and attributes. The figure's point, (350, 700), is the middle of the
 * lower edge of boxIcon, the same point on which that box is anchored, so scaling the box keeps
 * the feet in place above the shadow. The buttons btnGet, btnDone and btnOff share one spot, so
 * only one should be visible at a time; listAttr and labNil overlap in the same way. boxLook comes
 * last, hidden, and takes input once shown.
 */
import { box, custom, image, label, list, type Props, slider, view } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { hidesBar, pageGround, pushButton, roundButton, wholeScreen } from '../kit/frames';
import { attributeCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Turns 'worn.png' into 'ui/yingxiong/worn.png'.
 */
const path = (name: string) => `ui/yingxiong/${name}`;

/**
 * Height of the paper panel, and the distance of the stage from the bottom. boxOper is 60 higher,
 * to hold the zoom row above the paper, and so covers the lowest 60 of the stage. The feet at y
 * 686 stay clear of it, as it begins at 760 - 60 = 700. The paper itself runs from 56 to 560, the
 * lower end of the box.
 */
const pageHeight = 500;
/**
 * Left edge of both lists. Their width of 702 is written by hand and leaves the same on the right:
 * 750 - 24 - 702 = 24.
 */
const margin = 24;

/**
 * With both anchors at a half, x and y name the middle of the button, so it lines up with its
 * neighbours, whose middles are 70 apart. The place is spread last and can replace any default,
 * even the skin.
 */
const knobButton = (picture: string, place: Props<ScaleButton>) =>
  custom('ScaleButton', { anchorX: 0.5, anchorY: 0.5, skin: path(picture), ...place });

/** Cards of heroes are 300 x 420. */
const cardPicture = custom('EditorImg', { width: 300, height: 420, unloadedIcon: false });

/**
 * The picture sits inside the plate with a rim of 8 at the sides and 6 above and below, and the
 * name follows below the plate at 162. The selection frame reaches 3 beyond the cell on each side,
 * which the list's gap of 14 has room for. A cell and its gap take 138, so five fit in 702 and the
 * edge of a sixth shows from 690 on, a sign that the row goes on.
 */
const skinCell = custom(
  'CardSkinBox',
  { width: 124, height: 188, input: 'on' },
  {
    imgPlate: image({ ...skins.slot, width: 124, height: 158 }),
    ctn: custom('EditorImg', { x: 8, y: 6, width: 108, height: 146, unloadedIcon: false }),
    selectBox: image({ ...skins.selected, x: -3, y: -3, width: 130, height: 164 }),
    lock: image({ skin: 'ui/baseUI/img_lock.png', x: 36, y: 46, width: 52, height: 56 }),
    goted: image({ skin: path('worn.png'), x: 70, y: 0 }),
    skinname: label({
      y: 162,
      width: 124,
      align: 'center',
      fontSize: fontSize.normal,
      color: textColor.onPaper,
    }),
  },
);

/** The skins of a hero: the figure stands in them as large as the screen allows. */
export class yingxiongpifuUI extends view(
  'yingxiongpifu',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    // Fills the screen while the player only looks.
    boxStage: box(
      { centerX: 0, bottom: pageHeight, width: 750, height: 760, passThrough: true },
      {
        imgBg: image({ centerX: 0, bottom: 0, width: 840, height: 1120 }),
        imgShadow: image({ skin: 'ui/baseUI/touying.png', x: 205, y: 640, width: 340, height: 84 }),
        // Stands on the middle of its lower edge, from which it is made larger.
        boxIcon: box(
          { x: 375, y: 686, width: 700, height: 700, anchorX: 0.5, anchorY: 1, passThrough: true },
          {
            boxLight: box({ x: 350, y: 430, width: 0, height: 0 }),
            boxModel: box(
              { width: 700, height: 700, passThrough: true },
              {
                boxModel2: box({ x: 350, y: 700, width: 0, height: 0, scaleX: 2.15, scaleY: 2.15 }),
              },
            ),
            boxCard: box(
              {
                x: 350,
                y: 690,
                width: 300,
                height: 420,
                anchorX: 0.5,
                anchorY: 1,
                scaleX: 1.5,
                scaleY: 1.5,
              },
              { imgCardBg: cardPicture, imgCard: cardPicture, imgCardBox: cardPicture },
            ),
          },
        ),
      },
    ),
    boxHead: box(
      { top: 0, width: 750, height: 116, passThrough: true },
      {
        imgHeadStrip: image({ skin: path('head_strip.png') }),
        labName: label({ x: 30, y: 20, fontSize: 34, ...outlined }),
        labNameSkin: label({
          x: 30,
          y: 66,
          fontSize: fontSize.large,
          color: textColor.onLacquerSoft,
        }),
        btnModel: custom('ScaleButton', {
          anchorX: 0.5,
          anchorY: 0.5,
          looks: 2,
          skin: path('btn_figure.png'),
          x: 496,
          y: 48,
        }),
        btnObs: knobButton('btn_look.png', { x: 566, y: 48 }),
        btnShop: knobButton('btn_shop.png', { x: 636, y: 48 }),
        btnClose: roundButton('btn_close.png', { x: 706, y: 48 }),
      },
    ),
    boxOper: box(
      { bottom: 0, width: 750, height: pageHeight + 60 },
      {
        btnRed: roundButton('btn_less.png', { x: 204, y: 26, width: 48, height: 48 }),
        sliderScale: slider({
          ...skins.sliderBack,
          x: 240,
          y: 6,
          width: 270,
          height: 40,
          thumbSkin: 'ui/baseUI/slider_knob.png',
          showLabel: false,
        }),
        btnAdd: roundButton('btn_more.png', { x: 546, y: 26, width: 48, height: 48 }),
        imgPage: image({ ...skins.paper, y: 56, width: 750, height: pageHeight + 4 }),
        listSkins: list({
          x: margin,
          y: 80,
          width: 702,
          height: 190,
          horizontal: true,
          spaceX: 14,
          selectEnable: true,
          cell: skinCell,
        }),
        imgLine: image({ skin: 'ui/baseUI/divider.png', x: 37, y: 280, width: 676, height: 12 }),
        listAttr: list({
          x: margin,
          y: 308,
          width: 702,
          height: 84,
          columns: 2,
          spaceX: 18,
          spaceY: 6,
          cell: attributeCell(),
        }),
        labNil: label({
          centerX: 0,
          y: 332,
          text: '本来面目，无属性加成',
          fontSize: fontSize.normal,
          color: textColor.onPaperSoft,
        }),
        imgTime: image({ ...skins.coinPlate, centerX: 0, y: 402, width: 260, height: 42 }),
        labTime: label({ y: 411, width: 750, align: 'center', fontSize: fontSize.normal }),
        btnGet: pushButton('获 取', 'orange', { x: 375, y: 498 }),
        btnDone: pushButton('穿 戴', 'orange', { x: 375, y: 498 }),
        btnOff: pushButton('卸 下', 'blue', { x: 375, y: 498 }),
      },
    ),
    // Lies over everything while the player only looks.
    boxLook: box({ width: 750, height: 1800, centerY: 0, input: 'on', visible: false }),
  },
  wholeScreen,
  hidesBar,
) {}
