/*
 * Lays out the chat window as a row of six tabs above areas that share the same ground. The public
 * lines and the private box both occupy the room on the sheet, and the private box starts hidden.
 * Likewise the ban strip and the sending box both start at the foot, so whatever drives the window
 * has to choose which of them shows. The private box splits its room into a horizontal list of
 * partners and a scrolling panel below it.
 */
import { box, each, image, label, list, panel, script, tab, view } from '#engine';
import { inMiddle, redDot, smallButton, tabButton, textField, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { partnerCell } from './chatLines';

/**
 * Goes to both the frame and the centring, which must agree. The sheet and the foot end at 28 +
 * 664 = 692, leaving the same 28 at the right as at the left.
 */
const size = { width: 720, height: 1044 } as const;

/** The currency that speaking costs. */
const gold = 1;

/**
 * Matched by index with item0 to item5 and tip0 to tip5, so the order counts and a new tab needs
 * an entry in all three lists.
 */
const tabNames = ['系 统', '世 界', '同 城', '私 聊', '家 族', '跨 服'];
/**
 * Six tabs take 648, which leaves 36 of the 720 on either side.
 */
const tabWidth = 108;
/**
 * Tab buttons are placed inside the tab, but the dots stand beside it and must add this offset
 * themselves. For tip0 that gives 36 + 108 - 12 = 132, just inside the right edge of the first tab
 * at 144.
 */
const tabLeft = 36;

/** The sheet on which the lines stand, and the room for them. */
const sheet = { x: 28, y: 124, width: 664, height: 774 } as const;
/**
 * Lies 16 inside the sheet at the sides and 10 at top and bottom; when one of the two changes, the
 * other has to follow.
 */
const room = { x: 44, y: 134, width: 632, height: 754 } as const;
/**
 * Height of the strip of partners, enough for cells of 92. The paper below starts here and is 650
 * high, and 104 + 650 fills the room's 754 exactly.
 */
const partners = 104;

/** Where the field to write in stands, or what takes its place. */
const foot = { x: 28, y: 908, width: 664 } as const;

/** The chat: a tab for each channel, its lines, and the field to write in. */
export class talkUI extends view(
  'talk',
  {
    ...windowFrame('聊 天', size.width, size.height),
    tabType: tab(
      { x: tabLeft, y: 70 },
      each(['item0', 'item1', 'item2', 'item3', 'item4', 'item5'], (index) =>
        tabButton({ label: tabNames[index], x: index * tabWidth, width: tabWidth, height: 58 }),
      ),
    ),
    ...each(['tip0', 'tip1', 'tip2', 'tip3', 'tip4', 'tip5'], (index) =>
      redDot({ x: tabLeft + (index + 1) * tabWidth - 12, y: 80 }),
    ),
    imgSheet: image({ ...skins.paper, ...sheet }),
    imgChat: image({ skin: 'ui/talk/ink_bough.png', x: 34, y: 592 }),
    pMsg: panel(room, { boxMsg: box({ width: room.width }) }),
    boxPM: box(
      { ...room, visible: false },
      {
        listPMTargets: list({
          width: room.width,
          height: partners,
          horizontal: true,
          selectEnable: true,
          cell: partnerCell,
        }),
        imgContent: image({ ...skins.paper, y: partners, width: room.width, height: 650 }),
        pPMMsg: panel(
          { y: partners + 6, width: room.width, height: 638 },
          { boxPMMsg: box({ x: 8, width: room.width - 8 }) },
        ),
      },
    ),
    imgBan: image(
      { ...skins.strip, ...foot, height: 56 },
      {
        labBan: label({
          centerX: 0,
          centerY: 0,
          text: '系统频道不能发言',
          fontSize: fontSize.normal,
          color: textColor.onLacquerSoft,
        }),
      },
    ),
    boxSend: box(foot, {
      inputWords: textField({
        width: 516,
      }),
      btnSend: smallButton('发 送', 'green', { x: 598, y: 29 }),
    }),
    boxCost: box(
      { x: 84, y: 972, height: 34 },
      {
        labCost: label({
          y: 4,
          text: '每次发言消耗',
          fontSize: fontSize.small,
          color: textColor.onPaperSoft,
        }),
        imgCoin: image({ x: 112, width: 30, height: 30 }, {}, [
          script('CoinIcon', { coinType: gold }),
        ]),
        labCsNum: label({ x: 148, y: 4, fontSize: fontSize.small, color: textColor.onPaper }),
      },
    ),
    imgInput: image(
      { ...skins.dark, x: 28, y: 816, width: 664, height: 84, visible: false },
      {
        textInput: label({
          x: 24,
          y: 14,
          width: 616,
          height: 56,
          wordWrap: true,
          valign: 'middle',
          fontSize: fontSize.normal,
          color: textColor.onLacquer,
        }),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
