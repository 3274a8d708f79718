/*
 * Builds the example cells, keyed by the caption that WidgetsPage.showCells prints under them.
 * Most start from a table row given by itemOf, over which a few fields are laid to bring out one
 * mark. ModelRoot.data has to be set before exampleCells is called, because the time limits are
 * counted from its clock.
 */
import { create, type Sprite } from '#engine';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { BagGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/BagGrid';
import { FellowGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/FellowGrid';
import { IconGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/IconGrid';
import { itemOf } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/itemOf';

/**
 * Fields in more replace those of the row whole, since the spread is shallow; a nested change has
 * to copy the old object first, as equipment does. width serves as the height too.
 */
const cell = (id: number, more: object = {}, width = 106) =>
  create(IconGrid, { ...itemOf(id), ...more }, width, width);

/**
 * The flags go by position, and just the last of them is set.
 */
const ring = (id: number) =>
  create(IconGrid, itemOf(id), 106, 106, null, false, false, false, true);

/** Equipment of one class only, which no row of the tables is. */
function equipment(id: number, reqClass: number, more: object = {}): IconGrid {
  const item = itemOf(id);
  // Copies equipInfo and changes reqClass in the copy, so the object that itemOf returned keeps
  // its own value.
  return cell(id, { equipInfo: { ...item.equipInfo!, reqClass }, ...more });
}

function cooling(id: number): BagGrid {
  const grid = create(BagGrid, itemOf(id));
  grid.startColdMe(60_000);
  return grid;
}

function locked(id: number): IconGrid {
  const grid = cell(id);
  grid.setLockState(true, grid.info);
  return grid;
}

function hero(icon: string, quality: number, type: number): FellowGrid {
  // One row plays both parts, so the two infos cannot disagree.
  const row = { icon: `${icon}.png`, belong: 1, quality, type };
  return create(FellowGrid, { baseInfo: row, templateInfo: row });
}

/** Cells in all their marks, by their captions. */
export function exampleCells(): Record<string, Sprite> {
  // In seconds: now + 86_400 ends a day from now, while now - 1 has just passed.
  const now = ModelRoot.data.serverNow;
  return {
    单个: cell(201014),
    叠加: cell(203008, { dwCount: 123_456 }),
    绑定: cell(203006, { btBinding: 1, dwCount: 8 }),
    限时: cell(201006, { endtime: now + 86_400, dwCount: 3 }),
    已过期: cell(202010, { endtime: now - 1 }),
    装备: equipment(101003, 0),
    精炼: equipment(101035, 1, { dwGrade: 12 }),
    更强: equipment(101044, 2),
    英雄碎片: cell(301602, { dwCount: 50 }),
    道具碎片: cell(203009, { baseInfo: { ...itemOf(203009).baseInfo!, isPatch: 1 } }),
    冷却: cooling(201004),
    锁定: locked(202005),
    圆框: ring(203007),
    无框: cell(204003, { blockQBg: true }),
    未知: create(IconGrid, { dwBaseId: 1, dwCount: 2 }),
    食灵: hero('1101', 0, 0),
    厨神: hero('1202', 1, 1),
    主角: hero('1303', 2, 2),
    食客: hero('1402', 3, 3),
    食神: hero('1602', 4, 5),
    小格: cell(203002, { dwCount: 99 }, 52),
    小装备: cell(101054, {}, 52),
    小碎片: cell(301204, { dwCount: 12 }, 52),
    小过期: cell(202010, { endtime: 1 }, 52),
    小绑定: cell(203010, { btBinding: 1 }, 52),
  };
}
