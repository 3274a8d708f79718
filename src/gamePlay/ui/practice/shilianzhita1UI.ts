/*
 * Lays out a centred window for one floor: recommended power, guards, prizes, records and the
 * buttons. The three panels are stacked with gaps of 14, the guards ending at 456, the prizes
 * running from 470 to 646 and the records from 660, so a change in one height has to move
 * everything below it.
 */
import { image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { inMiddle, pushButton, smallButton, windowFrame } from '../kit/frames';
import { partnerCell } from '../kit/heroParts';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * The panels are 596 wide and start at 32, which leaves 32 on the right as well: 32 + 596 + 32 =
 * 660.
 */
const size = { width: 660, height: 880 } as const;

/**
 * Spread first, so that a label can override it: `labTip` keeps the size but takes its own colour.
 */
const soft = { fontSize: fontSize.normal, color: textColor.onPaperSoft } as const;
/**
 * Also spread first; `labRecCP` replaces the size with a larger one and keeps the colour.
 */
const strong = { fontSize: fontSize.normal, color: textColor.onPaper } as const;

/** A floor of the tower. */
export class shilianzhita1UI extends view(
  'shilianzhita1',
  {
    ...windowFrame('守塔人', size.width, size.height),
    labFloor: label({
      x: 40,
      y: 84,
      fontSize: fontSize.title,
      color: textColor.onPaperTitle,
    }),
    labPower: label({ ...soft, x: 380, y: 92, text: '推荐战力' }),
    labRecCP: label({ ...strong, x: 480, y: 88, fontSize: fontSize.large }),
    imgGuards: image({ ...skins.inset, x: 32, y: 134, width: 596, height: 322 }),
    listCard: list({
      x: 130,
      y: 152,
      width: 400,
      columns: 3,
      spaceX: 41,
      spaceY: 8,
      cell: partnerCell({ input: 'off' }),
    }),
    imgPrizes: image({ ...skins.paper, x: 32, y: 470, width: 596, height: 176 }),
    labPrizes: label({ ...strong, x: 52, y: 484, text: '通关奖励' }),
    labTip: label({ ...soft, x: 452, y: 484, text: '首次通关可得', color: textColor.good }),
    listRwd: list({
      centerX: 0,
      y: 522,
      height: 106,
      spaceX: 14,
      horizontal: true,
      cell: rewardCell(),
    }),
    imgRecords: image({ ...skins.dark, x: 32, y: 660, width: 596, height: 92 }),
    labFastestName: label({ ...outlined, x: 58, y: 676, text: '最快通关' }),
    labFastest: label({ x: 160, y: 676, color: textColor.onLacquerSoft }),
    labLowCPName: label({ ...outlined, x: 58, y: 710, text: '最低战力' }),
    labLowCP: label({ x: 160, y: 710, color: textColor.onLacquerSoft }),
    btnView: smallButton('战斗记录', 'green', { x: 540, y: 706 }),
    btnWipe: pushButton('布阵', 'blue', { x: 200, y: 806 }),
    btnCha: pushButton('挑 战', 'orange', { x: 460, y: 806 }),
  },
  inMiddle(size.width, size.height),
) {}
