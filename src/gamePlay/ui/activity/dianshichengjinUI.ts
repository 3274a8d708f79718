/*
 * Lays out an event page with a list of tasks above two buttons that stand at a fixed distance
 * from the lower edge.
 */
import { custom, list, view } from '#engine';
import { pushButton } from '../kit/frames';
import { pageSize, rowParts, rowSize } from './frameParts';

/**
 * Built wholly from rowParts, so a change there reaches this row too.
 */
const task = custom('PointGoldBox', rowSize, {
  imgRow: rowParts.ground,
  desc: rowParts.text,
  labPro: rowParts.progress,
  listItem: rowParts.rewards,
  btnGet: rowParts.button,
  imgTips: rowParts.dot,
});

/**
 * The list's height follows from this: it starts at 4 and ends at buttonsY - 42, which keeps it
 * clear of the buttons when the page height changes.
 */
const buttonsY = pageSize.height - 40;

/** Tasks that count how often the player does something during an event. */
export class dianshichengjinUI extends view(
  'dianshichengjin',
  {
    listRwd: list({ x: 6, y: 4, width: 666, height: buttonsY - 46, spaceY: 8, cell: task }),
    btnRank: pushButton('排名奖励', 'blue', { x: 210, y: buttonsY }),
    btnRwd: pushButton('排行榜', 'blue', { x: 468, y: buttonsY }),
  },
  pageSize,
) {}
