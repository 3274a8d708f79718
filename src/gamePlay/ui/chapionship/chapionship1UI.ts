/*
 * Lays out the page of a single fight between two players, in a form for the player's own fight
 * and one for betting. The pair from versus stands at the top in boxMyRace; its teams end at 132 +
 * 204 = 336, inside the box height of 340. Below it boxTip covers y 420 to 620 and boxEmbattle 476
 * to 672, so these two compete for the same room. The three buttons at y 720 lie below both.
 */
import { box, custom, image, label, view } from '#engine';
import { pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { centred, openingTime, page, path, roundBanner, versus } from './chapionParts';

/**
 * x is the left edge of a centred label 220 wide. name(66) is centred on 176 and name(414) on 524,
 * which are the x of the two bet buttons and the middles of the fighter boxes above: 20 + 156 and
 * 368 + 156. Moving one side means changing all of these.
 */
const name = (x: number) =>
  label({
    x,
    y: 8,
    width: 220,
    align: 'center',
    fontSize: fontSize.normal,
    color: textColor.onPaper,
  });

/** A fight of two players: the own one, or the one to bet on. */
export class chapionship1UI extends view(
  'chapionship1',
  {
    imgCup: image({ skin: path('trophy.png'), centerX: 0, y: 150, alpha: 0.9 }),
    ...roundBanner(),
    boxMyRace: box({ y: 122, width: page.width, height: 340 }, versus(0, 'boxLose')),
    boxTip: box(
      { y: 420, width: page.width, height: 200 },
      {
        labState: label({ ...centred(0), fontSize: 28, color: textColor.onPaperTitle }),
        labTime: label({ ...centred(46), fontSize: fontSize.title, color: textColor.good }),
        labDesc: label({
          ...centred(96),
          wordWrap: true,
          fontSize: fontSize.normal,
          color: textColor.onPaperSoft,
        }),
      },
    ),
    ...openingTime(),
    boxEmbattle: box(
      { y: 476, width: page.width, height: 196 },
      {
        labLeftName: name(66),
        labRightName: name(414),
        btnLeftQuiz: pushButton('竞 猜', 'orange', { x: 176, y: 76 }),
        btnRightQuiz: pushButton('竞 猜', 'orange', { x: 524, y: 76 }),
        imgCoins: image(
          { ...skins.coinPlate, x: 240, y: 136, width: 220, height: 44 },
          {
            imgCurrency: custom('EditorImg', { x: 6, y: 2, width: 40, height: 40 }),
            labCurrencyNum: label({
              x: 50,
              y: 11,
              width: 150,
              align: 'center',
              fontSize: fontSize.normal,
              color: textColor.onLacquer,
            }),
          },
        ),
        labOdds: label({
          x: 275,
          y: 62,
          width: 150,
          align: 'center',
          fontSize: fontSize.normal,
          color: textColor.good,
        }),
      },
    ),
    btnEmbattle: pushButton('我的布阵', 'orange', { x: 350, y: 720 }),
    btnGetFree: pushButton('领取竞猜币', 'green', { x: 220, y: 720 }),
    btnQuiz: pushButton('我的竞猜', 'blue', { x: 480, y: 720 }),
  },
  page,
) {}
