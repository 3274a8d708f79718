/*
 * Lets a new player choose a sex, enter a name and confirm both. The upper half is a clipped scene
 * with the model and a bubble for its words; the buttons and the field stand below it. The layout
 * gives the words no text and marks neither sex as chosen.
 */
import { box, custom, image, input, rich, view } from '#engine';
import { inMiddle, pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { textColor } from '../kit/theme';

const path = (name: string) => `ui/denglu/${name}`;

/**
 * Makes x and y the middle instead of the corner: the dice at x 484, 56 wide, covers 456 to 512.
 */
const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

/**
 * `sex` picks two pictures: 'male' takes sbtn_male.png and lays sbtn_male1.png on it. At 230 and
 * 460 the buttons stand 115 to either side of the window's middle, 345.
 */
const sexButton = (sex: string, x: number) =>
  custom(
    'ScaleButton',
    { x, y: 508, width: 132, height: 132, ...middle, skin: path(`sbtn_${sex}.png`) },
    { imgName: image({ skin: path(`sbtn_${sex}1.png`) }) },
  );

/**
 * Box and clip share this size, because the background is shifted by -70 and -390 and would
 * otherwise show outside the frame. The slot behind is 12 larger each way, which leaves a rim of
 * 6.
 */
const scene = { width: 602, height: 342 } as const;

/** A new player gives the role its sex and its name. */
export class denglu1UI extends view(
  'denglu1',
  {
    imgFrame: image({ ...skins.window, width: 690, height: 840 }),
    imgTitleBar: image({ ...skins.titleBar, x: 145, y: -16, width: 400, height: 72 }),
    imgTitle: image({ x: 220, y: -24, skin: path('dl_chuangjue.png') }),
    imgSceneFrame: image({ ...skins.slot, x: 38, y: 64, width: 614, height: 354 }),
    boxScene: box(
      { x: 44, y: 70, ...scene, clip: { x: 0, y: 0, ...scene } },
      {
        imgScene: image({ x: -70, y: -390, skin: 'ui/common/bg_yang.jpg' }),
        boxModel: box({ x: 150, y: 326 }),
        imgWords: image({ ...skins.bubble, x: 272, y: 104, width: 300, height: 80 }),
        imgMouth: image({ x: 273, y: 132, rotation: 90, skin: 'ui/baseUI/jiugongtou1.png' }),
        labDesc: rich({ x: 282, y: 128, width: 280 }),
      },
    ),
    btnMale: sexButton('male', 230),
    btnFemale: sexButton('female', 460),
    imgName: image({ x: 178, y: 620, skin: path('namedi.png') }),
    inputName: input({
      x: 214,
      y: 625,
      width: 230,
      height: 45,
      prompt: '请输入名字',
      fontSize: 24,
      color: textColor.onLacquer,
      align: 'center',
    }),
    btnDice: custom('ScaleButton', {
      x: 484,
      y: 648,
      width: 56,
      height: 56,
      ...middle,
      skin: path('sbtn_touzi.png'),
    }),
    btnConfirm: pushButton('确 定', 'orange', { x: 345, y: 746 }),
  },
  inMiddle(690, 840),
) {}
