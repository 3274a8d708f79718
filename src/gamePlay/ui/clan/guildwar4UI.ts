/*
 * Lays out two equal panels, one for the clan and one for the player, each with a title and a
 * centred row of rewards.
 */
import { image, label, list, view } from '#engine';
import { itemCell } from '../kit/cells';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * The second panel repeats the first 236 lower.
 */
const size = { width: 600, height: 580 } as const;

/**
 * As wide as the panel behind it and 18 below its top.
 */
const title = (text: string, y: number) =>
  label({
    x: 30,
    y,
    width: 540,
    align: 'center',
    text,
    fontSize: fontSize.large,
    color: textColor.onPaperTitle,
  });

/**
 * Centred, so the row needs no x whatever its number of items.
 */
const rewards = (y: number) =>
  list({
    centerX: 0,
    y,
    height: 136,
    spaceX: 15,
    horizontal: true,
    cell: itemCell(),
  });

/** What the best clan and the best player of a season get. */
export class guildwar4UI extends view(
  'guildwar4',
  {
    ...windowFrame('赛季大奖', size.width, size.height),
    imgClan: image({ ...skins.paper, x: 30, y: 76, width: 540, height: 224 }),
    labClan: title('最强家族 · 全体成员', 94),
    listClanRwd: rewards(142),
    imgPlayer: image({ ...skins.paper, x: 30, y: 312, width: 540, height: 224 }),
    labPlayer: title('最强个人', 330),
    listPlayerRwd: rewards(378),
  },
  inMiddle(size.width, size.height),
) {}
