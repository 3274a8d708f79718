/*
 * Lays out the window of a clan war round as one static tree of controls, with no behaviour of its
 * own. The left and right halves of the header come from the same two helpers, called with x 52
 * and x 374, so a change to a helper moves both clans alike. Below them, two tabs stand above a
 * sheet of paper that carries the member list. The label for an invalid round is a sibling of the
 * battle box and not its child, so hiding the box leaves that label untouched.
 */
import { box, custom, image, label, list, rich, tab, view } from '#engine';
import { inMiddle, tabButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { small, strong } from './clanParts';
import { threeStars, warPicture } from './warParts';

/**
 * Shared by the frame, the battle box and the centring, which must agree. The positions inside are
 * fixed numbers and don't follow a change here.
 */
const size = { width: 706, height: 1120 } as const;
/**
 * Width of both list and cell. Starting at x 48 it ends at 658, which leaves 18 on either side of
 * the paper (30 to 676).
 */
const rowWidth = 610;
/**
 * Narrower than the row: 610 - 470 leaves 140 free at the right of each cell.
 */
const memberWidth = 470;

/**
 * The text is centred in its width of 280, so x 52 puts its middle at 192.
 */
const name = (x: number) =>
  label({ ...outlined, x, y: 100, width: 280, align: 'center', fontSize: fontSize.large });

/**
 * Takes the same x and width as the name, which keeps both lines on one axis.
 */
const stars = (x: number) =>
  label({
    x,
    y: 136,
    width: 280,
    align: 'center',
    fontSize: fontSize.normal,
    color: textColor.gold,
  });

/** The battlefield of a round: both clans, what they have won, and who stands for them. */
export class guildwar6UI extends view(
  'guildwar6',
  {
    ...windowFrame('战 场', size.width, size.height),
    boxBattleInfo: box(
      { width: size.width, height: size.height, passThrough: true },
      {
        imgMine: image({ skin: warPicture('img_mine.png'), x: 42, y: 84 }),
        imgFoe: image({ skin: warPicture('img_foe.png'), x: 364, y: 84 }),
        labMyClanName: name(52),
        labMyStar: stars(52),
        labFoeClanName: name(374),
        labFoeStar: stars(374),
        labBuffDesc: rich({ x: 42, y: 194, width: 622, height: 32, style: { align: 'center' } }),
        tabTargetType: tab(
          { x: 40, y: 234 },
          {
            item0: tabButton({ width: 150, height: 54, label: '我方家族' }),
            item1: tabButton({ x: 156, width: 150, height: 54, label: '敌方家族' }),
          },
        ),
        imgPage: image({ ...skins.paper, x: 30, y: 288, width: 646, height: 796 }),
        listMember: list({
          x: 48,
          y: 304,
          width: rowWidth,
          height: 764,
          spaceY: 8,
          cell: custom(
            'CBMemCell',
            { width: rowWidth, height: 104, input: 'on' },
            {
              boxDock: box(
                { width: memberWidth, height: 104 },
                {
                  imgRow: image({ ...skins.row, width: memberWidth, height: 104 }),
                  labName: label({ ...strong, x: 26, y: 22, width: 260 }),
                  labCPTitle: label({ ...small, x: 26, y: 62, text: '战力' }),
                  labCP: label({ ...small, x: 68, y: 62 }),
                  boxStars: threeStars(324, 33),
                },
              ),
            },
          ),
        }),
      },
    ),
    labInvalidDesc: label({
      x: 83,
      y: 470,
      width: 540,
      align: 'center',
      wordWrap: true,
      leading: 12,
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
  },
  inMiddle(size.width, size.height),
) {}
