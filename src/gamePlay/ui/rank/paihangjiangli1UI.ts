/*
 * Lays out a scrolling list of players with rank, head, name, level and time. The notice for an
 * empty list starts hidden, so the code that fills the list has to switch it on.
 */
import { custom, image, label, list, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 640, height: 800 } as const;
/**
 * The width leaves 30 on both sides of the window: 30 + 580 + 30 = 640.
 */
const row = { width: 580, height: 92 } as const;

/**
 * The rank picture and the rank number share the centre (44, 46), so they cover each other when
 * both are shown.
 */
const achiever = custom('RankDetailBox', row, {
  imgRow: image({ ...skins.row, ...row }),
  imgRank: image({ x: 14, y: 16, width: 60, height: 60 }),
  labRank: label({
    x: 4,
    width: 80,
    height: row.height,
    align: 'center',
    valign: 'middle',
    fontSize: fontSize.large,
    color: textColor.onPaperTitle,
  }),
  head: custom('RoundImg', { x: 92, y: 12, width: 66, height: 66, input: 'on' }),
  name: label({ x: 174, y: 18, fontSize: fontSize.normal, color: textColor.onPaper }),
  lev: label({ x: 174, y: 52, fontSize: fontSize.small, color: textColor.onPaperSoft }),
  time: label({
    x: 340,
    y: 52,
    width: 222,
    align: 'right',
    fontSize: fontSize.small,
    color: textColor.onPaperSoft,
  }),
});

/** Who has reached a goal of the server. */
export class paihangjiangli1UI extends view(
  'paihangjiangli1',
  {
    ...windowFrame('达成名单', size.width, size.height),
    listRank: list({ x: 30, y: 76, width: row.width, height: 690, spaceY: 4, cell: achiever }),
    labNobody: label({
      centerX: 0,
      y: 380,
      text: '还没有人达成',
      visible: false,
      color: textColor.onPaperSoft,
    }),
  },
  inMiddle(size.width, size.height),
) {}
