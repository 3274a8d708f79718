import { clock, timer, tweener } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { zhanlidonghuaUI } from '#src/gamePlay/ui/messageBox/zhanlidonghuaUI';
import { ManagerBase } from '../ManagerBase';

const countInterval = 30;
const countTime = 600;
const riseHeight = 40;
const restTime = 1000;
const fadeTime = 300;

/** Shows how the combat power rises. */
export class CPChangeTip extends ManagerBase<zhanlidonghuaUI> {
  private _lastCP = 0;
  private _curCP = 0;

  /** Where the added power comes to rest. */
  private _addCPY = 0;

  constructor() {
    super(zhanlidonghuaUI);
  }

  showCPChange(lastCP: number, curCP: number): void {
    this._lastCP = lastCP;
    this._curCP = curCP;
    UIStage.getInstance().anywhere(() => this.openMe());
  }

  override initPanel(): void {
    this.place({ noTween: true, strict4Close: true, noShield: true });
    this.view.input = 'off';
    this._addCPY = this.view.boxAddCP.y;
  }

  override afterOpen(): void {
    const { view } = this;
    const { boxAddCP } = view;
    view.labAddCP.text = `+${this._curCP - this._lastCP}`;
    view.labCurCP.text = this._lastCP;
    view.alpha = 1;
    boxAddCP.visible = false;
    boxAddCP.y = this._addCPY + riseHeight;
    tweener.clearAll(view);
    tweener.clearAll(boxAddCP);
    timer.loop(countInterval, this, this.count, [clock.now]);
    const rise = { delay: countTime, end: () => this.fade() };
    tweener.to(boxAddCP, { y: this._addCPY }, countTime, rise);
  }

  private count(start: number): void {
    const { labCurCP, boxAddCP } = this.view;
    const share = Math.min((clock.now - start) / countTime, 1);
    labCurCP.text = this._lastCP + Math.floor((this._curCP - this._lastCP) * share);
    if (share < 1) return;
    boxAddCP.visible = true;
    boxAddCP.x = labCurCP.x + labCurCP.textWidth;
    timer.clear(this, this.count);
  }

  private fade(): void {
    tweener.to(this.view, { alpha: 0 }, fadeTime, { delay: restTime, end: () => this.closeMe() });
  }
}
