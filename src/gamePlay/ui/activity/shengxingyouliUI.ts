/*
 * Lists rewards in the row layout shared by event pages.
 */
import { custom, list, view } from '#engine';
import { pageSize, rowParts, rowSize } from './frameParts';

/**
 * Gives the shared parts the child names of this cell; a change to `rowParts` shows up here too.
 */
const reward = custom('UpStarBox', rowSize, {
  imgRow: rowParts.ground,
  desc: rowParts.text,
  labPro: rowParts.progress,
  rwd: rowParts.rewards,
  go: rowParts.button,
  tip: rowParts.dot,
});

/** Rewards for heroes that get a star during an event. */
export class shengxingyouliUI extends view(
  'shengxingyouli',
  {
    listRwd: list({ x: 6, y: 4, width: 666, height: pageSize.height - 8, spaceY: 8, cell: reward }),
  },
  pageSize,
) {}
