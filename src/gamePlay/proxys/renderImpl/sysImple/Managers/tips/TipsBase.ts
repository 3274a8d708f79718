import type { Sprite, View } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';

const ground = 'backGround';

/** Room below the last part. */
const bottomMargin = 44;

/** Where the parts of a view stand in its scene, and how high its grounds are there. */
interface SceneLayout {
  tops: Map<Sprite, number>;
  heights: Map<Sprite, number>;
}

const layouts = new WeakMap<View, SceneLayout>();

/**
 * Base of the small windows that explain one thing. The visible parts of the view, which are its
 * direct children, are stacked in the order of the scene; a part's child "padding" adds room below
 * it. The ground "backGround" grows with them, and so do "backGround1", "backGround2" and so on.
 */
export abstract class TipsBase<R = unknown, V extends View = View> extends ManagerBase<V> {
  protected _info!: R;
  protected _attachObj: Sprite | null = null;

  /** Whether the tip offers what can be done with the record. */
  protected _canOper = false;

  open(info: R, attachObj: Sprite | null = null): void {
    this._info = info;
    this._attachObj = attachObj;
    this.openMe();
  }

  /**
   * What it names may be gone. The result of a battle stays, and so do what the server tells anew and that to which a
   * guide has led.
   */
  override bringUpToDate(): void {
    super.bringUpToDate();
    const stays = this.hasQuestions || UIStage.getInstance().isResult(this);
    if (!stays && !SysRef.guideManager?.curGuide?.curProg) this.closeMe();
  }

  override afterOpen(): void {
    this.renderInfo();
    this.resizePanel();
  }

  /** Fills the view from the record. */
  renderInfo(): void {}

  resizePanel(): void {
    const { view } = this;
    const main = view.childByName(ground);
    if (!main) return;
    const { tops, heights } = sceneLayoutOf(view);
    const parts = view.children.filter((part) => part.visible && !part.name.includes(ground));
    parts.sort((a, b) => (tops.get(a) ?? 0) - (tops.get(b) ?? 0));
    const height = stack(parts);
    for (let index = 1; ; index++) {
      const further = view.childByName(ground + index);
      if (!further) break;
      further.height = heights.get(further)! + height - heights.get(main)!;
    }
    main.height = height + bottomMargin;
    view.height = main.height;
  }
}

/** Taken at the first layout of the view, before anything is moved. */
function sceneLayoutOf(view: View): SceneLayout {
  const known = layouts.get(view);
  if (known) return known;
  const layout = {
    tops: new Map(view.children.map((part) => [part, part.y])),
    heights: new Map(view.children.map((part) => [part, part.height])),
  };
  layouts.set(view, layout);
  return layout;
}

/** Puts the parts below one another and gives their height. */
function stack(parts: readonly Sprite[]): number {
  let bottom = 0;
  for (const part of parts) {
    part.y = bottom;
    bottom += part.height + (part.childByName('padding')?.height ?? 0);
  }
  return bottom;
}
