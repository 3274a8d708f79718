import { Box, controlsIn, type Label, tweener } from '#engine';
import { KQBling } from '#src/game/bry/render/sysTools/utils/KQBling';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';

interface Controls {
  labCP: Label;
  boxAddCP?: Box;
  labAddCP?: Label;
}

const countTime = 600;

/** A combat power, and blinking beside it what would be added to it. */
export class CPBox extends Box {
  private controls!: Controls;
  private _cp = 0;
  private _shown = 0;
  private _addCP = -1;

  override built(): void {
    super.built();
    this.controls = controlsIn<Controls>(this);
    this.shown = this._cp;
  }

  get cp(): number {
    return this._cp;
  }

  set cp(value: number) {
    if (value === this._cp) return;
    this._cp = value;
    tweener.clearAll(this);
    this.shown = value;
  }

  /** Lets the player see how it changes. */
  countTo(value: number): void {
    if (value === this._cp) return;
    this.shown = this._cp;
    this._cp = value;
    tweener.to(this, { shown: value }, countTime, { replace: true });
  }

  /** What stands on the plate while it counts. */
  get shown(): number {
    return this._shown;
  }

  set shown(value: number) {
    this._shown = value;
    const { labCP, boxAddCP } = this.controls;
    labCP.text = StrTools.getShortStr(value);
    if (boxAddCP) boxAddCP.x = labCP.x + labCP.textWidth + 10;
  }

  get addCP(): number {
    return this._addCP;
  }

  /** Nothing is shown for 0 and less. */
  set addCP(value: number) {
    if (value === this._addCP) return;
    this._addCP = value;
    const { boxAddCP, labAddCP } = this.controls;
    if (!boxAddCP) return;
    boxAddCP.visible = value > 0;
    if (value > 0) KQBling.register(boxAddCP);
    else KQBling.unregister(boxAddCP);
    if (labAddCP) labAddCP.text = Math.floor(value);
  }
}
