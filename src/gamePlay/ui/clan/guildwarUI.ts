/*
 * Lays out the entry window of the clan war, from the hall picture with the clan's standing down
 * to the button into the battlefield. Four facts come from a helper that makes a title and a value
 * 98 to its right, under the keys name plus "Title" and name. The box for the next stage and the
 * tip for the highest stage both start hidden and lie over the same paper, so that paper stays
 * empty until one of them is shown.
 */
import { box, custom, each, image, label, list, rich, view } from '#engine';
import { itemIcon } from '../kit/cells';
import { inMiddle, pushButton, roundButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { soft, strong } from './clanParts';
import { warPicture } from './warParts';

/**
 * Used for the frame and the centring alike. The next stage box repeats the rectangle of its paper
 * (30, 482, 646 by 226), so its children count from the paper's corner, and the two have to be
 * moved together.
 */
const size = { width: 706, height: 1120 } as const;

/** A fact about the own clan: what it is, and the value. */
const fact = <const N extends string>(name: N, title: string, x: number, y: number) => ({
  ...each([`${name}Title`], () => label({ ...soft, x, y, text: title })),
  ...each([name], () => label({ ...strong, x: x + 98, y })),
});

/**
 * Each entry is used twice, as the key of the button and as the file name of its picture:
 * btnRankList loads ui/guildWar/btnRankList.png, so renaming one means renaming the other. The
 * order sets the place: centres lie at 97 + index * 128, that is 97, 225, 353, 481 and 609, with
 * the third in the middle of the 706 wide window. A sixth entry would be centred at 737, beyond
 * the right edge.
 */
const ways = ['btnSeasonRwd', 'btnRankList', 'btnBFRwd', 'btnTopList', 'btnTopRwd'] as const;

/** The war of the clans: how the own one stands, and the ways to all the rest. */
export class guildwarUI extends view(
  'guildwar',
  {
    ...windowFrame('公会战', size.width, size.height),
    imgHall: image({ ...skins.dark, x: 30, y: 74, width: 646, height: 270 }),
    imgStage: custom('EditorImg', { x: 70, y: 116, width: 168, height: 168 }),
    labClanName: label({
      ...outlined,
      x: 290,
      y: 104,
      fontSize: fontSize.title,
      color: textColor.gold,
    }),
    labRank: label({ ...outlined, x: 290, y: 158, fontSize: fontSize.normal }),
    labCurSeason: label({ ...outlined, x: 290, y: 200, fontSize: fontSize.normal }),
    labCurFoe: label({ ...outlined, x: 290, y: 240, fontSize: fontSize.normal }),
    labSeasonT: label({
      x: 30,
      y: 300,
      width: 646,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onLacquerSoft,
    }),
    btnIntro: roundButton('btn_help.png', { x: 638, y: 112 }),
    imgFacts: image({ ...skins.paper, x: 30, y: 356, width: 646, height: 116 }),
    ...fact('labBattleCnt', '比赛场次', 56, 376),
    ...fact('labScore', '家族积分', 370, 376),
    ...fact('labSucRate', '胜 率', 56, 424),
    ...fact('labCurSucState', '连胜状态', 370, 424),
    imgNext: image({ ...skins.paper, x: 30, y: 482, width: 646, height: 226 }),
    boxNextStageInfo: box(
      { x: 30, y: 482, width: 646, height: 226, visible: false },
      {
        labNextStageDesc: rich({ x: 26, y: 18, width: 594, height: 64, style: { lineHeight: 30 } }),
        listNextStageRwd: list({
          centerX: 0,
          y: 96,
          height: 106,
          spaceX: 14,
          horizontal: true,
          cell: itemIcon(),
        }),
      },
    ),
    labMaxStageTip: label({
      x: 30,
      y: 578,
      width: 646,
      align: 'center',
      text: '你的家族已达到最高段位',
      visible: false,
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    ...each(ways, (index, name) =>
      custom('ScaleButton', {
        skin: warPicture(`${name}.png`),
        anchorX: 0.5,
        anchorY: 0.5,
        x: 97 + index * 128,
        y: 790,
      }),
    ),
    btnEnterBF: pushButton('进入战场', 'orange', { x: 353, y: 940, width: 280, height: 84 }),
    labHint: label({
      x: 30,
      y: 1002,
      width: 646,
      align: 'center',
      fontSize: fontSize.small,
      color: textColor.onPaperSoft,
      text: '挑战对方家族的成员，为家族赢得星星',
    }),
  },
  inMiddle(size.width, size.height),
) {}
