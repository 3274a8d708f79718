/*
 * Lays out a whole screen for a new role: the model, two buttons for the sex, a plate with the
 * name, and the button that enters the game. The plate is the parent of both the name field and
 * the dice, so they move with it. The line about 30 seconds is only a first text; the layout
 * counts nothing down.
 */
import { box, custom, image, input, label, view } from '#engine';
import { textColor } from '../kit/theme';

const path = (name: string) => `ui/denglu/${name}`;

/**
 * Places a button by its middle: the male one at 230, 996 covers 164 to 296 across and 930 to 1062
 * down. The dice counts from its plate, so 308, 28 is 516, 1153 on the screen. The enter button
 * ends at 1241 + 52 = 1293, just where the countdown line starts.
 */
const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** The login's own screen for a new role. */
export class dengluUI extends view(
  'denglu',
  {
    imgBg: image({ centerX: 0, centerY: 0, skin: 'ui/common/dl_di.jpg' }),
    imgTitle: image({ x: 261, y: 242, skin: path('dl_chuangjue.png') }),
    boxModel: box({ x: 386, y: 927, scaleX: 0.7, scaleY: 0.7 }),
    btnMale: custom(
      'ScaleButton',
      { x: 230, y: 996, width: 132, height: 132, ...middle, skin: path('sbtn_male.png') },
      { imgMale: image({ skin: path('sbtn_male1.png') }) },
    ),
    btnFemale: custom(
      'ScaleButton',
      { x: 562, y: 996, width: 132, height: 132, ...middle, skin: path('sbtn_female.png') },
      { imgFemale: image({ skin: path('sbtn_female1.png') }) },
    ),
    imgName: image(
      { x: 208, y: 1125, width: 334, height: 56, skin: path('namedi.png') },
      {
        btnDice: custom('ScaleButton', {
          x: 308,
          y: 28,
          width: 56,
          height: 56,
          ...middle,
          skin: path('sbtn_touzi.png'),
        }),
        inputName: input({
          x: 25,
          y: 5,
          width: 257,
          height: 45,
          text: '请输入名称...',
          fontSize: 22,
          color: textColor.white,
          align: 'center',
        }),
      },
    ),
    btnEnterGame: custom('ScaleButton', {
      x: 375,
      y: 1241,
      width: 320,
      height: 104,
      ...middle,
      skin: path('sbtn_star.png'),
    }),
    labAutoEnterCD: label({
      x: 50,
      y: 1293,
      width: 650,
      height: 25,
      text: '30秒后开启冒险',
      fontSize: 20,
      color: textColor.white,
      align: 'center',
    }),
  },
  { width: 750, height: 1334, centerX: 0, centerY: 0 },
) {}
