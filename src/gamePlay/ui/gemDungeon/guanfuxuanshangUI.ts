/*
 * Lays out the dungeon's screen in three bands: chapter title and star rewards at the top, the
 * stages in the middle, one stage's details and the buttons at the bottom. The outer bands hang on
 * the screen's edges and the list on its middle, so a higher screen only widens the gaps. At a
 * height of 1334 the top band ends at 382, the list runs from 397 to 865 and the bottom band
 * starts at 888. The parts from stepBar and rewardBubble are spread in, so their names must not
 * clash with those beside them.
 */
import { box, custom, each, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { rewardBubble, stepBar } from '../kit/claimParts';
import { hidesBar, pageGround, pushButton, redDot, roundButton, wholeScreen } from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Names come with their ending, as in 'path.png'; pictures from the baseUI folder are written out
 * in full instead.
 */
const path = (name: string) => `ui/guanfuxuanshang/${name}`;

/**
 * The list is three of these high, 468 pixels, with no space set between them, so the path
 * pictures of neighbouring stages can meet. A change of height here changes the list as well.
 */
const column = { width: 695, height: 156 } as const;

/**
 * The glow comes before the spot and so lies behind it. The stars stand at x 42, 81 and 120, which
 * leaves 42 pixels on both sides of the spot's 200, and the middle one is 8 higher than its
 * neighbours.
 */
const stage = custom('GemStageBox', column, {
  imgPath: image({ skin: path('path.png'), x: 347, y: 84, anchorX: 0.5 }),
  selectBox: image({ skin: path('glow.png'), y: 2 }),
  boxSpot: box(
    { width: 200, height: 150, input: 'on' },
    {
      imgSpot: image({ width: 200, height: 150 }),
      labPass: label({
        y: 108,
        width: 200,
        align: 'center',
        fontSize: fontSize.large,
        ...outlined,
      }),
      ...each(['star0', 'star1', 'star2'], (index) =>
        image({ x: 42 + index * 39, y: index === 1 ? 0 : 8, width: 38, height: 38 }),
      ),
    },
  ),
});

/**
 * Both stars share one place and the full one comes second: shown, it covers the empty one;
 * hidden, it uncovers it. Three conditions fit the list: 3 * 44 + 2 * 14 = 160 of its 170 pixels.
 */
const condition = box(
  { width: 330, height: 44 },
  {
    imgEmpty: image({ skin: path('img_star2.png'), width: 34, height: 34 }),
    star: image({ skin: path('img_star.png'), width: 34, height: 34 }),
    desc: label({ x: 44, y: 7, fontSize: fontSize.normal }),
  },
);

/** The gem dungeon: the stages of a chapter, and what stars bring. */
export class guanfuxuanshangUI extends view(
  'guanfuxuanshang',
  {
    imgAdptBg: pageGround('bg_gemCave.jpg'),
    headBar: headBar(),
    boxTop: box(
      { top: 112, width: 750, height: 270, passThrough: true },
      {
        imgChapter: image(
          { ...skins.titleBar, x: 185, width: 380, height: 68, input: 'on' },
          {
            labStage: label({ centerX: -8, centerY: -2, fontSize: fontSize.title, ...outlined }),
            imgFold: image({ skin: path('fold.png'), x: 252, y: 20 }),
          },
        ),
        btnIntro: roundButton('btn_help.png', { x: 44, y: 34 }),
        btnClose: roundButton('btn_close.png', { x: 706, y: 34 }),
        imgSteps: image({ ...skins.paper, x: 10, y: 74, width: 730, height: 190 }),
        imgStar: image(
          { skin: path('img_star.png'), x: 26, y: 104, width: 92, height: 92, input: 'on' },
          {
            labStar: label({ centerX: 0, y: 34, fontSize: fontSize.large, ...outlined }),
          },
        ),
        labAll: label({
          x: 22,
          y: 204,
          width: 100,
          align: 'center',
          text: '全部奖励',
          fontSize: fontSize.small,
          color: textColor.link,
        }),
        ...stepBar(124, 82, 440),
        btnDailyRwd: custom(
          'ScaleButton',
          {
            skin: 'ui/baseUI/img_box.png',
            x: 682,
            y: 148,
            width: 92,
            height: 96,
            anchorX: 0.5,
            anchorY: 0.5,
          },
          {
            imgTipDaily: redDot({ x: 84, y: 10 }),
            imgGot: image({ skin: 'ui/baseUI/img_got.png', centerX: 0, centerY: 0 }),
          },
        ),
        labDaily: label({
          x: 632,
          y: 204,
          width: 100,
          align: 'center',
          text: '每日奖励',
          fontSize: fontSize.small,
          color: textColor.onPaperTitle,
        }),
      },
    ),
    listStage: list({
      x: 28,
      centerY: -36,
      width: column.width,
      height: 3 * column.height,
      selectEnable: true,
      cell: stage,
    }),
    boxBottom: box(
      { bottom: 6, width: 750, height: 440, passThrough: true },
      {
        imgPage: image({ ...skins.window, x: 6, width: 738, height: 440 }),
        boxStage: box(
          { width: 750, height: 340 },
          {
            labStageName: label({
              x: 84,
              y: 38,
              fontSize: fontSize.title,
              color: textColor.onPaperTitle,
            }),
            labPower: label({ x: 452, y: 46, text: '推荐战力', color: textColor.onPaperSoft }),
            labRecCp: label({ x: 550, y: 43, fontSize: fontSize.large, color: textColor.onPaper }),
            imgLine: image({ skin: 'ui/baseUI/divider.png', x: 37, y: 80, width: 676, height: 12 }),
            listCon: list({ x: 48, y: 114, width: 330, height: 170, spaceY: 14, cell: condition }),
            boxRwd: box(
              { x: 384, y: 100, width: 330, height: 200 },
              {
                labRwd: label({ text: '首通奖励', color: textColor.onPaperTitle }),
                listFirst: list({
                  y: 34,
                  height: 106,
                  spaceX: 4,
                  horizontal: true,
                  cell: rewardCell(),
                }),
                labLeft: label({ y: 158, color: textColor.onPaperSoft }),
              },
            ),
            imgPerfect: image({ skin: path('perfect.png'), x: 426, y: 110 }),
          },
        ),
        btnShop: pushButton('商 店', 'blue', { x: 180, y: 364 }),
        btnCha: pushButton('挑 战', 'orange', { x: 500, y: 364, width: 260 }),
      },
    ),
    ...rewardBubble(378),
  },
  wholeScreen,
  hidesBar,
) {}
