import { box, custom, image, label, list } from '#engine';
import { skins } from '../kit/skins';
import { outlined } from '../kit/theme';

// The place of a unit on a battlefield. The side of the enemies is drawn mirrored, so what is to be
// read there is mirrored once more.

/** Figures are drawn for panels, where they are larger. */
const figureScale = 0.56;

/** The bars stand this high above the feet. */
const hudHeight = 212;

const bar = { x: 3, y: 3, width: 84, height: 9 } as const;

const small = {
  fontSize: 15,
  ...outlined,
} as const;

const buffIcon = custom(
  'BuffIconCell',
  { width: 24, height: 24 },
  {
    imgIcon: custom('EditorImg', { width: 22, height: 22 }),
    labNum: label({ ...small, x: 10, y: 8, width: 14, align: 'right' }),
  },
);

const unitHud = (isFoe: boolean) =>
  box(
    { x: isFoe ? 60 : -60, y: -hudHeight, scaleX: isFoe ? -1 : 1, input: 'off' },
    {
      imgHPBg: image(
        { ...skins.barBack, x: 26, y: 28, width: 90, height: 15 },
        {
          progHP: custom('TweenProgBar', { ...skins.barGold, ...bar }),
          progHP1: custom('TweenProgBar', { ...(isFoe ? skins.barRed : skins.barJade), ...bar }),
          progShield: custom('TweenProgBar', { ...skins.barBlue, ...bar }),
        },
      ),
      imgCamp: custom('EditorImg', { baseUI: true, width: 32, height: 32, y: 18 }),
      labLev: label({ ...small, y: 34, width: 32, align: 'center' }),
      labHP: label({ ...small, x: 26, y: 24 }),
      listBuffs: list({ x: 26, y: 2, columns: 4, rows: 1, cell: buffIcon }),
    },
  );

/** The place of a unit; `x` and `y` are where its feet stand. */
export const combatStage = (x: number, y: number, isFoe: boolean) =>
  custom(
    'CombatStage',
    { x, y, input: 'off' },
    {
      boxRoot: box(
        { width: 0, height: 0 },
        {
          boxModel: box({ width: 0, height: 0, scaleX: figureScale, scaleY: figureScale }),
          boxHud: unitHud(isFoe),
        },
      ),
    },
  );
