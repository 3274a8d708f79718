import { custom, each, image, label, list, view } from '#engine';
import { inMiddle, smallButton, windowFrame } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { centred } from './ringParts';

const size = { width: 720, height: 960 } as const;
const row = { width: 660, height: 258 } as const;
const small = 0.7;

/** One of the two teams of a battle. */
const team = <const N extends 1 | 2>(who: N, x: number) => ({
  ...each([`labNum${who}` as const], () =>
    label({ x: x + 54, y: 18, fontSize: fontSize.normal, color: textColor.onPaperTitle }),
  ),
  ...each([`imgRes${who}` as const], () => image({ x, y: 8, width: 44, height: 44 })),
  ...each([`labCP${who}` as const], () => label({ x: x + 140, y: 20, fontSize: fontSize.small })),
  ...each([`listFmt${who}` as const], () =>
    list({
      x,
      y: 58,
      width: 250,
      height: 160,
      columns: 3,
      spaceX: 6,
      spaceY: 4,
      cell: heroIcon({ scaleX: small, scaleY: small }),
    }),
  ),
});

const battle = custom('RecordBox', row, {
  imgRow: image({ ...skins.row, ...row }),
  ...team(1, 16),
  ...team(2, 400),
  labRound: label({ ...centred(260, 64, 140), fontSize: fontSize.small, color: textColor.onPaper }),
  btnPlay: smallButton('回 放', 'yellow', { x: 330, y: 118, width: 116, height: 48 }),
  btnData: smallButton('统 计', 'green', { x: 330, y: 176, width: 116, height: 48 }),
  labTime: label({ ...centred(0, 228, row.width), fontSize: 16, color: textColor.onPaperSoft }),
});

/** The battles of a series in the ring. */
export class kfltzhanbaoUI extends view(
  'kfltzhanbao',
  {
    ...windowFrame('战斗详情', size.width, size.height),
    imgNames: image({ ...skins.dark, x: 30, y: 70, width: 660, height: 64 }),
    labName1: label({ ...centred(44, 90, 250), fontSize: fontSize.normal, ...outlined }),
    labName2: label({ ...centred(426, 90, 250), fontSize: fontSize.normal, ...outlined }),
    labRes: label({
      ...centred(300, 84, 120),
      fontSize: fontSize.title,
      ...outlined,
      color: textColor.gold,
    }),
    listRecs: list({ x: 30, y: 142, width: row.width, height: 790, spaceY: 6, cell: battle }),
  },
  inMiddle(size.width, size.height),
) {}
