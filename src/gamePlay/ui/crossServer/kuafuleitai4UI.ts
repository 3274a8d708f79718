import { image, label, list, view } from '#engine';
import { bandRow } from '../kit/rankParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/** What the places of the ring are rewarded with at the end of the season. */
export class kuafuleitai4UI extends view(
  'kuafuleitai4',
  {
    listRwds: list({ x: 30, y: 4, width: 646, height: 740, spaceY: 6, cell: bandRow() }),
    imgMine: image({ ...skins.inset, x: 24, y: 754, width: 658, height: 140 }),
    boxMy: bandRow({ x: 30, y: 760 }),
    labNote: label({
      centerX: 0,
      y: 906,
      text: '赛季结束时按排名发放，奖励寄往邮箱',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
    }),
  },
  { width: 706, height: 940 },
) {}
