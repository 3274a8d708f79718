/*
 * Lays out the clan's main window from top to bottom: a picture with the name, a sheet of facts
 * with the fund bar, the notice in a scrolling panel, and two rows of buttons that lead on. Facts
 * and buttons come from small helpers that turn a name into a member of the view. Red dots are
 * placed by the same grid as the buttons, yet they are separate members and do not follow a button
 * that moves.
 */
import { bar, custom, each, image, label, panel, rich, view } from '#engine';
import { hidesBar, inMiddle, redDot, roundButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { clanPicture, soft, strong } from './clanParts';

/**
 * The sheets are 646 wide and start at 30, which leaves 30 at the right too.
 */
const size = { width: 706, height: 1120 } as const;

/** A fact about the clan: what it is, and the value. */
const fact = <const N extends string>(name: N, title: string, x: number, y: number) => ({
  ...each([`${name}Title`], () => label({ ...soft, x, y, text: title })),
  ...each([name], () => label({ ...strong, x: x + 62, y })),
});

/** A way to another window of the clan. */
const way = (name: string, column: number, row: number) =>
  custom('ScaleButton', {
    skin: clanPicture(`${name}.png`),
    anchorX: 0.5,
    anchorY: 0.5,
    x: 97 + column * 128,
    y: 886 + row * 128,
  });

/**
 * Each name is both the member of the view and the name of its picture: btnMember loads
 * ui/guild/btnMember.png, so renaming one needs a picture to match. The index is the column, which
 * puts the third button at 97 + 2 * 128 = 353, the middle of the window.
 */
const ways = ['btnMember', 'btnDonate', 'btnQuest', 'btnSkill', 'btnList'] as const;
/**
 * The second row, 128 lower at y 1014. Its four buttons leave the fifth column free.
 */
const moreWays = ['btnBoss', 'btnRedBag', 'btnClanBattle', 'btnShop'] as const;

/**
 * Lies 40 to the right of the button's centre and 40 above it. Column 3 in row 0 gives 521 and
 * 846, the corner of btnSkill at 481 and 886. Reordering the names above means changing these
 * columns as well.
 */
const dot = (column: number, row: number) => redDot({ x: 137 + column * 128, y: 846 + row * 128 });

/** The home of the player's clan. */
export class guild1UI extends view(
  'guild1',
  {
    ...windowFrame('家 族', size.width, size.height),
    imgHall: image({ skin: 'ui/clan/hall.jpg', x: 30, y: 70 }),
    imgName: image({ ...skins.strip, x: 173, y: 316, width: 360, height: 50 }),
    labName: label({ x: 173, y: 324, width: 360, align: 'center', ...outlined, fontSize: 30 }),
    imgFacts: image({ ...skins.paper, x: 30, y: 376, width: 646, height: 184 }),
    ...fact('labMaster', '族长', 56, 398),
    ...fact('labNum', '成员', 400, 398),
    labLev: label({ ...strong, x: 56, y: 440 }),
    labWeekContr: label({ ...strong, x: 400, y: 440 }),
    labFundTitle: label({ ...soft, x: 56, y: 494, text: '资金' }),
    imgFund: image({ ...skins.barBack, x: 116, y: 490, width: 536, height: 34 }),
    progExp: bar({ ...skins.barGold, x: 120, y: 494, width: 528, height: 26 }),
    labFund: label({ ...outlined, x: 116, y: 497, width: 536, align: 'center', fontSize: 18 }),
    imgNotice: image({ ...skins.paper, x: 30, y: 570, width: 646, height: 236 }),
    labNoticeTitle: label({
      x: 54,
      y: 588,
      text: '家族公告',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    pNotice: panel(
      { x: 54, y: 630, width: 600, height: 160 },
      { htmlNotice: rich({ width: 588, style: { fontSize: 22, lineHeight: 32 } }) },
    ),
    btnNotice: roundButton('', { skin: clanPicture('btn_notice.png'), x: 638, y: 602 }),
    ...each(ways, (index, name) => way(name, index, 0)),
    ...each(moreWays, (index, name) => way(name, index, 1)),
    imgTipApply: dot(0, 0),
    imgTipDonate: dot(1, 0),
    imgTipSkill: dot(3, 0),
    imgTipBoss: dot(0, 1),
    imgTipRedBag: dot(1, 1),
  },
  inMiddle(size.width, size.height),
  hidesBar,
) {}
