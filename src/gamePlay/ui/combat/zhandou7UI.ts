import { box, custom, image, label, list, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { claimButton, goButton, inMiddle, inRow, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const rewardCell = custom(
  'StageRwdCell',
  { width: 590, height: 172 },
  {
    imgGround: image({ ...skins.row, width: 590, height: 166 }),
    labReqDesc: label({ x: 22, y: 14, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
    listItems: list({ x: 12, y: 46, columns: 4, rows: 1, spaceX: 2, cell: itemIcon() }),
    btnGet: claimButton({ ...inRow, x: 513, y: 92 }),
    btnGoto: goButton({ ...inRow, x: 513, y: 92 }),
    labGotTip: label({
      x: 453,
      y: 80,
      width: 120,
      align: 'center',
      text: '已领取',
      fontSize: fontSize.normal,
      color: textColor.good,
    }),
  },
);

/** The rewards for finished stages. */
export class zhandou7UI extends view(
  'zhandou7',
  {
    boxWindow: box(
      { width: 680, height: 900 },
      {
        ...windowFrame('通关奖励', 680, 900),
        listRwds: list({ x: 45, y: 76, width: 590, height: 756, cell: rewardCell }),
      },
    ),
  },
  inMiddle(680, 900),
) {}
