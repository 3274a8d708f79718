/*
 * Raises a relic's level by one request for a tap, or by a run of requests that feeds itself.
 * Switching `autoUp` on sends the first request, each level growth reported through `takeGrowth`
 * starts a timer, and the timer calls `goOn` for the next one. The run ends when a request returns
 * false, the page is out of sight or closed, another index is reported, or the button is tapped
 * again.
 */
import { timer } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { shenqi2UI } from '#src/gamePlay/ui/relic/shenqi2UI';
import { SysRef } from '../../../SysRef';
import { AttrType } from '../../attr/AttrType';
import { RDType } from '../../Others/RDType';
import { growthRow } from '../growthRow';
import type { Relic } from '../Relics';
import { GrowthPage } from './GrowthPage';
import { levelAttrs } from './levelAttrs';
import { RelicSys } from './RelicSys';

const pause = 500;

/** The page on which the level of a relic rises: one step after a tap, or all until the next level. */
export class RelicLevManager extends GrowthPage<shenqi2UI> {
  protected readonly way = RelicSys.LEVEL;
  protected readonly box = 'boxLev';
  protected readonly dot = RDType.RELIC_LEV;

  private _autoUp = false;
  /**
   * The attributes of the latest draw, from which the next growth message works out its gains.
   * Every draw replaces them, also one without growth, so a change of relic sets a new basis.
   */
  private shownAttrs: AttrEntry[] = [];

  constructor() {
    super(shenqi2UI, 'shenqi.json');
  }

  override initPanel(): void {
    this.onClick({
      btnLevUp: this.reqLevUp,
      btnLevUpAll: () => {
        this.autoUp = !this.autoUp;
      },
    });
  }

  override afterClose(): void {
    this.autoUp = false;
  }

  reqLevUp(): boolean {
    return SysRef.relicManager.reqGrow(RelicSys.LEVEL);
  }

  /** Nothing is paid behind a question, or for a step that has to wait. */
  private goOn(): void {
    const goes = SysRef.relicManager.isInSight && this.reqLevUp();
    if (!goes) this.autoUp = false;
  }

  /** Whether the steps go on by themselves. */
  get autoUp(): boolean {
    return this._autoUp;
  }

  set autoUp(on: boolean) {
    // Switching on sends the first request at once, and if that returns false the flag stays off.
    // An unchanged value returns before `view` is touched, so switching off twice does no harm.
    if (on === this._autoUp || (on && !this.reqLevUp())) return;
    this._autoUp = on;
    const { btnLevUp, btnLevUpAll } = this.view;
    btnLevUp.disabled = on;
    btnLevUpAll.label = on ? '停止升级' : '一键升级';
    // `goOn` does not look at the flag, so a step still waiting would send one more request after
    // the stop.
    if (!on) timer.clear(this, this.goOn);
  }

  protected override takeIndex(): void {
    // Stops the run before the new relic is drawn, or the waiting step would go on with a relic
    // the player did not start it for.
    this.autoUp = false;
    super.takeIndex();
  }

  protected override takeGrowth(body: { type: number }): void {
    const grown = body.type === RelicSys.LEVEL;
    // Only a growth of this very type keeps the run going; other messages at most redraw the page.
    if (grown && this.autoUp) timer.once(pause, this, this.goOn);
    super.takeGrowth(body);
  }

  protected override rowOf({ index, lev }: Relic, further = 0) {
    return growthRow(TplType.RELIC_UP, index, lev + further);
  }

  protected override draw(relic: Relic, grown: boolean): void {
    const { view } = this;
    const step = this.stepOf(relic);
    // Without a row the divisor is 1. With 30 experience of 120 the bar stands at 0.25.
    const needed = this.rowOf(relic)?.maxExp ?? 1;
    view.imgExp.visible = !step.isLast;
    view.boxBtn.disabled = step.isLast;
    view.labFull.visible = step.isLast;
    view.barExp.value = relic.exp / needed;
    view.labExp.text = `${relic.exp}/${needed}`;
    this.showPrices(step, [view.labLevCost1, view.labLevCost2], [view.imgCost1, view.imgCost2]);
    this.showAttrs(relic, grown);
  }

  private showAttrs(relic: Relic, grown: boolean): void {
    const attrs = levelAttrs(relic, SysRef.relicFashionManager.getAttrs());
    const gains = AttrType.subAttr(attrs, this.shownAttrs);
    // The first entry alone decides whether the whole list of gains is announced.
    if (grown && gains[0] && gains[0].value > 0) SendMsgTools.messageAttrs(gains);
    this.shownAttrs = attrs;
    this.view.listAttrLev.array = attrs;
  }
}
