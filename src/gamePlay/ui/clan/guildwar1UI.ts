/*
 * Lays out two rankings on one page, clans and single players, switched by two tabs. Each page
 * pairs a scrolling list with one fixed row below it, and both come from the same row function, so
 * the own row looks like those in the list. boxPlayerList starts hidden.
 */
import { box, custom, image, label, list, type Props, tab, view } from '#engine';
import type { CBClanRankCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/clan/battle/CBClanRankCell';
import type { CBPlayerRankCell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/clan/battle/CBPlayerRankCell';
import { inMiddle, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { small, strong } from './clanParts';
import { rankedRow, rankHeight, rankWidth } from './warParts';

/**
 * Leaves 38 below the page, which ends at 1042.
 */
const size = { width: 706, height: 1080 } as const;
/**
 * The paper and both boxes share this place, so only one box should be visible.
 */
const page = { x: 30, y: 132, width: 646, height: 910 } as const;
/**
 * Used by both lists, which end at 12 + 770 = 782.
 */
const rows = { x: 12, y: 12, width: rankWidth, height: 770, spaceY: 8 } as const;
/**
 * Starts 20 below the lists and keeps their x, so the columns line up.
 */
const own = { x: 12, y: 802 } as const;

/**
 * Called without a place for the list, which arranges its cells itself, and with own for the fixed
 * row. The place is spread last, so it could also override the width and height.
 */
const clanRow = (place: Props<CBClanRankCell> = {}) =>
  custom(
    'CBClanRankCell',
    { width: rankWidth, height: rankHeight, ...place },
    {
      ...rankedRow(),
      imgStage: custom('EditorImg', { x: 98, y: 12, width: 68, height: 68 }),
      labLevTitle: label({ ...small, x: 176, y: 56, text: '等级' }),
      labLev: label({ ...small, x: 216, y: 56 }),
      labCPTitle: label({ ...small, x: 266, y: 56, text: '战力' }),
      labCP: label({ ...small, x: 306, y: 56 }),
      labTitle: label({ ...small, x: 480, y: 36, text: '积分' }),
      labScore: label({ ...strong, x: 524, y: 33 }),
    },
  );

/**
 * Built like clanRow, but with a round portrait and no level, which moves the power to where the
 * level stands there.
 */
const playerRow = (place: Props<CBPlayerRankCell> = {}) =>
  custom(
    'CBPlayerRankCell',
    { width: rankWidth, height: rankHeight, ...place },
    {
      ...rankedRow(),
      imgPort: custom('RoundImg', { x: 98, y: 12, width: 68, height: 68 }),
      labCPTitle: label({ ...small, x: 176, y: 56, text: '战力' }),
      labCP: label({ ...small, x: 216, y: 56 }),
      labTitle: label({ ...small, x: 480, y: 36, text: '功勋' }),
      labContr: label({ ...strong, x: 524, y: 33 }),
    },
  );

/** The ranks of the war: clans by points, players by merit; the own row stands below. */
export class guildwar1UI extends view(
  'guildwar1',
  {
    ...windowFrame('公会战排行', size.width, size.height),
    tabRankType: tab(
      { x: 40, y: 78 },
      {
        item0: tabButton({ width: 160, height: 54, label: '家族排行' }),
        item1: tabButton({ x: 166, width: 160, height: 54, label: '个人排行' }),
      },
    ),
    imgPage: image({ ...skins.paper, ...page }),
    boxClanList: box(
      { ...page, passThrough: true },
      {
        listClan: list({ ...rows, cell: clanRow() }),
        boxMyClanRankInfo: clanRow(own),
      },
    ),
    boxPlayerList: box(
      { ...page, passThrough: true, visible: false },
      {
        listPlayer: list({ ...rows, cell: playerRow() }),
        boxMyRankInfo: playerRow(own),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
