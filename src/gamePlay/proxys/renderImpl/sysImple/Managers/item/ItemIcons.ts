import { create, type Point, type Sprite, stage, tweener } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { GridBase } from '../grid/GridBase';
import { IconGrid } from '../grid/IconGrid';
import { itemOf } from './itemOf';

/** A cell of any kind of record. */
type IconCell = Sprite & Pick<GridBase, 'gridWidth' | 'gridHeight'>;

/** Icon cells in boxes, and icons that fly from one to another. */
export class ItemIcons {
  /** Puts a cell in the middle of a box; with `subIndex` right below the box's topmost child. */
  static addIcon(
    ctn: Sprite | null | undefined,
    icon: IconCell | null | undefined,
    subIndex = false,
  ): void {
    if (!ctn || !icon) return;
    ctn.addChild(icon);
    icon.pos((ctn.width - icon.gridWidth) / 2, (ctn.height - icon.gridHeight) / 2);
    if (subIndex) ctn.setChildIndex(icon, Math.max(ctn.numChildren - 2, 0));
  }

  /** Takes out the first cell of a box and returns it. */
  static removeIcon(ctn: Sprite): GridBase | null {
    const icon = ctn.childOf(GridBase) as GridBase | null;
    return icon && ctn.removeChild(icon);
  }

  static getIconFromCtn(ctn: Sprite): IconGrid | null {
    return ctn.childOf(IconGrid);
  }

  /** Template id of the box's cell, 0 without one. */
  static getItemIdFromApe(ape: Sprite): number {
    const icon = ape.childOf(GridBase) as GridBase | null;
    return (icon?.info as ItemRecord | undefined)?.dwBaseId ?? 0;
  }

  static getIconGrid(id: number, count = 1, width = 0, height = 0): IconGrid {
    const item = itemOf(id);
    const icon = width && height ? create(IconGrid, item, width, height) : create(IconGrid, item);
    icon.updateCount(count);
    return icon;
  }

  /** Shows an item as the one cell of a box; id 0 empties it. */
  static fillIcon2Ctn(id: number, ctn: Sprite, count = 1, width = 0, height = 0): IconGrid | null {
    ItemIcons.removeIcon(ctn);
    if (!id) return null;
    const icon = ItemIcons.getIconGrid(id, count, width, height);
    ItemIcons.addIcon(ctn, icon);
    return icon;
  }

  /** The same, but a cell that shows the item already gets only the count. */
  static fillIcon2CtnCheck(
    ctn: Sprite,
    id: number,
    count = 1,
    width = 0,
    height = 0,
  ): IconGrid | null {
    const icon = ItemIcons.getIconFromCtn(ctn);
    if (icon?.info.dwBaseId !== id) return ItemIcons.fillIcon2Ctn(id, ctn, count, width, height);
    icon.updateCount(count);
    return icon;
  }

  /** A small cell. */
  static fillIcon2CtnL(id: number, ctn: Sprite, count = 1): IconGrid | null {
    return ItemIcons.fillIcon2Ctn(id, ctn, count, 52, 52);
  }

  /** Flies an item's icon from the middle of a display, or of the screen, to that of another. */
  static flyIconApe2Ape(itemId: number, beginApe: Sprite | null | undefined, endApe: Sprite): void {
    const icon = create(IconGrid, itemOf(itemId), 106, 106, null, true, true);
    ItemIcons.flyIcon(icon, middleOf(beginApe), middleOf(endApe), 500);
  }

  static flyIconFromApe2Ape(srcApe: Sprite, endApe: Sprite): void {
    const id = ItemIcons.getItemIdFromApe(srcApe);
    if (id) ItemIcons.flyIconApe2Ape(id, srcApe, endApe);
  }

  static flyIconFromApes2Ape(srcApeArr: readonly Sprite[], endApe: Sprite): void {
    for (const ape of srcApeArr) ItemIcons.flyIconFromApe2Ape(ape, endApe);
  }

  /** Flies an icon between points of the stage, slowly; it starts in the middle unless a point is given. */
  static flyIconPos2Pos(itemId: number, beginPos: Point | null | undefined, endPos: Point): void {
    ItemIcons.flyIcon(ItemIcons.getIconGrid(itemId), beginPos ?? middleOf(null), endPos, 1000);
  }

  /** Takes an icon away that has arrived. */
  static flyIconComplete(iconGrid: Sprite): void {
    iconGrid.removeSelf();
  }

  private static flyIcon(icon: IconGrid, from: Point, to: Point, time: number): void {
    const layer = BRYRender.myAlert;
    const start = layer.fromStage(from.x, from.y);
    const end = layer.fromStage(to.x, to.y);
    icon.anchorX = 0.5;
    icon.anchorY = 0.5;
    layer.addChild(icon).pos(start.x, start.y);
    tweener.to(icon, { x: end.x, y: end.y }, time, { end: () => ItemIcons.flyIconComplete(icon) });
  }
}

/** The middle of a display, or of the screen, on the stage. */
function middleOf(display: Sprite | null | undefined): Point {
  const { width, height } = display ?? stage;
  return (display ?? stage).toStage(width / 2, height / 2);
}
