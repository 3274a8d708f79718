/*
 * Shows clans as rows of a scrolling list, each with a rank, name, master, level, number of
 * members and power. The list puts rows in the order in which it receives them; nothing here
 * sorts. Despite their names, the members beginning with html are plain labels, so they are made
 * like the others.
 */
import { custom, image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { rowWidth, soft } from './clanParts';

/**
 * The sheet leaves 32 on both sides and 34 below. In a row the rank picture and the rank number
 * share one centre at 50 and 52, since 18 + 32 equals 4 + 46, so either can stand for the other
 * without a shift. A row takes 104 + 8 = 112, and the 874 show seven whole rows and 90 of the
 * eighth.
 */
const size = { width: 706, height: 1010 } as const;

/** All clans, the strongest first. */
export class guild4UI extends view(
  'guild4',
  {
    ...windowFrame('家族排行', size.width, size.height),
    imgSheet: image({ ...skins.paper, x: 32, y: 78, width: 642, height: 898 }),
    listClan: list({
      x: 42,
      y: 90,
      width: rowWidth,
      height: 874,
      spaceY: 8,
      cell: custom(
        'ClanBox2',
        { width: rowWidth, height: 104 },
        {
          imgRow: image({ ...skins.row, width: rowWidth, height: 104 }),
          imgRank: image({ x: 18, y: 20, width: 64, height: 64 }),
          labRank: label({
            x: 4,
            width: 92,
            height: 104,
            align: 'center',
            valign: 'middle',
            fontSize: fontSize.large,
            color: textColor.onPaperTitle,
          }),
          htmlName: label({
            x: 112,
            y: 18,
            width: 230,
            fontSize: fontSize.large,
            color: textColor.onPaper,
          }),
          htmlMaster: label({ ...soft, x: 112, y: 60, width: 230, fontSize: 20 }),
          labLevTitle: label({ ...soft, x: 350, y: 20, text: '等级' }),
          htmlLev: label({ x: 402, y: 20, width: 50, color: textColor.onPaper }),
          htmlNum: label({ x: 402, y: 60, width: 90, fontSize: 20 }),
          labNumTitle: label({ ...soft, x: 350, y: 60, fontSize: 20, text: '人数' }),
          labCPTitle: label({ ...soft, x: 464, y: 22, width: 140, align: 'right', text: '总战力' }),
          labCP: label({
            x: 464,
            y: 56,
            width: 140,
            align: 'right',
            fontSize: fontSize.large,
            color: textColor.onPaperTitle,
          }),
        },
      ),
    }),
  },
  inMiddle(size.width, size.height),
) {}
