import { type ColorFilter, combatTweener, Ease, Sprite } from '#engine';
import { MyFilters } from '#src/game/bry/render/sysTools/utils/MyFilters';
import type { ModelConfigInfo } from '#src/game/resource/pattern/resource/templates/ModelConfigTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { StatusRow } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { DollAnimation } from '../animation/doll/DollAnimation';
import { MotionCfg } from '../animation/MotionCfg';
import { type GuildInfo, type NameChange, OverHeadInfo } from '../overHead/OverHeadInfo';
import { DyeTools } from '../publics/DyeTools';
import type { ModelID, RoleData } from './RoleData';
import { RoleType } from './RoleType';
import { StatusEffects } from './StatusEffects';

/**
 * The drawn form of one creature, as far as it is the same on maps, in battles and on panels. It
 * stands on its zero point, and has no size: what is centred on it stands there too.
 */
export abstract class RoleFigure extends Sprite {
  readonly roleType: string = RoleType.BASE;

  readonly doll = this.addChild(new DollAnimation());

  data: RoleData = {};
  overHead: OverHeadInfo | null = null;
  shadow: Sprite | null = null;

  /** While it is set the role neither changes its motion nor walks. */
  motionLocking = false;

  /** Where blows hit it. */
  beatenAnchorX = 0;
  beatenAnchorY = 0;

  protected readonly statusEffects = new StatusEffects(this);

  private headHeight = 0;
  private facing = 0;
  private isDead = false;
  private dyeType = DyeTools.DYEING_TYPE0;
  private hovered = false;
  private picked = false;

  constructor() {
    super();
    this.size(0, 0);
    this.doll.on('motionComplete', this, this.motionEnded);
  }

  // ---- set-up ----

  init(data: RoleData): this {
    this.data = data;
    if (data.point) this.pos(data.point.x, data.point.y);
    this.initDoll();
    this.initOverHead();
    this.initShadow();
    return this;
  }

  /** Height of the head above the feet. */
  get bodyHeight(): number {
    return this.headHeight;
  }

  set bodyHeight(value: number) {
    this.headHeight = value;
    if (this.overHead) this.overHead.y = -value;
  }

  /** Subclasses put the parts of the figure in. */
  protected initDoll(): void {}

  protected initOverHead(): void {
    this.overHead = this.addChild(new OverHeadInfo(this));
    this.overHead.y = -this.headHeight;
  }

  protected initShadow(): void {}

  /** Takes the measures of the body from the table of models. */
  protected initModelConfig(): void {
    const id = Number.parseInt(String(this.models[ModelType.CLOTHS]), 10);
    const row = TplTable.getTbl(TplType.MODEL_CONFIG).getTplInfo(id);
    if (!row) {
      Logger.getMe().error(`没有配置模型对应的动作周期数据：${id}`, this);
      return;
    }
    this.doll.changeConfig(row);
    if (row.beatenAnchorX || row.beatenAnchorY) {
      this.beatenAnchorX = row.beatenAnchorX - this.doll.pivotX;
      this.beatenAnchorY = row.beatenAnchorY - this.doll.pivotY;
    }
    if (row.bodyHeight) this.bodyHeight = row.bodyHeight;
    this.setHitArea(row, 1);
  }

  protected setHitArea({ hitAreaW, hitAreaH }: ModelConfigInfo, scale: number): void {
    if (!hitAreaW && !hitAreaH) return;
    const width = hitAreaW * scale;
    const height = hitAreaH * scale;
    this.hitArea = { x: -width / 2, y: -height, width, height };
  }

  // ---- models ----

  /** The model in each slot; the creature's own list if there is one. */
  protected get models(): ModelID[] {
    const { cret } = this.data;
    this.data.arModels ??= ModelType.newModelArr();
    return cret?.feature?.Feature.arModels ?? this.data.arModels;
  }

  /** Fills the slots from a list; what it says of the front of a beam does not count, the beam does. */
  protected wear(models: readonly ModelID[]): void {
    for (const [type, model] of models.slice(0, ModelType.WHOLE_BODY).entries()) {
      this.changeModel({ type, model });
    }
  }

  /** `type` is a slot of `ModelType`; a model of "0" leaves it empty. */
  changeModel({ type, model }: { type: number; model: ModelID }): void {
    this.changeDollUnit(type, model);
    if (type !== ModelType.WARBEAM) return;
    const id = Number.parseInt(String(model), 10);
    this.changeDollUnit(ModelType.WHOLE_BODY, id ? id + 1 : 0);
  }

