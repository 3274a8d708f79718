import { box, custom, image, label, list, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** Calls a hero of five stars of one camp. */
export class longshenjitan4UI extends view(
  'longshenjitan4',
  {
    ...windowFrame('星级召唤', 620, 720),
    labHint: label({
      centerX: 0,
      y: 76,
      text: '必得该阵营的五星英雄、碎片或英雄卡',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    listItems: list({
      x: 55,
      y: 120,
      width: 510,
      height: 380,
      columns: 3,
      spaceX: 15,
      spaceY: 14,
      selectEnable: true,
      cell: box(
        { width: 160, height: 180, input: 'on' },
        {
          icon: image({ x: 22, y: 8, width: 116, height: 116 }),
          selectBox: image({ x: 14, y: 0, width: 132, height: 132 }),
          imgPlate: image({ ...skins.coinPlate, x: 15, y: 136, width: 130, height: 38 }),
          costImg: image({ x: 22, y: 137, width: 36, height: 36 }),
          cost: label({
            x: 60,
            y: 144,
            width: 74,
            align: 'center',
            fontSize: fontSize.normal,
            color: textColor.onLacquer,
          }),
        },
      ),
    }),
    labVIP: label({ centerX: 0, y: 512, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
    imgOwned: image(
      { ...skins.coinPlate, centerX: 0, y: 544, width: 200, height: 42 },
      {
        imgIcon: custom('EditorImg', {
          x: 8,
          y: 1,
          width: 40,
          height: 40,
          unloadedIcon: false,
          input: 'on',
        }),
        labHave: label({
          x: 52,
          y: 10,
          width: 130,
          align: 'center',
          fontSize: fontSize.normal,
          color: textColor.onLacquer,
        }),
      },
    ),
    btnDone: pushButton('召 唤', 'orange', { x: 310, y: 638 }),
  },
  inMiddle(620, 720),
) {}
