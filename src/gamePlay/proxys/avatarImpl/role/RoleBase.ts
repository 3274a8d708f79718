import { looseEquals, type Point, Sprite, timer, tweener } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { KQTween } from '#src/game/bry/render/sysTools/utils/KQTween';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { MapUtil } from '#src/gamePlay/proxys/mapImpl/engine/MapUtil';
import { AvatarScene } from '../AvatarScene';
import { MotionCfg } from '../animation/MotionCfg';
import { BallsEffect } from '../effect/BallsEffect';
import { RoleBaseEffect } from '../effect/RoleBaseEffect';
import { type MapSkill, splitEffectName } from '../skill/MapSkill';
import { ChatBubble } from './ChatBubble';
import { FlyImage } from './FlyImage';
import type { RoleData } from './RoleData';
import { RoleFigure } from './RoleFigure';
import { RoleType } from './RoleType';
import { RoleWalk } from './RoleWalk';
import { type MapStatus, StateBuffs } from './StateBuffs';
import { shadowPicture } from './shadowPicture';

/** Creatures up to this temporary id act in cut-scenes. */
const lastActor = 100;

/** What others see when a player goes: a little slower than the player. */
const othersSlowness = 1.05;

export interface MoveOrder {
  /** One point, or those of a way. */
  point: Point | readonly Point[];
  /** 'momentMove' puts the role there at once. */
  moveType: string;
  /** What follows tells where to, for whoever wants to know; figures go by the points alone. */
  dir?: number;
  /** The middle of the cell that was aimed at. */
  pixPoint?: Point;
  /** The player leads the role by a direction, not to a place. */
  dirMove?: boolean;
  /** The effect of the skill that has moved the role. */
  szEffectId?: string;
}

export interface AttackOrder {
  skillTpl: MapSkill;
  stopRun?: boolean;
  /** What follows tells of the aim, which does not change the motion. */
  targetID?: number;
  dir?: number;
  /** 1 on a map, 0 in a cut-scene, which also tells the next three. */
  actType?: number;
  point?: Point;
  wepEffect?: string;
  /** From 0 up to 1, shared by all that belongs to one cast. */
  motionRand?: number;
}

/** A creature's figure with everything that it does on a map. */
export abstract class RoleBase extends RoleFigure {
  /** The pictures of passive skills that are to be seen right now. */
  private static readonly skillFlyImgList = new Set<FlyImage>();

  readonly walk = new RoleWalk(this);

  private readonly stateBuffs = new StateBuffs(this);
  private readonly hideModelObj = new Set<string>();
  /** How often the motions of each skill were started. */
  private readonly skillMotions = new Map<number, number>();
  private ballsEffect: BallsEffect | null = null;
  private bubble: ChatBubble | null = null;
  private ownerMark: IconApe | null = null;

  static clearFlyImg(): void {
    for (const image of RoleBase.skillFlyImgList) image.destroy();
  }

  override init(data: RoleData): this {
    super.init(data);
    const { cret } = data;
    if (cret?.moveSpeed) {
      this.changeMoveSpeed(cret.moveSpeed);
      this.hpChange(cret.curHP ?? 0, cret.maxHP ?? 0);
      this.mpChange(cret.curMP ?? 0);
    }
    this.checkHide4All();
    return this;
  }

  // ---- ways ----

  changeMoveSpeed(ms: number): void {
    if (!(ms > 0)) return;
    this.walk.moveSpeed = this.roleType === RoleType.PLAYER ? ms * othersSlowness : ms;
  }

  get isMoving(): boolean {
    const goes = MotionCfg.checkCanMove(this.doll.motion);
    return !this.motionLocking && this.walk.endPoint !== null && goes;
  }

  /** Nothing keeps a figure from its way; what binds a creature is looked at before. */
  get canMove(): boolean {
    return true;
  }

  /** The cell in which the present way ends. */
  get destGridPoint(): Point {
    const { destination } = this.walk;
    return destination ? MapUtil.pix2Grid(destination, true) : { x: 0, y: 0 };
  }