  protected changeDollUnit(slot: number, model: ModelID): void {
    const id = String(model);
    if (id === '') return;
    this.models[slot] = id;
    if (slot === ModelType.CLOTHS && !isNone(id)) this.initModelConfig();
    this.doll.changeUnitSkin(String(slot), id);
  }

  // ---- motions ----

  /** Where it looks, in eight directions from 0, which is up, clockwise. */
  get dir(): number {
    return this.facing;
  }

  /** Figures are drawn from one side: up and down keep the side to which they look. */
  changeDir(dir: number): void {
    if (!(dir >= 0 && dir <= 7)) return;
    this.facing = dir;
    if (dir % 4 !== 0) this.doll.changeDir(dir > 4 ? 1 : 0);
  }

  /** False when the role may not do it; only `force` raises one from the dead. */
  gotoAndPlay(loop: boolean, motion: string, force: boolean | number = false): boolean {
    if (this.motionLocking || (!force && this.doll.motion === MotionCfg.DIE)) return false;
    this.doll.changeMotion(motion, loop);
    return true;
  }

  toStand(): void {
    this.gotoAndPlay(true, MotionCfg.IDLE, true);
  }

  /** A direction below 0 keeps the present one. */
  toRun(motion: string, dir: number): void {
    this.changeDir(dir);
    this.gotoAndPlay(true, motion, dir);
  }

  toBeaten(): void {
    this.gotoAndPlay(false, MotionCfg.BEATEN, true);
  }

  relive(): void {
    this.gotoAndPlay(true, MotionCfg.IDLE);
  }

  /** `direct` shows one who was dead before: without a sound. */
  toDead(direct = false): void {
    this.gotoAndPlay(false, MotionCfg.DIE, direct);
  }

  get dead(): boolean {
    return this.isDead;
  }

  /** The dead fade away while they fall. */
  set dead(value: boolean) {
    if (value === this.isDead) return;
    this.isDead = value;
    this.alpha = 1;
    const fall = this.doll.getMotionT(MotionCfg.DIE);
    if (value) combatTweener.to(this, { alpha: 0 }, fall, { ease: Ease.circIn });
    this.statusEffects.refresh();
  }

  /** After a motion that plays once. */
  protected motionEnded(): void {
    if (!this.isDead) this.toStand();
  }

  // ---- statuses ----

  addStateEff(row: StatusRow, stackNum = 1): void {
    this.statusEffects.add(row, stackNum);
  }

  delStateEff(stateID: number): void {
    this.statusEffects.remove(stateID);
  }

  // ---- colours ----

  /** By a type of `DyeTools`. */
  dyeRole(type: number): void {
    if (type === this.dyeType) return;
    this.dyeType = type;
    this.freshDollFilters();
  }

  get mouseOver(): boolean {
    return this.hovered;
  }

  set mouseOver(value: boolean) {
    if (value === this.hovered) return;
    this.hovered = value;
    this.freshDollFilters();
  }

  get chosen(): boolean {
    return this.picked;
  }

  set chosen(value: boolean) {
    if (value === this.picked) return;
    this.picked = value;
    this.freshDollFilters();
    this.overHead?.refreshChosen();
  }

  protected freshDollFilters(): void {
    const dye = this.getDyeFilter();
    const bright = this.hovered || this.picked ? MyFilters.getBrightnessFilter() : null;
    this.doll.filters = [dye, bright].filter((filter) => filter !== null);
  }

  protected getDyeFilter(): ColorFilter | null {
    return DyeTools.getColorFilter(this.dyeType);
  }

  // ---- over the head ----

  hpChange(now: number, max: number): void {
    this.overHead?.hpChange(now, max);
  }

  mpChange(now: number, _max = 1): void {
    this.overHead?.mpChange(now);
  }

  /** Blows are heard with the skills that deal them. */
  showBeatenSound(): void {}

  /** Neither has a bar over the head. */
  taoChange(): void {}

  shieldChange(): void {}

  setMPOpen(open: boolean): void {
    this.overHead?.setMPOpen(open);
  }

  nameChange(body: NameChange): void {
    this.overHead?.nameChange(body);
  }

  changeGuildInfo(body: GuildInfo): void {
    this.overHead?.changeGuildInfo(body);
  }

  changeTitle(titleId: number): void {
    this.overHead?.changeTitle(titleId);
  }

  refreshNameColor(): void {
    this.overHead?.updateNameColor();
  }

  checkHideHpBar(): void {
    this.overHead?.hpChange(0, 0, true);
  }

  // ---- the end ----

  dispose(): void {
    this.destroy();
  }

  /** A role also ends with the panel that holds it. */
  override destroy(children = true): void {
    this.shadow?.destroy();
    super.destroy(children);
  }
}

function isNone(model: string): boolean {
  return model === '0' || model === '0-0';
}
