/*
 * Lists the player's letters in a window, with their count and two buttons for all of them at the
 * foot. Each row is a MailItem that has to be filled with its letter. The note for an empty box
 * lies in the same area as the list, so it should be visible only when there are no letters.
 */
import { custom, image, label, list, vbox, view } from '#engine';
import { emptyNote, inMiddle, numberPlate, pushButton, redDot, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const size = { width: 690, height: 980 } as const;
/**
 * Cell, row picture and list width all use it. With 8 between rows, six take 6 * 112 + 5 * 8 = 712
 * of the list's 738, so the top of a seventh shows.
 */
const row = { width: 600, height: 112 } as const;

/**
 * At x 390 both labels end at 580, which leaves 20 to the edge of the row.
 */
const small = { fontSize: fontSize.small, align: 'right', width: 190 } as const;

/**
 * Title and writer are stacked and centred as a group, so a title that wraps pushes the writer
 * down and the pair stays in the middle of the row.
 */
const letter = custom('MailItem', row, {
  imgGround: image({ ...skins.row, ...row }),
  imgMail: image({ x: 20, y: 18, width: 76, height: 76 }),
  imgTip: redDot({ x: 90, y: 24 }),
  boxTitle: vbox(
    { x: 116, centerY: 0, width: 320, space: 4 },
    {
      labTitle: label({ width: 320, wordWrap: true }),
      labWriter: label({ y: 30, fontSize: fontSize.small, color: textColor.onPaperSoft }),
    },
  ),
  labTime: label({ ...small, x: 390, y: 28 }),
  labExpire: label({ ...small, x: 390, y: 64 }),
});

/** The letters that the player has got. */
export class youjianUI extends view(
  'youjian',
  {
    ...windowFrame('邮 件', size.width, size.height, 'btnReturn'),
    imgSheet: image({ ...skins.paper, x: 32, y: 74, width: 626, height: 766 }),
    imgNothing: emptyNote({ y: 320 }),
    listMail: list({
      x: 45,
      y: 88,
      width: row.width,
      height: 738,
      spaceY: 8,
      selectEnable: true,
      cell: letter,
    }),
    labCount: label({
      x: 48,
      y: 884,
      text: '邮件',
      fontSize: fontSize.normal,
      color: textColor.onPaperSoft,
    }),
    imgCount: numberPlate('labMailCnt', { x: 100, y: 876, width: 84 }),
    btnDel: pushButton('删除已读', 'blue', { x: 340, y: 896 }),
    btnGet: pushButton('一键领取', 'orange', { x: 550, y: 896 }),
  },
  inMiddle(size.width, size.height),
) {}
