import { Box, controlsIn, type Label } from '#engine';
import { KQBling } from '#src/game/bry/render/sysTools/utils/KQBling';

interface Controls {
  labCP: Label;
  boxAddCP?: Box;
  labAddCP?: Label;
}

/** A combat power, and blinking beside it what would be added to it. */
export class CPBox extends Box {
  private controls!: Controls;
  private _cp = 0;
  private _addCP = -1;

  override built(): void {
    super.built();
    this.controls = controlsIn<Controls>(this);
  }

  get cp(): number {
    return this._cp;
  }

  set cp(value: number) {
    if (value === this._cp) return;
    this._cp = value;
    const { labCP, boxAddCP } = this.controls;
    labCP.text = Math.floor(value);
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