  moduleMove({ point, moveType }: MoveOrder): void {
    const points = 'x' in point ? [point] : point;
    if (moveType !== 'momentMove') {
      this.addPath(points);
      return;
    }
    tweener.clearAll(this);
    timer.clear(this, this.completeRepulse);
    this.completeRepulse();
    this.toStand();
    const [place] = points;
    if (place) this.pos(place.x, place.y);
    if (this.roleType === RoleType.MASTER) renderCommand(UINotice.UI_CLEAR_PATH_FINDING_EFFECT);
  }

  protected addPath(points: readonly Point[]): void {
    this.walk.addPath(points, false);
  }

  /** The end of a charge. */
  completeRepulse(): void {
    this.walk.stopMove();
    this.motionLocking = false;
    this.motionEnded();
  }

  protected override motionEnded(): void {
    if (!this.dead && this.walk.endPoint) this.gotoAndPlay(true, MotionCfg.RUN, true);
    else super.motionEnded();
  }

  // ---- skills ----

  /** How often a motion of the skill was started. */
  getSkillMotionCount(skillId: number): number {
    return this.skillMotions.get(skillId) ?? 0;
  }

  /** Plays the motions of a skill in turns. */
  attackHandle({ skillTpl, stopRun }: AttackOrder): void {
    const { id, wieldSingle, motionArr } = skillTpl;
    if (wieldSingle === '0') return;
    if (stopRun) this.walk.stopMove();
    if (!motionArr?.length) return;
    const count = this.getSkillMotionCount(id);
    this.gotoAndPlay(false, motionArr[count % motionArr.length]!, true);
    this.skillMotions.set(id, count + 1);
  }

  /** Names a passive skill that has taken effect, by its picture. */
  passiveSkillNotice({ statusid }: { statusid: number }): void {
    const levels = TplTable.getTbl<{ [level: string]: MapSkill }>(TplType.SKILL).getTplInfo(
      statusid,
    );
    const picture = levels?.[1]?.passiveWordPic;
    if (!picture || picture === '0') return;
    this.addChild(new FlyImage(picture, -50, this.bodyHeight, RoleBase.skillFlyImgList));
  }

  /** A cast that takes its time. */
  chant(body: { bStart: boolean; dwTarget: number; skillTpl: MapSkill }): void {
    if (!body.bStart) {
      this.toStand();
      return;
    }
    const target = AvatarScene.current.avatarList.get(body.dwTarget);
    if (!target) return;
    const { chantMotion, chantEff } = body.skillTpl;
    const dir = MyMath.getDirByTwoPoint(this, target);
    this.changeDir(dir);
    if (chantMotion) this.gotoAndPlay(true, chantMotion, dir);
    const name = splitEffectName(chantEff);
    if (name) AvatarScene.current.roleLayer.addChild(new RoleBaseEffect(this, ...name, true));
  }

  // ---- statuses ----

  addStateBuff(states: readonly MapStatus[]): void {
    this.stateBuffs.add(states);
  }

  removeStateBuff(stateId: number): void {
    this.stateBuffs.remove(stateId);
  }

  removeAllStateBuff(): void {
    this.statusEffects.removeAll();
    this.stateBuffs.removeAll();
  }

  /** Shows a word that is a picture. */
  stateFlyWord(picture: string): void {
    this.addChild(new FlyImage(picture, 50, this.bodyHeight));
  }

  // ---- talismans ----

  protected override changeDollUnit(slot: number, model: string | number): void {
    if (slot === ModelType.TALISMAN1) this.updateBallsEffect(String(model), 'start', 1);
    else super.changeDollUnit(slot, model);
  }

  private updateBallsEffect(id: string, motion: string, index: number): void {
    if (id === '0' && !this.ballsEffect) return;
    this.ballsEffect ??= AvatarScene.current.roleLayer.addChild(new BallsEffect(this));
    if (this.ballsEffect.updateBall(id, motion, index) > 0) return;
    this.ballsEffect.dispose();
    this.ballsEffect = null;
  }

