/*
 * Builds the friends window as four pages in one rectangle, for friends, applicants, gifts and
 * blocked players, chosen by the tabs. As the pages cover each other, only one should show at a
 * time. Each page is a paper sheet with a list of person rows, a hint for an empty list and a
 * count below; the row's buttons differ from page to page. The small builders here keep those
 * repeated pieces in step, and red dots with numbers mark the tabs for applicants and gifts.
 */
import { box, custom, each, image, label, list, tab, view } from '#engine';
import {
  claimButton,
  emptyHint,
  inMiddle,
  inRow,
  pushButton,
  roundButton,
  tabButton,
  windowFrame,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { onlineTime, personParts, personRow, rowButton } from './personCells';

/**
 * Wide enough for the page with a margin of 32 on either side: 32 + 646 + 32 = 710.
 */
const size = { width: 710, height: 1010 } as const;
/**
 * Shared by all four boxes, so switching tabs never shifts the content.
 */
const page = { x: 32, y: 132, width: 646, height: 850 } as const;
/**
 * Relative to the page: 18 + 610 + 18 = 646, so a wider person row needs a wider page. With rows
 * of 118 and gaps of 8, five fit whole and 42 pixels of a sixth show.
 */
const rows = { x: 18, y: 14, width: personRow.width, height: 672, spaceY: 8 } as const;

/**
 * Matched to item0 to item3 by index. The order also fixes the dots, whose number counts the tabs
 * up to and including their own: 2 for applicants, 3 for gifts.
 */
const tabNames = ['好 友', '申 请', '礼 物', '黑名单'];
/**
 * Tabs are 146 wide, so this leaves a gap of 4. A dot's x follows from it: after two tabs, 42 + 2
 * * 150 - 18 = 324. The 42 repeats the x of the tab row and must change with it.
 */
const tabStep = 150;

/**
 * For pictures of this window's own folder; the gift and message buttons pass the result as their
 * skin and leave the usual name empty.
 */
const path = (name: string) => `ui/haoyou/${name}`;

/**
 * A number in the strip under the sheet, which ends at 694. It stands at 22 for the size of a list
 * and at 540 for points, right after their icon, which ends at 534.
 */
const count = (x: number) =>
  label({ x, y: 710, fontSize: fontSize.normal, color: textColor.onPaperSoft });

/** Points of friendship, at the right. */
const points = <const N extends string, const I extends string>(name: N, icon: I) => ({
  ...each([icon], () => image({ x: 500, y: 704, width: 34, height: 34 })),
  ...each([name], () => count(540)),
});

/** A dot with a number, at the end of a tab. */
const countedDot = <const N extends string>(name: N, tabs: number) =>
  image(
    {
      skin: 'ui/baseUI/img_red_dot.png',
      anchorX: 0.5,
      anchorY: 0.5,
      x: 42 + tabs * tabStep - 18,
      y: 88,
      visible: false,
    },
    each([name], () => label({ centerX: 0, centerY: 0, fontSize: 16, color: textColor.white })),
  );

/**
 * A function, so that each page gets an image of its own. It is 694 high in a page of 850, which
 * leaves the rest for counts and buttons.
 */
const sheet = () => image({ ...skins.paper, width: page.width, height: 694 });

/** The player's friends, applicants, gifts and those whom the player has blocked. */
export class haoyouUI extends view(
  'haoyou',
  {
    ...windowFrame('好 友', size.width, size.height),
    tabFriendFunc: tab(
      { x: 42, y: 76 },
      each(['item0', 'item1', 'item2', 'item3'], (index) =>
        tabButton({ label: tabNames[index], x: index * tabStep, width: 146, height: 58 }),
      ),
    ),
    imgTipApp: countedDot('labAppNum1', 2),
    imgTipGift: countedDot('labGiftNum1', 3),
    boxFriends: box(page, {
      imgFriends: sheet(),
      listFriends: list({
        ...rows,
        selectEnable: true,
        cell: custom('FriendCell', personRow, {
          ...personParts(),
          ...onlineTime(),
          btnSendGift: roundButton('', { skin: path('sbtn_liwu.png'), x: 476, y: 58 }),
          btnPM: roundButton('', { skin: path('sbtn_siliao.png'), x: 558, y: 58 }),
        }),
      }),
      ...emptyHint('labNoFriendTip', '还没有好友，去结识几位吧', 330),
      labFriendNum: count(22),
      ...points('labFriendPoint', 'imgPoint'),
      btnDelFriend: pushButton('删除好友', 'red', { x: 112, y: 780 }),
      btnAddFriend: pushButton('添加好友', 'green', { x: 323, y: 780 }),
      btnSendAllGift: pushButton('一键赠送', 'orange', { x: 534, y: 780 }),
    }),
    boxApplicants: box(page, {
      imgApplicants: sheet(),
      listApp: list({
        ...rows,
        cell: custom('FriendAppCell', personRow, {
          ...personParts(),
          btnReject: rowButton('拒 绝', 'yellow', 424),
          btnAgree: rowButton('同 意', 'green', 542),
        }),
      }),
      ...emptyHint('labNoAppTip', '没有新的好友申请', 330),
      labAppNum: count(22),
      btnRefuse: pushButton('全部拒绝', 'red', { x: 200, y: 780 }),
      btnAgree: pushButton('全部同意', 'green', { x: 446, y: 780 }),
    }),
    boxGiftList: box(page, {
      imgGifts: sheet(),
      listGifts: list({
        ...rows,
        cell: custom('FriendGiftCell', personRow, {
          ...personParts(),
          ...onlineTime(),
          btnOper: claimButton({ ...inRow, x: 532, y: 58, width: 112 }),
        }),
      }),
      ...emptyHint('labNoGiftTips', '还没有收到礼物', 330),
      labGiftNum: count(22),
      ...points('labFriendPoint1', 'imgPoint1'),
      btnGetAllGift: pushButton('一键领取', 'orange', { x: 323, y: 780 }),
    }),
    boxBlocked: box(page, {
      imgBlocked: sheet(),
      listBlocked: list({
        ...rows,
        cell: custom('FriendBlockCell', personRow, {
          ...personParts(),
          btnDel: rowButton('解 除', 'yellow', 532),
        }),
      }),
      ...emptyHint('labNoBlockTip', '黑名单是空的', 330),
      labBlockNum: count(22),
    }),
  },
  inMiddle(size.width, size.height),
) {}
