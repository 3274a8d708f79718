/*
 * Lays out the exchange page of an event as three row-skinned panels stacked inside the page: the
 * rules at 4 to 204, the rewards at 212 to 562, the two end times and the item count at 570 to
 * 750, within a page height of 756. The template sets places, captions and colours, while the
 * rules text, times, icon and count start without content.
 */
import { custom, image, label, list, rich, view } from '#engine';
import { itemCell } from '../kit/cells';
import { pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { pageSize } from './frameParts';

/**
 * Both captions sit 24 px in and 16 px down from the corner of their own panel: 30 - 6 and 20 - 4
 * for the rules, 228 - 212 for the rewards. Move a panel and its caption has to be moved by hand.
 */
const caption = (text: string, x: number, y: number) =>
  label({ x, y, text, fontSize: fontSize.large, color: textColor.onPaperTitle });

/**
 * Shared by the three fixed names in the foot panel, so that they stay softer than the values
 * beside them.
 */
const name = { color: textColor.onPaperSoft } as const;

/** The coins of an event, and what they can be exchanged for. */
export class duihuanUI extends view(
  'duihuan',
  {
    imgRules: image({ ...skins.row, x: 6, y: 4, width: 666, height: 200 }),
    labRules: caption('活动规则', 30, 20),
    htmlDesc: rich({ x: 30, y: 62, width: 616 }),
    imgRewards: image({ ...skins.row, x: 6, y: 212, width: 666, height: 350 }),
    labRewards: caption('可兑换奖励', 30, 228),
    listItems: list({
      x: 30,
      y: 270,
      width: 618,
      height: 284,
      columns: 5,
      spaceX: 4,
      spaceY: 4,
      cell: itemCell(),
    }),
    imgFoot: image({ ...skins.row, x: 6, y: 570, width: 666, height: 180 }),
    labEnd1Name: label({ x: 30, y: 594, text: '掉落结束时间', ...name }),
    labEnd1: label({ x: 176, y: 594 }),
    labEnd2Name: label({ x: 30, y: 642, text: '兑换结束时间', ...name }),
    labEnd2: label({ x: 176, y: 642 }),
    labNumName: label({ x: 30, y: 692, text: '当前拥有道具：', ...name }),
    imgIcon: custom('EditorImg', { x: 176, y: 680, width: 44, height: 44 }),
    labNum: label({ x: 228, y: 692, color: textColor.onPaper }),
    btnDone: pushButton('前往兑换', 'orange', { x: 540, y: 660, width: 210 }),
  },
  pageSize,
) {}
