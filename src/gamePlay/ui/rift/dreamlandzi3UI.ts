/*
 * Lays out a finger-guessing game in two steps: a stake is chosen in one tab group, then a hand in
 * another. The upper table shows both hands around the opponent's portrait. Coins and amounts are
 * not children of the stake buttons; they are laid over them in window coordinates.
 */
import { button, custom, each, image, label, rich, tab, view } from '#engine';
import { inMiddle, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { dreamPath } from './dreamParts';

/**
 * Also passed to the centring, so the frame and its placement agree.
 */
const size = { width: 680, height: 850 } as const;

/**
 * The index in this list ties each button to the coin and amount of the same stake.
 */
const stakes = ['btnBet0', 'btnBet1', 'btnBet2', 'btnBet3'] as const;
/**
 * Needs as many names as there are stakes, in the same order.
 */
const amounts = ['labBet0', 'labBet1', 'labBet2', 'labBet3'] as const;
/**
 * These names become fields of the window itself, not of the tab group.
 */
const coins = ['imgBet0', 'imgBet1', 'imgBet2', 'imgBet3'] as const;
/**
 * Left edge of a stake in window coordinates: index 2 gives 38 + 308 = 346. The tab group already
 * stands at stakeX(0), so its buttons subtract that and get 0, 154, 308 and 462.
 */
const stakeX = (index: number) => 38 + index * 154;

/** They lie on the buttons of the stakes. */
const icon = { y: 434, width: 38, height: 38, input: 'off' } as const;
/**
 * Input is off here as on the coins, since both cover the buttons and would otherwise be in the
 * way of a tap.
 */
const amount = { y: 442, fontSize: fontSize.normal, ...outlined, input: 'off' } as const;

/**
 * A centred heading for one step of the game; only its words and height differ.
 */
const step = (text: string, y: number) =>
  label({ centerX: 0, y, text, fontSize: fontSize.normal, color: textColor.onPaperTitle });

/** A game with the hands. */
export class dreamlandzi3UI extends view(
  'dreamlandzi3',
  {
    ...windowFrame('猜 拳', size.width, size.height),
    imgTable: image({ ...skins.dark, x: 32, y: 74, width: 616, height: 300 }),
    imgPort: custom('EditorImg', {
      x: 250,
      y: 76,
      width: 180,
      height: 252,
      resID: 'card_1604.png',
      unloadedIcon: false,
    }),
    btnMyFinger: image({ x: 56, y: 130, width: 150, height: 150 }),
    btnFoeFinger: image({ x: 474, y: 130, width: 150, height: 150 }),
    labMe: label({ x: 56, y: 96, width: 150, align: 'center', text: '你', ...outlined }),
    labThem: label({ x: 474, y: 96, width: 150, align: 'center', text: '食神', ...outlined }),
    imgWords: image({ ...skins.strip, x: 40, y: 304, width: 600, height: 60 }),
    labQuest: rich({ x: 50, y: 318, width: 580, style: { align: 'center', lineHeight: 30 } }),
    labStake: step('一、选择下注', 390),
    tabBets: tab(
      { x: stakeX(0), y: 422 },
      each(stakes, (index) =>
        button({ skin: dreamPath('stake.png'), looks: 2, x: stakeX(index) - stakeX(0) }),
      ),
    ),
    ...each(coins, (index) => custom('EditorImg', { ...icon, x: stakeX(index) + 14 })),
    ...each(amounts, (index) => label({ ...amount, x: stakeX(index) + 54 })),
    labHand: step('二、出拳', 508),
    tabFingers: tab(
      { x: 86, y: 540 },
      each(['btnFinger0', 'btnFinger1', 'btnFinger2'], (index) =>
        button({ skin: dreamPath(`hand_${index}.png`), looks: 2, x: index * 174 }),
      ),
    ),
    labRwdDesc: label({
      x: 40,
      y: 742,
      width: 600,
      align: 'center',
      text: '胜负平分别获得1.5、1、1.2倍奖励（包括下注奖励）',
      fontSize: 20,
      color: textColor.onPaperSoft,
    }),
  },
  inMiddle(size.width, size.height),
) {}
