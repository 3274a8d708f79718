/*
 * Builds the battle statistics from nested cells: a list for each side holds hero rows, and each
 * row holds a small list of three value bars. Three tabs choose the kind of value, and a row of up
 * to three battle buttons stands at the bottom beside the confirm button.
 */
import { bar, box, custom, each, image, label, list, tab, view } from '#engine';
import { inMiddle, pushButton, tabButton, titleBar } from '../kit/frames';
import { heroIcon } from '../kit/heroIcon';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';

/**
 * Read by tab index, so the order must match item0 to item2; the tabs stand at 0, 134 and 268.
 */
const kinds = ['伤 害', '治 疗', '承 伤'];

/**
 * The bar sits 4 inside its back on each side: 34 + 4 = 38 and 164 - 8 = 156.
 */
const valueCell = custom(
  'CombatValueCell',
  { width: 200, height: 34 },
  {
    imgType: image({ width: 30, height: 30 }),
    imgBack: image({ ...skins.barBack, x: 34, y: 5, width: 164, height: 22 }),
    progValue: bar({ x: 38, y: 9, width: 156, height: 14, sizeGrid: '0,8,0,8' }),
    labValue: label({
      x: 38,
      y: 6,
      width: 152,
      align: 'center',
      fontSize: 18,
      ...outlined,
    }),
  },
);

/**
 * The ground is 4 lower than the cell, which leaves a gap between rows.
 */
const heroRow = custom(
  'CombatStatisticsCell',
  { width: 322, height: 122 },
  {
    imgRow: image({ ...skins.row, width: 322, height: 118 }),
    boxGrid: heroIcon({ x: 10, y: 12, scaleX: 0.86, scaleY: 0.86 }),
    listValues: list({ x: 112, y: 8, columns: 1, rows: 3, cell: valueCell }),
    imgMVP: image({ skin: 'ui/zhandou/mvp.png', x: 22, y: 80 }),
  },
);

/**
 * Columns at 44 and 374 leave 8 between them; six rows of 122 take 732 of the 740.
 */
const side = (x: number) => list({ x, y: 168, width: 322, height: 740, rows: 6, cell: heroRow });

/**
 * Same x and width as the list, so the name is centred over its column.
 */
const sideName = (x: number) =>
  label({
    x,
    y: 130,
    width: 322,
    align: 'center',
    fontSize: fontSize.normal,
    color: textColor.onPaperTitle,
  });

/** What each hero has done in a battle. */
export class PK10UI extends view(
  'PK10',
  {
    boxWindow: box(
      { width: 740, height: 1030 },
      {
        imgFrame: image({ ...skins.window, width: 740, height: 1030 }),
        imgTitleBar: titleBar('战斗统计'),
        tabValueType: tab(
          { x: 172, y: 66 },
          each(['item0', 'item1', 'item2'], (index) =>
            tabButton({ x: index * 134, label: kinds[index] }),
          ),
        ),
        labMyName: sideName(44),
        labTargetName: sideName(374),
        listSelf: side(44),
        listTarget: side(374),
        listBattle: list({
          x: 50,
          y: 930,
          columns: 3,
          rows: 1,
          spaceX: 8,
          cell: box({ width: 132, height: 58 }, { btn: tabButton() }),
        }),
        btnConfirm: pushButton('确 定', 'orange', { x: 370, y: 960 }),
      },
    ),
  },
  inMiddle(740, 1030),
) {}
