/*
 * Lays out the challenge page: the player's rank, score and season on a banner, a step bar with
 * reward boxes, the rivals, and a foot with tickets, a skip box and a refresh button. Several
 * children come from helpers that spread them into the view, some under names passed in as text,
 * such as `labMyRank` or `labItemCnt`; a changed string changes the name of the child. Keys spread
 * later replace equal ones before them, so names must not clash between helpers.
 */
import { box, checkBox, custom, image, label, list, view } from '#engine';
import { rewardBubble, stepBar } from '../kit/claimParts';
import { figure } from '../kit/contestParts';
import { smallButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { headParts, page, path, tickets } from './arenaParts';

/**
 * Five rows fill the list without a cut: 5 * 82 + 4 * 4 = 426, ending at y 720, just above the
 * tickets at 727.
 */
const row = { width: 672, height: 82 } as const;

/**
 * A head size of 58 instead of the default 74 makes the border 74 px, so from y 2 it ends at 76
 * and fits the row of 82. The button has no text of its own: `boxCharge` lies over it with ticket
 * and word, and has its input off so that taps go through to the button.
 */
const rival = custom('ArenaRankItem', row, {
  imgRow: image({ ...skins.row, ...row }),
  ...headParts('imgPortBorder', 'labLev', 14, 2, 58),
  labName: label({ x: 110, y: 12, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
  labCP: label({ x: 110, y: 44, fontSize: fontSize.normal }),
  labScore: label({ x: 320, y: 44, fontSize: fontSize.normal, color: textColor.onPaperSoft }),
  btnCha: smallButton('', 'yellow', { x: 586, y: 39, width: 140, height: 54 }),
  boxCharge: box(
    { x: 530, y: 18, width: 112, height: 40, input: 'off' },
    {
      imgCharge: image({ skin: path('ticket.png'), width: 40, height: 40 }),
      labCharge: label({ x: 46, y: 8, text: '挑战', fontSize: fontSize.normal, ...outlined }),
    },
  ),
});

/** Rivals to choose from, and the boxes that the fights of a season open. */
export class PKUI extends view(
  'PK',
  {
    imgBanner: image({ skin: path('banner.png'), x: 8, y: 8 }),
    ...figure('labMyRank', '排名', 40, 26, 120),
    ...figure('labMyScore', '积分', 40, 68, 120),
    labSeason: label({
      x: 440,
      y: 30,
      text: '赛季',
      fontSize: fontSize.small,
      color: textColor.onLacquerSoft,
    }),
    labDay: label({ x: 490, y: 28, fontSize: fontSize.normal, ...outlined }),
    labTime: label({ x: 440, y: 68, fontSize: fontSize.large, ...outlined, color: textColor.gold }),
    ...stepBar(36, 116, 600),
    labProgress: label({
      x: 36,
      y: 228,
      width: 600,
      align: 'center',
      fontSize: fontSize.small,
      ...outlined,
      input: 'off',
    }),
    listChaPlayer: list({
      x: 14,
      y: 294,
      width: row.width,
      height: 426,
      spaceY: 4,
      cell: rival,
    }),
    ...tickets('labItemCnt', 26, 727),
    checkSkip: checkBox({
      x: 290,
      y: 730,
      skin: 'ui/baseUI/check.png',
      label: '跳过战斗',
      labelSize: fontSize.normal,
      labelColor: textColor.onPaper,
    }),
    btnRefresh: smallButton('刷新', 'green', { x: 610, y: 748 }),
    ...rewardBubble(286),
  },
  page,
) {}
