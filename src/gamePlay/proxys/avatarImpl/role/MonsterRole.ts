/*
 * Adapts the common role to monsters: how they take paths, strike, die, dress and are measured.
 * Looks and sizes come from the template and the model tables, with fallbacks where a row or a
 * value is absent. An aura effect lives in a layer of its own and is made and removed along with
 * the visibility of the model.
 */
import { type ColorFilter, type Point, timer, tweener } from '#engine';
import type { ModelConfigInfo } from '#src/game/resource/pattern/resource/templates/ModelConfigTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { playSound } from '#src/gamePlay/proxys/logicImpl/commands';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { MonsterType } from '#src/gamePlay/proxys/logicImpl/types/MonsterType';
import { AvatarScene } from '../AvatarScene';
import { RoleBaseEffect } from '../effect/RoleBaseEffect';
import type { HitRecord } from '../flyWord/FlyWordManager';
import { ModelDyeType } from '../publics/ModelDyeType';
import { type AttackOrder, RoleBase } from './RoleBase';
import { RoleType } from './RoleType';

/** Measures for bodies that have none of their own. */
const unknownBody = 99999993;

const fadeTime = 1000;

/** A monster of the map; the dead one fades away by itself. */
export class MonsterRole extends RoleBase {
  /**
   * Typed as a plain string so that a subclass can name another type. The fade after death, the
   * aura and striking on the run apply only while it is MONSTER.
   */
  override readonly roleType: string = RoleType.MONSTER;

  private modelDye = 0;
  private aura: RoleBaseEffect | null = null;

  /** A dye of the table of models; a dye of the role goes before it. */
  get monsterDyeType(): number {
    return this.modelDye;
  }

  set monsterDyeType(value: number) {
    if (value === this.modelDye) return;
    // Stored before the refresh, since `getDyeFilter` reads it.
    this.modelDye = value;
    this.freshDollFilters();
  }

  /** Monsters go on to the end of one way before they take the next. */
  protected override addPath(points: readonly Point[]): void {
    this.walk.addPath(points, true);
  }

  /** They strike while they run. */
  override attackHandle(order: AttackOrder): void {
    // The order is copied with the new value, so the caller's object stays as it was.
    const stopRun = order.stopRun && this.roleType !== RoleType.MONSTER;
    super.attackHandle({ ...order, stopRun });
  }

  override toDead(direct = false): void {
    super.toDead(direct);
    if (!direct) playSound(this.data.templateInfo?.dieSound);
    if (this.roleType !== RoleType.MONSTER) return;
    tweener.to(this, { alpha: 0 }, fadeTime);
    // Runs as long as the fade, so the role is disposed of when it has become invisible. A
    // `direct` death skips the sound but not this.
    timer.once(fadeTime, this, this.dispose);
  }

  /** The dead fall where they stand. */
  showBeatenBackOff(_hit: HitRecord): void {}

  protected override initDoll(): void {
    const { szModel, templateInfo, dir } = this.data;
    const mirrored = MonsterType.isMirrored(templateInfo?.type);
    // A model named by the data is worn alone, but a mirrored type wears its `models` even then.
    this.wear(szModel && !mirrored ? [szModel] : this.models);
    if (dir !== undefined) this.changeDir(dir);
    this.toStand();
  }

  protected override initShadow(): void {
    this.addGroundShadow();
  }

  protected get modelScale(): number {
    // A missing or zero scale counts as 10000, which is 1; 15000 gives 1.5.
    return (this.data.templateInfo?.scaleModel || 10_000) / 10_000;
  }

  /** Monsters take the measures of their body, but not the times of its motions. */
  protected override initModelConfig(): void {
    // Only the part before the first dash is the key: '1203-2' looks up '1203'.
    const id = String(this.data.szModel ?? this.models[ModelType.CLOTHS]).split('-')[0]!;
    const table = TplTable.getTbl(TplType.MODEL_CONFIG);
    const row = table.getTplInfo(id) ?? table.getTplInfo(unknownBody);
    // Without even the fallback row the old measures stay, but the doll is still scaled.
    if (row) this.measure(row);
    this.doll.scale(this.modelScale);
  }

  protected override getDyeFilter(): ColorFilter | null {
    const own = super.getDyeFilter();
    // A model dye of 0 means none and asks no table.
    return own ?? (this.modelDye ? ModelDyeType.getColorFilter(this.modelDye) : null);
  }

  protected override checkHideModel(): boolean {
    const hidden = super.checkHideModel();
    const { auraEff } = this.data.templateInfo ?? {};
    // The template may also write "no aura" as the text '0', which would count as true by itself.
    if (hidden || this.roleType !== RoleType.MONSTER || !auraEff || auraEff === '0') {
      this.aura?.dispose();
      // Set to null so that the aura is made again when the model comes back; while one exists,
      // repeated checks add no second.
      this.aura = null;
    } else if (!this.aura) {
      this.aura = new RoleBaseEffect(this, auraEff, 'start', true, true);
      AvatarScene.current.lowMapEffectLayer.addChild(this.aura);
    }
    return hidden;
  }

  override destroy(children = true): void {
    // The aura is a child of the map's effect layer, not of this role, so destroying the role's
    // children would not reach it.
    this.aura?.dispose();
    super.destroy(children);
  }

  private measure(row: ModelConfigInfo): void {
    const { doll, modelScale } = this;
    // When both are 0, the doll keeps the pivot it has.
    if (row.pivotX || row.pivotY) {
      doll.pivotX = row.pivotX;
      doll.pivotY = row.pivotY;
    }
    // Counted from the pivot just settled, so this must follow the block above: an anchor of 120
    // with a pivot of 100 and a scale of 1.5 gives 30.
    this.beatenAnchorX = (row.beatenAnchorX - doll.pivotX) * modelScale;
    this.beatenAnchorY = (row.beatenAnchorY - doll.pivotY) * modelScale;
    this.bodyHeight = row.bodyHeight * modelScale;
    this.setHitArea(row, modelScale);
  }
}
