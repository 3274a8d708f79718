import {
  type Button,
  box,
  button,
  custom,
  each,
  image,
  input,
  label,
  type Picture,
  type Props,
  type SceneNodes,
  script,
  type TextInput,
} from '#engine';
import type { Image } from '#src/customUI/Image';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { skins } from './skins';
import { fontSize, outlined, textColor } from './theme';

// The pieces that all windows are built from. Functions that give several pieces are spread into
// the record of children: `{ ...windowFrame('背 包', 700, 900), listItems: ... }`.

/** Place, size and state of a piece. */
type Place = Props<ScaleButton>;

const path = (name: string) => `ui/baseUI/${name}`;

/** Props of a view that stays in the middle of the screen, however high that is. */
export const inMiddle = (width: number, height: number) =>
  ({ width, height, centerX: 0, centerY: 0 }) as const;

/** A view over the whole screen; what stands in it is docked, because the height differs. */
export const wholeScreen = { width: 750, height: 1334 } as const;

/** For the scripts of a view: the main bar is away while the window is shown. */
export const hidesBar = [script('CusView')];

/** For the scripts of what is as high as most phones: it grows on the higher ones. */
export const fillsStage = [script('FillStage')];

/** The picture behind such a view. It is cut at the edges, never stretched. */
export const pageGround = (picture: string) =>
  box(
    { ...wholeScreen, input: 'on' },
    {
      imgGround: image({ skin: `ui/common/${picture}`, centerX: 0, centerY: 0 }, {}, fillsStage),
    },
  );

/** Lies behind a screen whose picture the game chooses: it hides the town until that has come. */
export const blackGround = () =>
  image({ ...wholeScreen, skin: path('img_heidi.png'), input: 'on' });

/** Props of a control that `x` and `y` place by its middle, as everything does that scales. */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;

const noMarks = {};

const buttonSkins = {
  orange: 'sbtn_orange.png',
  green: 'sbtn_green.png',
  blue: 'sbtn_blue.png',
  red: 'sbtn_red.png',
};

const smallSkins = { yellow: 'sbtn_huang2.png', green: 'sbtn_green1.png' };

/** The button for what a window is about; `x` and `y` place its middle. `marks` stand on it. */
export const pushButton = <const C extends SceneNodes = typeof noMarks>(
  text: string,
  color: keyof typeof buttonSkins,
  place: Place,
  marks?: C,
) =>
  custom(
    'ScaleButton',
    {
      ...byMiddle,
      skin: path(buttonSkins[color]),
      width: 190,
      height: 68,
      label: text,
      labelSize: 28,
      labelStroke: 4,
      labelY: -3,
      ...place,
    },
    marks ?? (noMarks as C),
  );

/** The button for a row or a lesser thing. */
export const smallButton = (text: string, color: keyof typeof smallSkins, place: Place) =>
  custom('ScaleButton', {
    ...byMiddle,
    skin: path(smallSkins[color]),
    width: 132,
    height: 52,
    label: text,
    labelSize: 24,
    labelStroke: 4,
    labelY: -2,
    ...place,
  });

/** The size of a `pushButton` in a row of a list. */
export const inRow = { width: 140, height: 56, labelSize: 24 } as const;

// What these three say and how they look is the same in all windows.

export const claimButton = (place: Place) => pushButton('领取', 'red', place);
export const goButton = (place: Place) => pushButton('前往', 'blue', place);
export const cancelButton = (place: Place) => pushButton('取 消', 'blue', place);

/** A round button that is a picture of the base UI: close, back, help. */
export const roundButton = (picture: string, place: Place) =>
  custom('ScaleButton', { ...byMiddle, skin: path(picture), ...place });

/** Explains a window with a `windowFrame`; it stands opposite the button that closes. */
export const helpButton = () =>
  roundButton('btn_help.png', { x: 34, y: 28, width: 56, height: 56 });

/** The title on its bar, over the upper edge of the frame that holds it. */
export const titleBar = (title: string) =>
  image(
    { ...skins.titleBar, centerX: 0, y: -16, width: 360, height: 72 },
    {
      labFrameTitle: label({
        centerX: 0,
        centerY: -2,
        text: title,
        fontSize: fontSize.title,
        ...outlined,
      }),
    },
  );

/** Stands on the upper right corner of a frame of that width. */
export const closeButton = (width: number) =>
  roundButton('btn_close.png', { x: width - 24, y: 22 });

/**
 * The frame of a window: its edge takes 30 pixels on each side, the title 60 at the top. `close` is
 * the name of the button where it is not "btnClose".
 */
export const windowFrame = <const B extends string = 'btnClose'>(
  title: string,
  width: number,
  height: number,
  close = 'btnClose' as B,
) => ({
  imgFrame: image({ ...skins.window, width, height }),
  imgTitleBar: titleBar(title),
  ...each([close], () => roundButton('btn_close.png', { x: width - 34, y: 28 })),
});

/** Stands in the room of a list that has nothing to show; hidden until the screen shows it. */
export const emptyNote = (place: Props<Image> = {}) =>
  image({ skin: path('img_null.png'), centerX: 0, visible: false, ...place });

/** Says what to do where nothing stands yet, or why; hidden until the screen shows it. */
export const emptyHint = <const N extends string>(name: N, text: string, y: number) =>
  each([name], () =>
    label({
      centerX: 0,
      y,
      text,
      visible: false,
      fontSize: fontSize.large,
      color: textColor.onPaperSoft,
    }),
  );

/** A number, or a short text, on a dark plate: `imgCount: numberPlate('labCount', { x: 600 })`. */
export const numberPlate = <const N extends string>(name: N, place: Props<Picture> = {}) =>
  image(
    { ...skins.coinPlate, width: 122, height: 40, ...place },
    each([name], () =>
      label({
        centerX: 0,
        centerY: 0,
        fontSize: fontSize.normal,
        color: textColor.onLacquer,
      }),
    ),
  );

/** Shows that something waits there; hidden until `RDBinder` or a screen shows it. */
export const redDot = (place: Props<Image>) =>
  image({ ...byMiddle, skin: path('img_red_dot.png'), visible: false, ...place });

const severalLines = { padding: '14,16,14,16', valign: 'top', leading: 8 } as const;

/** Where players write a line on paper; `wordWrap: true` gives them several. */
export const textField = (place: Props<TextInput>) =>
  input({
    ...skins.inputPaper,
    height: 58,
    padding: '0,16,0,16',
    fontSize: fontSize.normal,
    color: textColor.onPaper,
    ...(place.wordWrap && severalLines),
    ...place,
  });

/** A text that can be tapped; `x` and `y` place its middle. */
export const textButton = (text: string, place: Place) =>
  custom('ScaleButton', {
    ...byMiddle,
    width: 110,
    height: 40,
    label: text,
    labelSize: fontSize.normal,
    labelColor: textColor.link,
    ...place,
  });

/** A tab with a text; the selected one joins the page below it. */
export const tabButton = (place: Props<Button> = {}) =>
  button({
    ...skins.tab,
    looks: 2,
    labelSize: 24,
    labelY: 2,
    labelColor: textColor.onLacquer,
    selectedLabelColor: textColor.onPaperTitle,
    ...place,
  });
