/*
 * Lays out a window with a player's records: tabs and a season chooser on top, nine pairs of
 * caption and value on paper, the strongest opponent below, and sharing at the bottom. The pairs
 * come from one helper that makes two labels per name, the caption with 'Name' added to it, and
 * they are spread flat into the view. The text for no opponent lies within the opponent's box, so
 * the two take turns. The share choices start hidden, as does the hero box, which covers the right
 * part of the opponent's row.
 */
import { box, custom, each, image, label, tab, view } from '#engine';
import { inMiddle, pushButton, roundButton, smallButton, tabButton, titleBar } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { seasonChooser } from './kingsRoadParts';

/**
 * Size of the window, used for the frame, for centring the view, and for the buttons: the close
 * button gets x 680 - 34 = 646 and the share button 340. The other places are fixed numbers and do
 * not follow a change here.
 */
const size = { width: 680, height: 880 } as const;
/**
 * Texts of the tabs, read by the index that each passes on: item0 gets the first at x 0, item1 the
 * second at x 156. Keep the order in step with the item names; a further item without a text would
 * get undefined as its label.
 */
const tabs = ['总战绩', '赛季战绩'];

/** A value behind its name. */
const value = <const N extends string>(name: N, text: string, x: number, y: number) => ({
  ...each([`${name}Name` as const], () =>
    label({ x, y, text, fontSize: fontSize.normal, color: textColor.onPaperSoft }),
  ),
  ...each([name], () =>
    label({ x: x + 170, y, fontSize: fontSize.normal, color: textColor.onPaper }),
  ),
});

/**
 * Start of both columns of captions. The helper puts a value 170 further right, so values begin at
 * 220 and 520, and a value on the left has 130 before it meets the caption on the right. Rows are
 * 52 apart, from 150 to 358.
 */
const [left, right] = [50, 350];

/** What a player has reached in a season, or in all of them. */
export class chaofanduanwei1UI extends view(
  'chaofanduanwei1',
  {
    imgFrame: image({ ...skins.window, ...size, input: 'on' }),
    imgTitleBar: titleBar('战 绩'),
    btnClose: roundButton('btn_close.png', { x: size.width - 34, y: 28 }),
    tabRstType: tab(
      { x: 36, y: 68 },
      each(['item0', 'item1'], (index) =>
        tabButton({ label: tabs[index], x: index * 156, width: 150 }),
      ),
    ),
    ...seasonChooser(508, 94),
    imgPaper: image({ ...skins.paper, x: 30, y: 124, width: 620, height: 300 }),
    ...value('labLev', '当前段位：', left, 150),
    ...value('labPoints', '当前积分：', right, 150),
    ...value('labTopLev', '历史最高段位：', left, 202),
    ...value('labTopPoints', '历史最高积分：', right, 202),
    ...value('labRank', '赛季排名：', left, 254),
    ...value('labWinT', '常规赛胜场：', right, 254),
    ...value('labWinRate', '常规赛胜率：', left, 306),
    ...value('labComboWin', '最大连胜数：', right, 306),
    ...value('labTopDmg', '单场最高伤害：', left, 358),
    imgFoe: image({ ...skins.row, x: 30, y: 440, width: 620, height: 210 }),
    labFoeTitle: label({
      x: 50,
      y: 458,
      text: '最强对手：',
      fontSize: fontSize.normal,
      color: textColor.onPaperTitle,
    }),
    labNoFoeTip: label({
      x: 50,
      y: 540,
      width: 580,
      align: 'center',
      text: '暂无',
      fontSize: fontSize.large,
      color: textColor.onPaperSoft,
    }),
    boxBestFoe: box(
      { x: 60, y: 496, width: 560, height: 140 },
      {
        imgFoePort: custom('RoundImg', { x: 10, y: 18, width: 100, height: 100 }),
        imgFoePortBorder: image({ y: 8, width: 120, height: 120 }),
        labFoeName: label({
          x: 144,
          y: 18,
          width: 400,
          fontSize: fontSize.large,
          color: textColor.onPaper,
        }),
        labFoeLevName: label({ x: 144, y: 62, text: '等级', color: textColor.onPaperSoft }),
        labFoeLev: label({ x: 200, y: 62, color: textColor.onPaper }),
        imgFoePower: image({
          skin: 'ui/baseUI/art_zhanli.png',
          x: 144,
          y: 96,
          width: 56,
          height: 26,
        }),
        labFoeCP: label({ x: 210, y: 98, color: textColor.onPaperTitle }),
      },
    ),
    // Which hero was best is not told.
    boxMVPCard: box(
      { x: 360, y: 440, width: 290, height: 210, visible: false },
      {
        labMVP: label({ y: 18, text: 'MVP次数最多英雄：', color: textColor.onPaperTitle }),
        cardMVP: heroIcon({ x: 80, y: 66 }),
      },
    ),
    btnShare: pushButton('分 享', 'orange', { x: size.width / 2, y: 790 }),
    boxShare: box(
      { x: 60, y: 666, width: 560, height: 84, visible: false },
      {
        imgShare: image({ ...skins.bubble, width: 560, height: 84, input: 'on' }),
        btnShare1: smallButton('跨服频道', 'yellow', { x: 100, y: 42, width: 160 }),
        btnShare2: smallButton('世界频道', 'yellow', { x: 280, y: 42, width: 160 }),
        btnShare3: smallButton('公会频道', 'yellow', { x: 460, y: 42, width: 160 }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
