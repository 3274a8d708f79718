import { type events, type SpriteEvents, timer } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { AvatarScene } from '../AvatarScene';
import { AnimationBase } from '../animation/AnimationBase';
import { AnimationUnit } from '../animation/AnimationUnit';

/** The middle of an effect that the table does not know. */
const unknownPivot = 256;

/**
 * An effect of frames. One that plays once raises 'effectComplete' at its end and is gone.
 */
export class EffectAnimation extends AnimationBase {
  declare readonly [events]: SpriteEvents & { effectComplete: undefined };

  private unit: AnimationUnit | null = null;
  private _mainId = '';
  private _motion = '';
  private _dir = 0;
  /** Whether the effect has atlases for two directions only. */
  private _sDir = false;

  /** What is empty stays as it is. */
  changeSkin(mainId: string, motion: string): void {
    const unit = this.unit ?? this.addUnit();
    if (mainId) this._mainId = mainId;
    if (motion) this._motion = motion;
    unit.changeMainId(this._mainId);
    unit.changeMotion(this._motion);
    const table = TplTable.getTbl(TplType.EFFECT_CONFIG);
    const row = table.findTplInfo(Number.parseInt(this._mainId, 10))?.[this._motion];
    this.pivotX = row?.pivotX ?? unknownPivot;
    this.pivotY = row?.pivotY ?? unknownPivot;
    if (!row) return;
    this.cycleTime = row.cycleTime;
    if (row.addBlend) this.blend = 'add';
  }

  /** Eight directions, 0 is up, clockwise. */
  changeDir(dir: number, sDir = false): void {
    if (!(dir >= 0 && dir <= 7) || dir === this._dir) return;
    this._dir = dir;
    this._sDir = sDir;
    timer.frameOnce(1, this, this.updateFrame);
  }

  override updateFrame(): void {
    this.unit?.updateFrame(this.progress, this._dir, this._sDir);
  }

  override loopComplete(): void {
    this.event('effectComplete');
    this.dispose();
  }

  override destroy(children = true): void {
    AvatarScene.current.removeSkillEffect(this);
    super.destroy(children);
  }

  private addUnit(): AnimationUnit {
    this.unit = this.addChild(new AnimationUnit());
    this.unit.resType = 'effect';
    return this.unit;
  }
}
