/*
 * Lays out the ranking page: a scrolling list under three column titles, and one separate row on a
 * plate below it. That row comes from the same rankRow as the cells and has the list's x, so its
 * columns line up.
 */
import { image, label, list, view } from '#engine';
import { rankRow } from '../kit/rankParts';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { page, roundBanner } from './chapionParts';

const title = (text: string, x: number) =>
  label({ x, y: 118, text, fontSize: fontSize.normal, color: textColor.onPaperSoft });

/** Everybody who takes part, by points. */
export class chapionship4UI extends view(
  'chapionship4',
  {
    ...roundBanner(),
    labPlace: title('排名', 52),
    labPlayer: title('玩家名', 230),
    labScore: title('积分', 606),
    listRank: list({ x: 27, y: 152, width: 646, height: 494, spaceY: 6, cell: rankRow() }),
    imgMine: image({ ...skins.inset, x: 20, y: 656, width: 660, height: 112 }),
    boxInfo: rankRow({ x: 27, y: 663 }),
  },
  page,
) {}
