/*
 * Lays out a comment window: the hero with a like button on top, a list of comment rows in the
 * middle, and an input with a send button at the bottom. One cell definition serves every row of
 * the list. Positions inside the window are fixed numbers, so a new window size does not move
 * them.
 */
import { button, custom, image, label, list, view } from '#engine';
import { emptyNote, inMiddle, pushButton, textField, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

const path = (name: string) => `ui/yingxiong/${name}`;

/**
 * Goes to both the frame and the centring, which have to agree on the size.
 */
const size = { width: 700, height: 1000 } as const;
/**
 * As wide as listComment. Five rows with four gaps of 6 take 5 * 114 + 24 = 594, which fits its
 * height of 604.
 */
const rowSize = { width: 620, height: 114 } as const;

/**
 * Makes x and y name the middle of a button: like at x 430 and 36 wide covers 412 to 448, just
 * before its number at 452.
 */
const byMiddle = { anchorX: 0.5, anchorY: 0.5 } as const;
const thumb = { width: 36, height: 36 } as const;
const soft = { fontSize: fontSize.small, color: textColor.onPaperSoft } as const;

/**
 * imgRow comes first and has the size of the whole cell, so the texts and buttons lie over it.
 */
const commentCell = custom('CardCommentBox', rowSize, {
  imgRow: image({ ...skins.row, ...rowSize }),
  fire: image({ skin: path('hot.png'), x: 16, y: 12 }),
  name: label({ x: 56, y: 16, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
  comment: label({
    x: 22,
    y: 48,
    width: 570,
    height: 58,
    wordWrap: true,
    leading: 4,
    fontSize: fontSize.normal,
    color: textColor.onPaper,
  }),
  like: button({ ...byMiddle, ...thumb, x: 430, y: 28, looks: 2, skin: path('btn_like.png') }),
  likeNum: label({ ...soft, x: 452, y: 18 }),
  dislike: button({
    ...byMiddle,
    ...thumb,
    x: 530,
    y: 28,
    looks: 2,
    skin: path('btn_dislike.png'),
  }),
  dislikeNum: label({ ...soft, x: 552, y: 18 }),
});

/** What players say of a hero. */
export class yingxiongxinxi1UI extends view(
  'yingxiongxinxi1',
  {
    ...windowFrame('英雄评论', size.width, size.height),
    imgHero: image({ ...skins.paper, x: 34, y: 78, width: 632, height: 136 }),
    boxCard: heroIcon({ x: 54, y: 94 }),
    labName: label({ x: 186, y: 102, fontSize: fontSize.title }),
    labNum: label({ x: 186, y: 154, fontSize: fontSize.normal, color: textColor.onPaperSoft }),
    btnLike: button({
      ...byMiddle,
      width: 56,
      height: 56,
      x: 540,
      y: 146,
      looks: 2,
      skin: path('btn_heart.png'),
    }),
    labLike: label({ x: 580, y: 134, fontSize: fontSize.large, color: textColor.onPaper }),
    imgList: image({ ...skins.inset, x: 34, y: 226, width: 632, height: 620 }),
    listComment: list({ x: 40, y: 234, width: 620, height: 604, spaceY: 6, cell: commentCell }),
    imgNull: emptyNote({ y: 400 }),
    inputWords: textField({
      x: 36,
      y: 870,
      width: 440,
      height: 62,
      maxChars: 30,
      padding: '0,14,0,14',
      prompt: '请在此输入内容...',
    }),
    btnSend: pushButton('发 表', 'orange', { x: 576, y: 901, width: 170 }),
  },
  inMiddle(size.width, size.height),
) {}
