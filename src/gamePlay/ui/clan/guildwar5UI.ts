/*
 * Lays out the winners of past seasons as a list of rows with a cup, the season, the clan, its
 * count of likes and a button. The note imgNull stands for an empty list and is declared visible,
 * so it has to be hidden once there are clans to show.
 */
import { custom, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, smallButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { rowWidth, soft } from './clanParts';

/**
 * The list's 734 holds five whole rows: 5 * 138 + 4 * 10 = 730.
 */
const size = { width: 706, height: 860 } as const;

/** The clans that have won past seasons; each can be worshipped. */
export class guildwar5UI extends view(
  'guildwar5',
  {
    ...windowFrame('冠军殿堂', size.width, size.height),
    imgNull: emptyNote({ y: 300 }),
    listClan: list({
      x: 42,
      y: 86,
      width: rowWidth,
      height: 734,
      spaceY: 10,
      cell: custom(
        'CBTopClanCell',
        { width: rowWidth, height: 138 },
        {
          imgRow: image({ ...skins.row, width: rowWidth, height: 138 }),
          imgCup: image({ skin: 'ui/guildWar/btnTopList.png', x: 22, y: 22 }),
          labSeason: label({ ...soft, x: 140, y: 24 }),
          labName: label({
            x: 140,
            y: 54,
            fontSize: fontSize.title,
            color: textColor.onPaperTitle,
          }),
          labLikeCnt: label({ ...soft, x: 140, y: 98 }),
          btnLike: smallButton('膜 拜', 'yellow', { x: 534, y: 68 }),
        },
      ),
    }),
  },
  inMiddle(size.width, size.height),
) {}
