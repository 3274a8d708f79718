/*
 * Lays out two skill panels, one above the other, with the cost of the upgrade and its button
 * below. labMaxLev and labLev2 share the spot 440, 282, so only one of them should be shown at a
 * time.
 */
import { custom, each, image, label, view } from '#engine';
import { inMiddle, pushButton, windowFrame } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { soft, strong } from './clanParts';

/**
 * The second panel ends at 262 + 150 = 412, just above the cost caption at 430.
 */
const size = { width: 600, height: 660 } as const;

/** The skill at a level: icon, name, level and what it does. */
const level = <const N extends string>(names: readonly [N, N, N, N], y: number) => {
  // The order decides which part gets which name. The icon's name also yields the background:
  // 'imgIcon1' adds 'imgIcon1Slot'.
  const [icon, name, lev, desc] = names;
  return {
    ...each([`${icon}Slot`], () => image({ ...skins.row, x: 34, y, width: 532, height: 150 })),
    ...each([icon], () => custom('EditorImg', { x: 54, y: y + 24, width: 96, height: 96 })),
    ...each([name], () =>
      label({ x: 168, y: y + 18, fontSize: fontSize.large, color: textColor.onPaperTitle }),
    ),
    ...each([lev], () => label({ ...strong, x: 440, y: y + 20 })),
    ...each([desc], () =>
      label({ ...strong, x: 168, y: y + 58, width: 380, wordWrap: true, leading: 6 }),
    ),
  };
};

/**
 * The keys go through each, as a computed key of type N would widen to string and lose the exact
 * names.
 */
const price = <const N extends string>(icon: N, text: N, x: number) => ({
  ...each([icon], () => custom('EditorImg', { x, y: 464, width: 56, height: 56, input: 'on' })),
  ...each([text], () => label({ ...strong, x: x + 66, y: 480 })),
});

/** The skill of a job now and at its next level. */
export class guildskill3UI extends view(
  'guildskill3',
  {
    ...windowFrame('天赋绝学', size.width, size.height),
    ...level(['imgIcon1', 'labName1', 'labLev1', 'labDesc1'], 84),
    ...level(['imgIcon2', 'labName2', 'labLev2', 'labDesc2'], 262),
    labMaxLev: label({ ...strong, x: 440, y: 282 }),
    labCost: label({ ...soft, x: 40, y: 430, text: '升级消耗' }),
    ...price('imgCost1', 'labCost1', 60),
    ...price('imgCost2', 'labCost2', 330),
    btnUp: pushButton('升 级', 'orange', { x: 300, y: 580 }),
  },
  inMiddle(size.width, size.height),
) {}
