/*
 * Lays out the boss window from top to bottom: a row of bosses to pick from, the chosen boss with
 * its name and health, the leading damage, two groups of rewards, a buff strip and the challenge
 * buttons. It only declares parts and holds no state. Labels with text here are fixed captions,
 * and those without, such as labHP or labChlgTime, carry values set at run time. In a boss cell
 * the kill, lock and selectBox pictures overlap the portrait as marks of its state, and only
 * selectBox starts hidden, so filling a cell has to settle the other two.
 */
import { bar, box, custom, image, label, list, rich, view } from '#engine';
import { itemIcon } from '../kit/cells';
import {
  inMiddle,
  pushButton,
  roundButton,
  smallButton,
  textButton,
  windowFrame,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { clanPicture, soft, strong } from './clanParts';

/**
 * The frame and the centring both take this size, but the parts inside use plain numbers worked
 * out for it. The health bar, for example, is centred on 353, half of 706, so another width means
 * moving such parts by hand.
 */
const size = { width: 706, height: 1130 } as const;
/**
 * Takes a file name with its ending: 'art_lock.png' becomes 'ui/baseUI/art_lock.png'. The killed
 * mark goes through clanPicture instead.
 */
const path = (name: string) => `ui/baseUI/${name}`;

/**
 * Each call builds a list of its own, so the challenge and kill rewards are filled separately
 * while sharing one height and cell. The x has to match the caption above it, 40 or 370. A row
 * ends at 770 + 106 = 876, which leaves 12 before the buff strip at 888.
 */
const rewards = (x: number) =>
  list({ x, y: 770, height: 106, horizontal: true, spaceX: 8, cell: itemIcon() });

/** The bosses of the clan. */
export class guildbossUI extends view(
  'guildboss',
  {
    ...windowFrame('家族首领', size.width, size.height),
    listBoss: list({
      x: 40,
      y: 78,
      width: 626,
      height: 138,
      spaceX: 8,
      horizontal: true,
      cell: custom(
        'ClanBossBox',
        { width: 118, height: 138, input: 'on' },
        {
          imgRow: image({ ...skins.row, width: 118, height: 138 }),
          icon: custom('RoundImg', { x: 19, y: 12, width: 80, height: 80 }),
          labChapter: label({
            y: 102,
            width: 118,
            align: 'center',
            fontSize: fontSize.small,
            color: textColor.onPaper,
          }),
          kill: image({ skin: clanPicture('killed.png'), x: 12, y: 32 }),
          lock: image({ skin: path('art_lock.png'), x: 40, y: 30, width: 40, height: 48 }),
          selectBox: image({ ...skins.selected, width: 118, height: 138, visible: false }),
        },
      ),
    }),
    btnPrev: roundButton('arrow_left.png', { x: 36, y: 146, width: 44, height: 44 }),
    btnNext: roundButton('arrow_right.png', { x: 670, y: 146, width: 44, height: 44 }),
    imgHall: image({ skin: 'ui/clan/lair.jpg', x: 30, y: 228 }),
    boxModel: box({ x: 353, y: 560, width: 0, height: 0 }),
    imgName: image({ ...skins.strip, x: 193, y: 240, width: 320, height: 44 }),
    labName: label({ ...outlined, x: 193, y: 249, width: 320, align: 'center', fontSize: 24 }),
    btnTip: roundButton('btn_help.png', { x: 68, y: 264 }),
    btnRwd: smallButton('奖 励', 'yellow', { x: 612, y: 264, width: 100 }),
    imgHP: image({ ...skins.barBack, x: 153, y: 580, width: 400, height: 32 }),
    barHP: bar({ ...skins.barRed, x: 157, y: 584, width: 392, height: 24 }),
    labHP: label({ ...outlined, x: 153, y: 586, width: 400, align: 'center', fontSize: 18 }),
    imgDmg: image({ ...skins.paper, x: 30, y: 626, width: 646, height: 102 }),
    listDmg: list({
      x: 40,
      y: 636,
      width: 540,
      height: 84,
      spaceX: 6,
      horizontal: true,
      cell: custom(
        'ClanBossDmgCell',
        { width: 174, height: 84 },
        {
          imgRank: image({ x: 2, y: 18, width: 48, height: 48 }),
          labRank: label({ x: 2, y: 30, width: 48, align: 'center' }),
          labName: label({ ...strong, x: 54, y: 16, width: 118, fontSize: 20 }),
          labDmg: label({ ...soft, x: 54, y: 46, fontSize: 20 }),
        },
      ),
    }),
    labDetail: textButton('详 情', { x: 624, y: 678, width: 90 }),
    labChlg: label({ ...soft, x: 40, y: 738, text: '挑战奖励' }),
    listChlg: rewards(40),
    labKill: label({ ...soft, x: 370, y: 738, text: '击杀奖励' }),
    listKill: rewards(370),
    imgBuffGround: image({ ...skins.strip, x: 30, y: 888, width: 646, height: 76 }),
    imgBuff: custom('EditorImg', { x: 62, y: 898, width: 56, height: 56 }),
    htmlBuff: rich({
      x: 132,
      y: 926,
      anchorY: 0.5,
      width: 390,
      style: { fontSize: 20, lineHeight: 28 },
    }),
    btnBuff: smallButton('激 活', 'green', { x: 592, y: 926, width: 110 }),
    labChlgTitle: label({ ...soft, x: 150, y: 982, text: '挑战次数' }),
    labChlgTime: label({ ...strong, x: 246, y: 982 }),
    labBuyTitle: label({ ...soft, x: 356, y: 982, text: '可购买' }),
    labBuyTime: label({ ...strong, x: 432, y: 982 }),
    btnAdd: roundButton('btn_add.png', { x: 490, y: 994 }),
    btnAuto: pushButton('扫 荡', 'blue', { x: 228, y: 1054 }),
    btnChlg: pushButton('挑 战', 'orange', { x: 478, y: 1054 }),
  },
  inMiddle(size.width, size.height),
) {}
