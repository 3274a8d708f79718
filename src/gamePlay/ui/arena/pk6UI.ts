import { image, label, list, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { bandRow } from '../kit/rankParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { page } from './arenaParts';

/** What the places are rewarded with. */
export class pk6UI extends view(
  'pk6',
  {
    labTip: label({
      centerX: 0,
      y: 18,
      text: '每日零点按排名发放，奖励寄往邮箱',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    labRestTime: label({
      centerX: 0,
      y: 18,
      fontSize: fontSize.normal,
      color: textColor.onPaperTitle,
    }),
    listRwd: list({ x: 27, y: 54, width: 646, height: 566, spaceY: 6, cell: bandRow() }),
    imgMine: image({ ...skins.inset, x: 20, y: 630, width: 660, height: 136 }),
    labMine: label({
      x: 34,
      y: 650,
      width: 104,
      align: 'center',
      text: '我的排名',
      fontSize: fontSize.small,
      color: textColor.onLacquerSoft,
    }),
    labMyRank: label({
      x: 34,
      y: 686,
      width: 104,
      align: 'center',
      fontSize: fontSize.title,
      color: textColor.onLacquer,
    }),
    listMyRwd: list({
      x: 150,
      y: 645,
      width: 520,
      height: 106,
      spaceX: 10,
      horizontal: true,
      cell: itemIcon(),
    }),
  },
  page,
) {}
