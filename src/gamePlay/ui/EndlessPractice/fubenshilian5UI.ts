/*
 * Lays out a dialog with a row of buff cards to choose from, the party's heroes with their health
 * below, and a line at the bottom for the remaining time. Both rows are horizontal lists whose
 * cells are defined ahead of the view.
 */
import { bar, custom, image, label, list, rich, view } from '#engine';
import { hidesBar, inMiddle, smallButton, titleBar } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';

/**
 * Sizes the frame and centres it; `labNextIndex` repeats the 700 by hand and has to follow a
 * change of width.
 */
const size = { width: 700, height: 800 } as const;

/**
 * Three cards take 3 * 200 + 2 * 10 = 620, so from x 40 they end at 660 and leave 40 on each side
 * of the dialog.
 */
const buff = custom(
  'EndlessBuffBox',
  { width: 200, height: 400 },
  {
    imgCard: image({ ...skins.paper, width: 200, height: 396 }),
    imgSlot: image({ ...skins.slot, x: 46, y: 28, width: 108, height: 108 }),
    imgBuff: custom('EditorImg', { x: 54, y: 36, width: 92, height: 92 }),
    labName: label({
      y: 154,
      width: 200,
      align: 'center',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    htmlDesc: rich({ x: 16, y: 198, width: 168, style: { align: 'center' } }),
    btnChoose: smallButton('选择并挑战', 'yellow', { x: 100, y: 350, width: 170 }),
  },
);

/**
 * The health bar sits 3 inside its back on every side: 88 of 94 wide, 12 of 18 high.
 */
const hero = custom(
  'BuffPartnerBox',
  { width: 96, height: 120 },
  {
    boxCard: heroIcon({ scaleX: 0.88, scaleY: 0.88 }),
    imgHpBack: image({ ...skins.barBack, y: 98, width: 94, height: 18 }),
    proHp: bar({ ...skins.barJade, x: 3, y: 101, width: 88, height: 12 }),
    imgDead: image({ skin: 'ui/kapai/dead.png', x: 4, y: 24 }),
  },
);

/** The choice of a buff before a wave of the endless trial. */
export class fubenshilian5UI extends view(
  'fubenshilian5',
  {
    imgFrame: image({ ...skins.dialog, width: size.width, height: size.height }),
    imgTitleBar: titleBar('选择增益'),
    labNextIndex: label({
      y: 72,
      width: 700,
      align: 'center',
      fontSize: fontSize.large,
      color: textColor.onPaperTitle,
    }),
    listBuff: list({ x: 40, y: 120, height: 400, spaceX: 10, horizontal: true, cell: buff }),
    imgParty: image({ ...skins.dark, x: 34, y: 536, width: 632, height: 150 }),
    listPartner: list({ x: 48, y: 550, height: 120, spaceX: 6, horizontal: true, cell: hero }),
    labMust: label({
      x: 130,
      y: 714,
      text: '必须选择一个buff才能挑战，',
      color: textColor.onPaperSoft,
    }),
    labLeftTime: label({ x: 414, y: 714, color: textColor.bad }),
  },
  inMiddle(size.width, size.height),
  // A tap there would leave the choice to chance.
  hidesBar,
) {}
