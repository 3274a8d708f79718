/*
 * Lays out a window with a selectable list of chapters, each row a picture with texts, a reward, a
 * red dot and a shade that carries a lock.
 */
import { box, custom, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { inMiddle, redDot, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined } from '../kit/theme';

const size = { width: 710, height: 900 } as const;
/**
 * Five rows fit the list: 5 * 146 + 4 * 8 = 762 of its 766 pixels.
 */
const row = { width: 630, height: 146 } as const;

/**
 * The shade comes last, so while visible it covers the whole row, reward and dot included. Its
 * lock is centred: 286 + 58 / 2 = 315, half of 630.
 */
const chapter = custom(
  'ChapterBox',
  { ...row, input: 'on' },
  {
    bg: image(row),
    labChapter: label({ x: 34, y: 56, fontSize: fontSize.title, ...outlined }),
    labPerfect: label({ x: 404, y: 22, text: '完美奖励', fontSize: fontSize.small, ...outlined }),
    img: rewardCell({ x: 500, y: 20 }),
    tip: redDot({ x: 602, y: 24 }),
    open: image(
      { ...skins.shade, ...row },
      { imgLock: image({ skin: 'ui/baseUI/img_lock.png', x: 286, y: 42, width: 58, height: 62 }) },
    ),
  },
);

/** The chapters of the gem dungeon. */
export class guanfuxuanshang2UI extends view(
  'guanfuxuanshang2',
  {
    boxWindow: box(size, {
      ...windowFrame('章 节', size.width, size.height),
      imgPage: image({ ...skins.inset, x: 32, y: 72, width: 646, height: 790 }),
      listChapter: list({
        x: 40,
        y: 84,
        width: 630,
        height: 766,
        spaceY: 8,
        selectEnable: true,
        cell: chapter,
      }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
