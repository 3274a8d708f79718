import { combatTimer, type events, Sprite, type SpriteEvents } from '#engine';
import { MyFilters } from '#src/game/bry/render/sysTools/utils/MyFilters';
import type { ModelConfigInfo } from '#src/game/resource/pattern/resource/templates/ModelConfigTpl';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { MotionCfg } from '../MotionCfg';
import { DollUnit } from './DollUnit';
import { DollUnitDef } from './DollUnitDef';
import { WarbeamEff } from './WarbeamEff';

/** Cycle of a motion that the table of models does not tell. */
const defaultCycle = 400;

/** How long a blow makes the figure glare. */
const flashTime = 200;

/** The slots of parts that are effects. */
const effectSlots = [ModelType.WARBEAM, ModelType.WHOLE_BODY].map(String);

/** The parts whose end is the end of the motion: the body, and one that is a whole figure. */
const bodySlots = [String(ModelType.CLOTHS), '9999'];

/**
 * A figure of several skeletons, one for each slot of its model, that move as one.
 *
 * Event: 'motionComplete' with the motion that has ended.
 */
export class DollAnimation extends Sprite {
  declare readonly [events]: SpriteEvents & { motionComplete: string };

  private readonly units: DollUnit[] = [];
  private motionName = '';
  private looping = true;
  private facing = 0;
  private row: ModelConfigInfo | null = null;

  constructor() {
    super();
    // What it carries moves, but is measured by nobody.
    this.size(0, 0);
  }

  /** It is ready as soon as it is made. */
  init(): void {}

  /** Its parts go with whoever owns it. */
  dispose(): void {}

  get motion(): string {
    return this.motionName;
  }

  get loop(): boolean {
    return this.looping;
  }

  get dir(): number {
    return this.facing;
  }

  /** The measures of the model. */
  get config(): ModelConfigInfo | null {
    return this.row;
  }

  /** Milliseconds of one cycle of the present motion. */
  get cycleTime(): number {
    return this.getMotionT(this.motionName);
  }

  /** The parts from the lowest to the topmost one. */
  get aniUnitArr(): readonly DollUnit[] {
    return this.units;
  }

  /** "0" and "0-0" leave the slot empty. */
  changeUnitSkin(unitName: string, id: string): void {
    const unit = this.units.find((one) => one.unitName === unitName);
    if (id === '0' || id === '0-0') {
      if (unit) this.removeUnit(unit);
      return;
    }
    (unit ?? this.addUnit(unitName)).resID = id;
    this.repackUnits();
  }

  /** The present motion with the present flag goes on as it is. */
  changeMotion(motion: string, loop: boolean): void {
    if (motion === this.motionName && loop === this.looping) return;
    this.motionName = motion;
    this.looping = loop;
    if (motion === MotionCfg.BEATEN) this.flash();
    this.moveUnits();
    this.repackUnits();
  }

  changeConfig(config: ModelConfigInfo | null): void {
    this.row = config;
    if (this.motionName !== '') this.moveUnits();
  }

  /** Milliseconds of one cycle of a motion; battles time their steps by it. */
  getMotionT(motion: string): number {
    if (!motion || motion === '0') return 0;
    const cycle = this.configured(motion);
    if (cycle) return cycle;
    if (this.row) Logger.getMe().error(`没有配置动作周期数据：${this.row.id}->${motion}`, this);
    return defaultCycle;
  }

  /** 0 looks to the right, 1 to the left. */
  changeDir(dir: number): void {
    if (dir === this.facing || (dir !== 0 && dir !== 1)) return;
    this.facing = dir;
    for (const unit of this.units) unit.changeDir(dir);
  }

  /** Stands still until `resume`; the motion is not over. */
  stop(): void {
    for (const unit of this.units) unit.halt();
  }

  resume(): void {
    for (const unit of this.units) unit.resume();
  }

  private addUnit(unitName: string): DollUnit {
    const unit = effectSlots.includes(unitName) ? new WarbeamEff() : new DollUnit();
    unit.unitName = unitName;
    unit.zIndices = DollUnitDef.getIndicesByType(unitName);
    unit.changeDir(this.facing);
    if (bodySlots.includes(unitName)) unit.on('motionComplete', this, this.motionEnded);
    this.units.push(unit);
    return this.addChild(unit);
  }

  private removeUnit(unit: DollUnit): void {
    this.units.splice(this.units.indexOf(unit), 1);
    unit.destroy();
  }

  private motionEnded(): void {
    this.event('motionComplete', this.motionName);
  }

  private moveUnits(): void {
    // A motion that repeats is not hurried to a length that nobody has asked for.
    const cycle = this.configured(this.motionName) || (this.looping ? 0 : defaultCycle);
    for (const unit of this.units) {
      if (unit instanceof WarbeamEff) {
        unit.changeMotion(MotionCfg.EFF, true);
        continue;
      }
      unit.circleT = cycle;
      unit.changeMotion(this.motionName, this.looping);
    }
  }

  private configured(motion: string): number {
    return Number(this.row?.[motion as keyof ModelConfigInfo]) || 0;
  }

  private flash(): void {
    this.filters = [MyFilters.whiteFilter];
    combatTimer.once(flashTime, this, this.endFlash);
  }

  private endFlash(): void {
    this.filters = null;
  }

  private repackUnits(): void {
    this.units.sort((a, b) => a.getZIndex(this.facing) - b.getZIndex(this.facing));
    for (const [index, unit] of this.units.entries()) this.setChildIndex(unit, index);
  }
}