  // ---- the shadow ----

  /** The shadow lies below all roles, not only below its own. */
  protected addGroundShadow(): void {
    this.shadow = AvatarScene.current.roleShadowLayer.addChild(shadowPicture('yingzi.png', false));
    this.moveShadow();
  }

  moveShadow(): void {
    if (this.shadow && this.shadow.parent !== this) this.shadow.pos(this.x, this.y);
  }

  // ---- hiding ----

  checkHide4All(): void {
    this.checkHide4Drama(false);
    this.checkHide4GuildSame(false);
    this.checkHide4GuildOther(false);
    this.checkHide4Beauty(false);
    this.checkHideModel();
  }

  checkHide4Drama(fresh = true): void {
    const { hideDrama } = AvatarScene.current;
    if ((this.data.cret?.tmpID ?? 0) <= lastActor) return;
    this.hide('drama', hideDrama, fresh);
    this.visible = !hideDrama;
  }

  checkHide4GuildSame(fresh = true): void {
    const { mine, its } = this.guilds();
    const same = this.roleType === RoleType.PLAYER && !!its && looseEquals(its, mine);
    if (same) this.hide('GuildSame', AvatarScene.current.hideGuildSame, fresh);
  }

  checkHide4GuildOther(fresh = true): void {
    const { mine, its } = this.guilds();
    const other = this.roleType === RoleType.PLAYER && (!mine || !looseEquals(its, mine));
    if (other) this.hide('GuildOther', AvatarScene.current.hideGuildOther, fresh);
  }

  checkHide4Beauty(fresh = true): void {
    if (this.roleType !== RoleType.PET) return;
    const { hideBeauty } = AvatarScene.current;
    if (this.overHead) this.overHead.visible = !hideBeauty;
    this.hide('beauty', hideBeauty, fresh);
  }

  /** Shows the figure unless there is a reason against it; answers whether it is hidden. */
  protected checkHideModel(): boolean {
    const hidden = this.hideModelObj.size > 0;
    for (const part of [this.doll, this.shadow, this.ballsEffect]) if (part) part.visible = !hidden;
    return hidden;
  }

  private hide(reason: string, hidden: boolean, fresh: boolean): void {
    if (hidden) this.hideModelObj.add(reason);
    else this.hideModelObj.delete(reason);
    if (fresh) this.checkHideModel();
  }

  private guilds() {
    const mine = ModelRoot.data?.mainRole.feature?.dwGuildId;
    return { mine, its: this.data.cret?.feature?.dwGuildId };
  }

  // ---- words and marks ----

  /** Something that is to be seen instead of words belongs to whoever made it. */
  chat(message: string | Sprite): void {
    if (message instanceof Sprite) {
      this.chatDispose();
      this.addChild(message);
      return;
    }
    if (!this.bubble || this.bubble.destroyed) this.bubble = this.addChild(new ChatBubble());
    this.bubble.say(message, this.bodyHeight);
  }

  chatDispose(): void {
    this.bubble?.destroy();
    this.bubble = null;
  }

  /** Marks the one to whom a boss belongs. */
  bossOwnerChange({ bAdd }: { bAdd: boolean }): void {
    this.ownerMark?.destroy();
    this.ownerMark = null;
    if (!bAdd) return;
    this.ownerMark = this.addChild(new IconApe('art_guishu.png'));
    this.ownerMark.pos(-26.5, -this.bodyHeight - 73);
    KQTween.to(this.ownerMark, { y: -this.bodyHeight - 53 }, 300);
  }

  // ---- the end ----

  override destroy(children = true): void {
    if (this.destroyed) return;
    const scene = AvatarScene.current;
    if (scene.chosenRole === this) scene.chosenRole = null;
    if (scene.mouseOverRole === this) scene.mouseOverRole = null;
    this.walk.stopMove();
    this.removeAllStateBuff();
    this.ballsEffect?.dispose();
    super.destroy(children);
  }
}
