/*
 * Lays out a window with the player's team above and the opponent's below, then the choices for
 * the match. Both teams come from one helper that takes the names of its parts, so the code that
 * fills them finds each part under a name of its own; grounds and power signs get derived names,
 * such as labNameGround and labCPSign. Several parts share a place and take turns: the hint for no
 * team lies over the player's box, the picture for no opponent over the opponent's box, and the
 * countdown over the check box.
 */
import { box, checkBox, each, image, label, list, view } from '#engine';
import { emptyHint, inMiddle, pushButton, smallButton, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { path, tierIcon } from './kingsRoadParts';

/**
 * Window size, used for the frame and for centring. The player's box ends at 72 + 236 = 308 and
 * the opponent's begins at 416, which leaves 108 for the sign between them.
 */
const size = { width: 720, height: 900 } as const;
/**
 * Size of one team's box and its ground. The hero list takes 632 of the 660: six icons of 106 that
 * overlap by 1 need 6 * 106 - 5 = 631. It ends at 108 + 112 = 220, within the height of 236.
 */
const side = { width: 660, height: 236 } as const;

/** One of the two with tier, name, power and team. */
const team = <
  const N extends string,
  const C extends string,
  const I extends string,
  const T extends string,
  const L extends string,
>(
  name: N,
  power: C,
  icon: I,
  tier: T,
  heroes: L,
  y: number,
) => ({
  ...each([`${name}Ground` as const], () => image({ ...skins.row, y, ...side })),
  ...each([icon], () => tierIcon({ x: 18, y: y + 12 })),
  ...each([tier], () =>
    label({ x: 100, y: y + 56, fontSize: fontSize.normal, color: textColor.onPaperSoft }),
  ),
  ...each([name], () =>
    label({
      x: 100,
      y: y + 20,
      width: 320,
      fontSize: fontSize.large,
      color: textColor.onPaper,
    }),
  ),
  ...each([`${power}Sign` as const], () =>
    image({ skin: 'ui/baseUI/art_zhanli.png', x: 440, y: y + 32, width: 68, height: 32 }),
  ),
  ...each([power], () =>
    label({ x: 516, y: y + 34, fontSize: fontSize.large, color: textColor.onPaperTitle }),
  ),
  ...each([heroes], () =>
    list({
      x: 16,
      y: y + 108,
      width: 632,
      height: 112,
      spaceX: -1,
      horizontal: true,
      cell: heroIcon({ width: 106, height: 112 }),
    }),
  ),
});

/** The player's team, and the opponent who was found for it. */
export class chaofanduanwei5UI extends view(
  'chaofanduanwei5',
  {
    ...windowFrame('匹配对手', size.width, size.height),
    boxMe: box(
      { x: 30, y: 72, ...side },
      team('labName', 'labCP', 'imgKRLev', 'labKRLev', 'listMyCards', 0),
    ),
    ...emptyHint('labNoTeam', '还没有阵容，请先调整阵容', 216),
    imgVS: image({ skin: path('img_vs.png'), x: 318, y: 320 }),
    boxTargetInfo: box(
      { x: 30, y: 416, ...side },
      team('labFoeName', 'labFoeCP', 'imgFoeKRLev', 'labFoeKRLev', 'listFoeCards', 0),
    ),
    imgNoTarget: image({ skin: path('img_nobody.png'), x: 260, y: 430 }),
    labCD4Fight: label({
      x: 110,
      y: 680,
      width: 500,
      align: 'center',
      fontSize: fontSize.large,
      color: textColor.bad,
    }),
    cQuickFight: checkBox({
      x: 270,
      y: 676,
      skin: 'ui/baseUI/check.png',
      label: '跳过战前布局',
      labelSize: fontSize.normal,
      labelColor: textColor.onPaper,
    }),
    btnFmt: smallButton('调整阵容', 'green', { x: 180, y: 790, width: 190, height: 68 }),
    btnFindTarget: pushButton('匹配对手', 'orange', { x: 480, y: 790, width: 260 }),
  },
  inMiddle(size.width, size.height),
) {}
