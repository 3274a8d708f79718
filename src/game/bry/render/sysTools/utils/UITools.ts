import { create, type Point, type Sprite, stage, type TextInput, tweener } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { GridBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/GridBase';
import { IconGrid } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/grid/IconGrid';
import { itemOf } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/itemOf';
import { BRYRender } from '../../BRYRender';
import { GuideHand } from './GuideHand';

/** A cell of any kind of record. */
type IconCell = Sprite & Pick<GridBase, 'gridWidth' | 'gridHeight'>;

/** The hint of each text field. */
const inputTips = new WeakMap<TextInput, Sprite>();

/** Icon cells in boxes, and displays that fly. */
export class UITools {
  /** The hand on each display. */
  private static readonly _guideHandDic = new Map<Sprite, GuideHand>();

  /** Where each image rests when no success effect moves it. */
  private static readonly ctnY = new WeakMap<Sprite, number>();

  // ---- icon cells in boxes ----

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
    UITools.removeIcon(ctn);
    if (!id) return null;
    const icon = UITools.getIconGrid(id, count, width, height);
    UITools.addIcon(ctn, icon);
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
    const icon = UITools.getIconFromCtn(ctn);
    if (icon?.info.dwBaseId !== id) return UITools.fillIcon2Ctn(id, ctn, count, width, height);
    icon.updateCount(count);
    return icon;
  }

  static fillIcon2CtnL(id: number, ctn: Sprite, count = 1): IconGrid | null {
    return UITools.fillIcon2Ctn(id, ctn, count, 52, 52);
  }

  // ---- displays that move between layers ----

  /** Moves a display into another layer; on the screen it stays where it is. */
  static changeLayer(s: Sprite, targetLayer: Sprite): void {
    if (!s.parent || s.parent === targetLayer) return;
    const { x, y } = s.parent.toNode(targetLayer, s.x, s.y);
    targetLayer.addChild(s).pos(x, y);
  }

  /**
   * Flies a display to another one and takes it away there; `back` is the same way backwards. The
   * points lie in the two displays, the way in `attachObj` or else in the other display.
   */
  static flyDis2(
    dis: Sprite,
    to: Sprite,
    attachObj?: Sprite | null,
    startOff?: Point | null,
    endOff?: Point | null,
    cb?: (() => void) | null,
    back = false,
    time = 500,
  ): void {
    const layer = attachObj ?? to;
    const start = dis.toNode(layer, startOff?.x ?? 0, startOff?.y ?? 0);
    const end = to.toNode(layer, endOff?.x ?? 0, endOff?.y ?? 0);
    const [from, target] = back ? [end, start] : [start, end];
    const arrive = () => {
      dis.removeSelf();
      cb?.();
    };
    layer.addChild(dis).pos(from.x, from.y);
    tweener.to(dis, { x: target.x, y: target.y }, time, { end: arrive });
  }

  /** Flies an item's icon from the middle of a display, or of the screen, to that of another. */
  static flyIconApe2Ape(itemId: number, beginApe: Sprite | null | undefined, endApe: Sprite): void {
    const icon = create(IconGrid, itemOf(itemId), 106, 106, null, true, true);
    UITools.flyIcon(icon, middleOf(beginApe), middleOf(endApe), 500);
  }

  static flyIconFromApe2Ape(srcApe: Sprite, endApe: Sprite): void {
    const id = UITools.getItemIdFromApe(srcApe);
    if (id) UITools.flyIconApe2Ape(id, srcApe, endApe);
  }

  static flyIconFromApes2Ape(srcApeArr: readonly Sprite[], endApe: Sprite): void {
    for (const ape of srcApeArr) UITools.flyIconFromApe2Ape(ape, endApe);
  }

  /** Flies an item's icon between two points of the stage. */
  static flyIconPos2Pos(itemId: number, beginPos: Point | null | undefined, endPos: Point): void {
    UITools.flyIcon(UITools.getIconGrid(itemId), beginPos ?? middleOf(null), endPos, 1000);
  }

  static flyIconComplete(iconGrid: Sprite): void {
    iconGrid.removeSelf();
  }

  // ---- hands, text fields, success ----

  /** Shows a hand at a point of a display, or else at its middle; one hand a display. */
  static addGuideHand(
    target: Sprite,
    attachObj?: Sprite | null,
    x: number | null = null,
    y: number | null = null,
  ): void {
    if (UITools._guideHandDic.has(target)) return;
    const layer = attachObj ?? target;
    const point = target.toNode(layer, x ?? target.width / 2, y ?? target.height / 2);
    const hand = create(GuideHand);
    layer.addChild(hand).pos(point.x, point.y);
    UITools._guideHandDic.set(target, hand);
  }

  static removeGuideHand(target: Sprite): void {
    const hand = UITools._guideHandDic.get(target);
    hand?.dispose();
    hand?.removeSelf();
    UITools._guideHandDic.delete(target);
  }

  /** Shows a hint in an empty text field while nobody writes in it. */
  static bindInputTip(input: TextInput, tip: Sprite): void {
    inputTips.set(input, tip);
    for (const type of ['blur', 'focus', 'input'] as const) input.on(type, input, showInputTip);
  }

  /** Lets an image rise to its place and fade. */
  static showRefSucEff(effImg: Sprite): void {
    const rest = UITools.ctnY.get(effImg) ?? effImg.y;
    UITools.ctnY.set(effImg, rest);
    effImg.y = rest + 15;
    effImg.alpha = 1;
    tweener.to(effImg, { y: rest, alpha: 0 }, 600, { replace: true });
  }

  /** Cells in boxes have no effects of their own. */
  static addEffect(_ctn: Sprite, _effectId: string | number): void {}

  static removeEffect(_ctn: Sprite): void {}

  private static flyIcon(icon: IconGrid, from: Point, to: Point, time: number): void {
    const layer = BRYRender.myAlert;
    const start = layer.fromStage(from.x, from.y);
    const end = layer.fromStage(to.x, to.y);
    icon.anchorX = 0.5;
    icon.anchorY = 0.5;
    layer.addChild(icon).pos(start.x, start.y);
    tweener.to(icon, { x: end.x, y: end.y }, time, { end: () => UITools.flyIconComplete(icon) });
  }
}

function showInputTip(this: TextInput): void {
  inputTips.get(this)!.visible = !this.focus && this.text === '';
}

/** The middle of a display, or of the screen, on the stage. */
function middleOf(display: Sprite | null | undefined): Point {
  const { width, height } = display ?? stage;
  return (display ?? stage).toStage(width / 2, height / 2);
}
