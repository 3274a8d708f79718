import { create, type Point, type Sprite, type TextInput, tweener } from '#engine';
import { GuideHand } from './GuideHand';

/** The hint of each text field. */
const inputTips = new WeakMap<TextInput, Sprite>();

/** Displays that move between layers, hands that point, and hints in text fields. */
export class UITools {
  /** The hand on each display. */
  private static readonly _guideHandDic = new Map<Sprite, GuideHand>();

  /** Where each image rests when no success effect moves it. */
  private static readonly ctnY = new WeakMap<Sprite, number>();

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
}

function showInputTip(this: TextInput): void {
  inputTips.get(this)!.visible = !this.focus && this.text === '';
}
