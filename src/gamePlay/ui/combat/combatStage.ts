import { box, custom, image, label, list } from '#engine';
import { skins } from '../kit/skins';
import { outlined } from '../kit/theme';

// The place of a unit on a battlefield. The side of the enemies is drawn mirrored, so what is to be
// read there is mirrored once more.

/** Figures are drawn for panels, where they are larger. */
const figureScale = 0.5;

/** The bars stand this high above the feet. */
const hudHeight = 212;

/** Icons of statuses side by side: they overlap when they are too many for the width. */
export const statusRow = { size: 40, width: 122 } as const;

const bar = { x: 3, y: 3, width: 84, height: 10 } as const;

const small = {
  fontSize: 18,
  ...outlined,
} as const;

const buffIcon = custom(
  'BuffIconCell',
  { width: statusRow.size, height: statusRow.size },
  {
    imgIcon: custom('EditorImg', { width: statusRow.size, height: statusRow.size }),
    labNum: label({ ...small, x: 18, y: 20, width: 22, align: 'right' }),
  },
);

const unitHud = (isFoe: boolean) =>
  box(
    { x: isFoe ? 60 : -60, y: -hudHeight, scaleX: isFoe ? -1 : 1, input: 'off' },
    {
      imgHPBg: image(
        { ...skins.barBack, x: 30, y: 27, width: 90, height: 16 },
        {
          progHP: custom('TweenProgBar', { ...skins.barGold, ...bar }),
          progHP1: custom('TweenProgBar', { ...(isFoe ? skins.barRed : skins.barJade), ...bar }),
          progShield: custom('TweenProgBar', { ...skins.barBlue, ...bar }),
        },
      ),
      imgCamp: custom('EditorImg', { baseUI: true, width: 32, height: 32, y: 20 }),
      labLev: label({ ...small, y: 36, width: 32, align: 'center' }),
      labHP: label({ ...small, x: 26, y: 24 }),
      listBuffs: list({ y: -20, columns: 8, rows: 1, cell: buffIcon }),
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
