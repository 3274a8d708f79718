/*
 * Builds the window for adding friends: a field to apply by name at the top, and below it a list
 * of recommended players with buttons to replace the list or to apply to all of them. The rows use
 * the same person parts as the friends window. The window and each row both have a control called
 * btnAdd; they are separate, one for the typed name and one for that row's player.
 */
import { custom, image, label, list, view } from '#engine';
import {
  emptyHint,
  inMiddle,
  pushButton,
  smallButton,
  textField,
  windowFrame,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { personParts, personRow, rowButton } from './personCells';

/**
 * The sheet and the two lower buttons are fitted to this width: 32 + 642 + 32 = 706, and (228 +
 * 478) / 2 = 353 is its middle.
 */
const size = { width: 706, height: 900 } as const;

/** Finds new friends. */
export class haoyou1UI extends view(
  'haoyou1',
  {
    ...windowFrame('添加好友', size.width, size.height),
    inputName: textField({
      x: 44,
      y: 84,
      width: 456,
      maxChars: 24,
      prompt: '请输入玩家名字',
    }),
    btnAdd: smallButton('申 请', 'green', { x: 588, y: 113 }),
    labRec: label({
      x: 48,
      y: 164,
      text: '推荐好友',
      fontSize: fontSize.normal,
      color: textColor.onPaperTitle,
    }),
    labFriendNum1: label({
      x: 456,
      y: 164,
      width: 200,
      align: 'right',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    imgSheet: image({ ...skins.paper, x: 32, y: 200, width: 642, height: 570 }),
    listRecFriends: list({
      x: 48,
      y: 212,
      width: personRow.width,
      height: 546,
      spaceY: 8,
      cell: custom('FriendRecCell', personRow, {
        ...personParts(),
        btnAdd: rowButton('添 加', 'green', 532),
      }),
    }),
    ...emptyHint('labNoRecTip', '暂时没有可以推荐的人', 330),
    btnRefreshRec: pushButton('换一批', 'blue', { x: 228, y: 824 }),
    btnAddAllRec: pushButton('全部添加', 'orange', { x: 478, y: 824 }),
  },
  inMiddle(size.width, size.height),
) {}
